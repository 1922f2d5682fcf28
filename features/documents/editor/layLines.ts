import { compareStructural } from 'mobx';
import { layChanges } from '@/core/request/layChanges';
import type { FormLine } from './formLine';

const sellsSame = (one: FormLine, other: FormLine) =>
  one._id === other._id && (one.variantId ?? '') === (other.variantId ?? '');
const isSame = (one: FormLine, other: FormLine) => compareStructural({ ...one, lineId: '' }, { ...other, lineId: '' });

/**
 * Pairs each stored line with one from when the form was opened: an equal line, else one that sells the same. Opened
 * lines without a partner were removed.
 */
function pairLines(newest: readonly FormLine[], opened: readonly FormLine[]) {
  const pairs = new Map<FormLine, FormLine>();
  let gone = [...opened];
  for (const isPair of [isSame, sellsSame]) {
    for (const line of newest) {
      const before = pairs.has(line) ? undefined : gone.find((one) => isPair(one, line));
      if (!before) continue;
      pairs.set(line, before);
      gone = gone.filter((one) => one !== before);
    }
  }
  return { pairs, gone };
}

/**
 * The newest lines with the user's changes over them: what a colleague has added or changed meanwhile stays, and what they
 * have removed goes, unless the user has changed that very line.
 */
export function layLines(newest: FormLine[], opened: readonly FormLine[], edited: readonly FormLine[]): FormLine[] {
  if (opened === edited) return newest;
  const { pairs, gone } = pairLines(newest, opened);
  const kept = newest.flatMap((line) => {
    const before = pairs.get(line);
    if (!before) return line;
    const own = edited.find(({ lineId }) => lineId === before.lineId);
    return own ? layChanges(line, before, own) : [];
  });
  const own = edited.filter((line) => {
    const before = opened.find(({ lineId }) => lineId === line.lineId);
    return !before || (gone.includes(before) && !compareStructural(before, line));
  });
  return [...kept, ...own];
}
