import type { AccountLevels } from '@/api/chartOfAccounts';
import type { VoucherItem } from '@/api/vouchers';
import { slugsOf } from '@/features/accounting/shared/coaTree';

/** A line that a document asks for. Its key tells it from the document's other lines, whatever account it is on. */
export type KeyedLine = VoucherItem & { key: string };

const accountOf = (line: AccountLevels) => slugsOf(line).join('/');
const codeOf = ({ accountSlug2 }: VoucherItem) => String(accountSlug2 ?? '');
const isOnPlaceOf = (one: VoucherItem, line: VoucherItem) =>
  accountOf(one) === accountOf(line) && (codeOf(one) === codeOf(line) || !codeOf(one));
/** In whole hundredths; above 0 for a debit. */
const amountOn = ({ debitAmount, creditAmount }: VoucherItem) =>
  Math.round(((debitAmount ?? 0) - (creditAmount ?? 0)) * 100);
const isOnSideOf = (one: VoucherItem, line: VoucherItem) => amountOn(one) * amountOn(line) > 0;
const isAsLarge = (one: VoucherItem, line: VoucherItem) => amountOn(one) === amountOn(line);

/** By what a line is found in a voucher that somebody has put right, the surest first. */
const signs: ((one: VoucherItem, line: VoucherItem) => boolean)[] = [
  (one, line) => isOnPlaceOf(one, line) && isAsLarge(one, line),
  (one, line) => isOnPlaceOf(one, line) && isOnSideOf(one, line),
  (one, line) => codeOf(one) !== '' && codeOf(one) === codeOf(line) && isOnSideOf(one, line),
  isAsLarge,
  isOnSideOf,
];

/**
 * The lines of a voucher once its document has changed. Only what differs between the lines that the document would get
 * `before` and `now`, both by today's default accounts, is changed where it stands. All else stays as it was written.
 */
export function changeLines(
  stood: readonly VoucherItem[],
  before: readonly KeyedLine[],
  now: readonly KeyedLine[],
): VoucherItem[] {
  const places = new Map<string, VoucherItem>();
  const left = [...stood];
  for (const isSame of signs) {
    for (const line of before) {
      const index = places.has(line.key) ? -1 : left.findIndex((one) => isSame(one, line));
      if (index !== -1) places.set(line.key, left.splice(index, 1)[0]);
    }
  }

  const changed = new Map<VoucherItem, VoucherItem>();
  const added: VoucherItem[] = [];
  const gone = before.filter(({ key }) => !now.some((line) => line.key === key));
  for (const line of [...now, ...gone.map((one) => ({ ...one, debitAmount: 0, creditAmount: 0 }))]) {
    const earlier = before.find(({ key }) => key === line.key);
    const place = places.get(line.key);
    const more = amountOn(line) - (earlier ? amountOn(earlier) : 0);
    if (earlier && more === 0 && accountOf(line) === accountOf(earlier) && codeOf(line) === codeOf(earlier)) continue;
    const amount = ((place ? amountOn(place) : 0) + more) / 100;
    // What is new goes beside its like.
    const like = earlier ?? before.find((one) => places.has(one.key) && accountOf(one) === accountOf(line));
    const account = like && accountOf(like) === accountOf(line) ? (places.get(like.key) ?? line) : line;
    const { generalType, subsidiaryType, detailedType, accountSlug } = account;
    const written: VoucherItem = {
      ...place,
      ...{ generalType, subsidiaryType, detailedType, accountSlug },
      accountSlug2: place && earlier && codeOf(line) === codeOf(earlier) ? place.accountSlug2 : line.accountSlug2,
      debitAmount: Math.max(amount, 0),
      creditAmount: Math.max(-amount, 0),
    };
    if (place) changed.set(place, written);
    else added.push(written);
  }
  return [...stood.map((one) => changed.get(one) ?? one), ...added].filter(
    (line) => stood.includes(line) || amountOn(line) !== 0,
  );
}
