import { compareStructural } from 'mobx';
import { layChanges } from '@/core/request/layChanges';
import type { FormLine } from './formLine';

/** The lines by what each sells. Of those that sell the same, the first is that of the first again in another version. */
function byGoods(lines: readonly FormLine[]): Map<string, FormLine> {
  const found = new Map<string, FormLine>();
  for (const line of lines) {
    let place = 0;
    const goods = `${line._id} ${line.variantId ?? ''}`;
    while (found.has(`${goods} ${place}`)) place += 1;
    found.set(`${goods} ${place}`, line);
  }
  return found;
}

/**
 * The newest lines with the user's changes over them: what a colleague has added or changed meanwhile stays, and what they
 * have removed goes, unless the user has changed that very line.
 */
export function layLines(newest: FormLine[], opened: readonly FormLine[], edited: readonly FormLine[]): FormLine[] {
  if (opened === edited) return newest;
  const stored = byGoods(newest);
  const before = byGoods(opened);
  const after = new Map(edited.map((line) => [line.lineId, line]));
  const kept = [...stored].flatMap(([goods, line]) => {
    const was = before.get(goods);
    if (!was) return line;
    const own = after.get(was.lineId);
    return own ? layChanges(line, was, own) : [];
  });
  const known = new Map([...before].map(([goods, line]) => [line.lineId, { goods, line }]));
  const own = edited.filter((line) => {
    const was = known.get(line.lineId);
    return !was || (!stored.has(was.goods) && !compareStructural(was.line, line));
  });
  return [...kept, ...own];
}
