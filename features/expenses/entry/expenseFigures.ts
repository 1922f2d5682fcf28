import type { VatAccount } from '@/api/registers';
import { round, sumOf } from '@/features/figures/documentFigures';
import { vatWithin } from '@/features/figures/vat';
import { partsInWholeRials, wholeRials } from '@/features/figures/wholeRials';
import type { ExpenseEntry, SplitItemDraft } from './expenseEntry';

type Code = string | number | null | undefined;
type VatRate = Pick<VatAccount, '_id' | 'accCode' | 'vatRate'>;
type VatList = readonly VatRate[];

/** Codes come as numbers and as texts. */
const withCode = (vatList: VatList, code: Code) =>
  vatList.find(({ accCode }) => String(accCode) === String(code ?? ''));

type Reckoned = Pick<ExpenseEntry, 'amount' | 'vatAccCode' | 'expenseItems' | 'voucherInfo' | 'opened'>;

/**
 * The account that gives the VAT of an amount that isn't split. As long as the user hasn't picked one, it is the first for a
 * new entry. A stored record doesn't say which it was: its voucher does, or else its tax.
 */
export function vatAccountOf(entry: Reckoned, vatList: VatList): VatRate | undefined {
  const { vatAccCode, expenseItems, voucherInfo, opened } = entry;
  if (expenseItems.length > 0) return undefined;
  if (vatAccCode) return withCode(vatList, vatAccCode);
  if (!opened) return vatList[0];
  const { amount, tax = 0 } = opened;
  const codes = voucherInfo?.voucherItems.map(({ accountSlug2 }) => accountSlug2) ?? [];
  return (
    vatList.find(({ accCode }) => codes.some((code) => String(code) === String(accCode))) ??
    vatList.find(({ vatRate }) => {
      const vat = vatWithin(amount, vatRate);
      return tax ? tax === vat || tax === wholeRials(vat) : !vatRate;
    })
  );
}

/** The account of a part of a split amount; a part without one has no VAT. */
export const vatAccountOfItem = ({ vatAccCode }: Pick<SplitItemDraft, 'vatAccCode'>, vatList: VatList) =>
  withCode(vatList, vatAccCode);

/**
 * What an entry comes to, and the VAT in it, by its accounts: all as it is posted, in whole rials where the business counts
 * in them.
 */
export function expenseFigures(entry: Reckoned, vatList: VatList, isInRials: boolean) {
  const given = entry.expenseItems.length
    ? entry.expenseItems.map((item) => ({ amount: item.totalAmount, account: vatAccountOfItem(item, vatList) }))
    : [{ amount: entry.amount, account: vatAccountOf(entry, vatList) }];
  const total = round(sumOf(given.map((part) => Number(part.amount))));
  // VAT needs an account to stand on.
  const within = given.map((part) => (part.account?.accCode ? vatWithin(part.amount, part.account.vatRate) : 0));
  const exact = [round(total - sumOf(within)), ...within];
  const [net, ...vats] = isInRials ? partsInWholeRials(exact, total) : exact;
  return {
    amount: isInRials ? wholeRials(total) : total,
    /** Without its VAT. */
    net,
    tax: round(sumOf(vats)),
    parts: given.map(({ account }, place) => ({ account, vat: vats[place] })),
  };
}

export type ExpenseFigures = ReturnType<typeof expenseFigures>;
