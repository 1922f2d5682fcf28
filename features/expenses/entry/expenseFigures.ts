import type { VatAccount } from '@/api/registers';
import { vatWithin } from '@/features/figures/vat';
import { fixRounding } from '@/ui/amounts/fixRounding';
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
    vatList.find((account) => (tax ? vatWithin(amount, account.vatRate) === tax : !account.vatRate))
  );
}

/** The account of a part of a split amount; a part without one has no VAT. */
export const vatAccountOfItem = ({ vatAccCode }: Pick<SplitItemDraft, 'vatAccCode'>, vatList: VatList) =>
  withCode(vatList, vatAccCode);

/** Adding up decimal amounts leaves noise behind. */
const sum = (amounts: readonly number[]) =>
  fixRounding(
    amounts.reduce((total, amount) => total + amount, 0),
    6,
  );

/** What an entry comes to, and the VAT in it, by its accounts. */
export function expenseFigures(entry: Reckoned, vatList: VatList) {
  const { amount, expenseItems } = entry;
  const account = vatAccountOf(entry, vatList);
  const parts = expenseItems.length
    ? expenseItems.map((item) => {
        const itemAccount = vatAccountOfItem(item, vatList);
        return {
          amount: Number(item.totalAmount),
          account: itemAccount,
          vat: vatWithin(item.totalAmount, itemAccount?.vatRate),
        };
      })
    : [{ amount: Number(amount), account, vat: vatWithin(amount, account?.vatRate) }];
  return {
    amount: sum(parts.map((part) => part.amount)),
    tax: fixRounding(sum(parts.map(({ vat }) => vat)), 2),
    parts,
  };
}

export type ExpenseFigures = ReturnType<typeof expenseFigures>;
