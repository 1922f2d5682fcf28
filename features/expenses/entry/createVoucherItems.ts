import type { ResolvedPostingPaths } from '@/api/chartOfAccounts';
import { getInputVatPath, getOutputVatPath } from '@/features/accounting/shared/postingPaths';
import type { KeyedLine } from '@/features/accounting/shared/vouchers/changedLines';
import { buildVoucherItemLineForApi, type VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import type { MoneyKind } from '@/features/expenses/kinds';
import type { ExpenseFigures } from './expenseFigures';

/**
 * The lines by which an expense or an income is posted. The account of the money moves by the whole amount, the other one by
 * the amount without its VAT: that of an expense was paid, that of an income is owed. Copies and edits take their accounts
 * from the first credit and the first debit, so the VAT stands last.
 */
export function createVoucherItems(
  { moneySide, vatCodeToSend }: Pick<MoneyKind, 'moneySide' | 'vatCodeToSend'>,
  from: VoucherLineDraft,
  to: VoucherLineDraft,
  { amount, net, parts }: Pick<ExpenseFigures, 'amount' | 'net' | 'parts'>,
  paths: ResolvedPostingPaths | null | undefined,
): KeyedLine[] {
  const isExpense = moneySide === 'fromVoucherItem';
  return [
    { ...buildVoucherItemLineForApi(from, { creditAmount: isExpense ? amount : net }), key: 'from' },
    { ...buildVoucherItemLineForApi(to, { debitAmount: isExpense ? net : amount }), key: 'to' },
    ...parts.flatMap(({ account, vat }, place): KeyedLine[] => {
      if (!account || vat === 0) return [];
      const accountSlug2 = vatCodeToSend(account.accCode);
      const key = `vat ${place}`;
      return isExpense
        ? [{ ...getInputVatPath(paths), accountSlug2, defaultDebitCredit: 'DEBIT', debitAmount: vat, key }]
        : [{ ...getOutputVatPath(paths), accountSlug2, defaultDebitCredit: 'CREDIT', creditAmount: vat, key }];
    }),
  ];
}
