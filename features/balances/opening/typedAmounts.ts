import { action, observable } from 'mobx';
import type { VoucherItem } from '@/api/vouchers';
import { hasChanged } from '@/core/hasChanged';
import { moneyError } from '@/ui/amounts/moneyError';
import { linesByCode, summaryOf, type OpeningRow } from './openingLines';
import type { OpeningRecord } from './openingRecords';

/** Both amounts as their fields hold them. */
export interface AmountTexts {
  debitAmount: string;
  creditAmount: string;
}

/** Both amounts as the opening balance has them. */
export type StoredAmounts = Pick<VoucherItem, 'debitAmount' | 'creditAmount'>;

interface TypedRow extends Partial<AmountTexts> {
  record: OpeningRecord;
}

/** What the user has typed in a form and not saved, by the records' ids: it outlives every reload and search. */
export const createTypedAmounts = () => observable.map<string, TypedRow>([], { deep: false });
export type TypedAmounts = ReturnType<typeof createTypedAmounts>;

export const typeAmount = action((typed: TypedAmounts, record: OpeningRecord, text: string, field: keyof AmountTexts) =>
  typed.set(record._id, { ...typed.get(record._id), record, [field]: text }),
);

export const toTexts = ({ debitAmount, creditAmount }: StoredAmounts = {}): AmountTexts => ({
  debitAmount: String(debitAmount || 0),
  creditAmount: String(creditAmount || 0),
});

/** Whether anything was typed that the opening balance doesn't have. */
export const hasNewAmounts = (typed: TypedAmounts, lines: ReadonlyMap<string, StoredAmounts>) =>
  [...typed.values()].some(({ record }) =>
    hasChanged(amountsOf(record, typed, lines), toTexts(lines.get(String(record.accCode)))),
  );

export const haveErrors = (typed: Partial<AmountTexts>, stored: StoredAmounts = {}) =>
  (['debitAmount', 'creditAmount'] as const).some((side) => moneyError(typed[side], { before: stored[side] }));

/** What the opening balance has of each record, by its code. */
export const amountsByCode = (lines: readonly VoucherItem[]): ReadonlyMap<string, StoredAmounts> =>
  new Map(
    [...linesByCode(lines)].map(([code, own]) => {
      const { debitSum: debitAmount, creditSum: creditAmount } = summaryOf(own);
      return [code, { debitAmount, creditAmount }];
    }),
  );

/** The amount to show for a record: the typed one, else that of the opening balance. */
export const amountsOf = (
  { _id, accCode }: OpeningRecord,
  typed: TypedAmounts,
  lines: ReadonlyMap<string, StoredAmounts>,
): AmountTexts => {
  const { record: _record, ...texts } = typed.get(_id) ?? {};
  return { ...toTexts(lines.get(String(accCode))), ...texts };
};

/** The rows to save: all records that were seen, also those that only a search has found. */
export const rowsToSave = (
  records: readonly OpeningRecord[],
  typed: TypedAmounts,
  lines: ReadonlyMap<string, StoredAmounts>,
): OpeningRow[] => {
  const seen = new Map([...records, ...[...typed.values()].map(({ record }) => record)].map((one) => [one._id, one]));
  return [...seen.values()].map((record) => ({ accCode: record.accCode, ...amountsOf(record, typed, lines) }));
};
