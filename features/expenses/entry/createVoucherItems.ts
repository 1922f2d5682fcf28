import type { ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { VoucherItem } from '@/api/vouchers';
import { getInputVatPath } from '@/features/accounting/shared/postingPaths';
import { buildVoucherItemLineForApi, type VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import type { MoneyKind } from '@/features/expenses/kinds';
import { fixRounding } from '@/ui/amounts/fixRounding';
import type { ExpenseFigures } from './expenseFigures';

/**
 * The lines by which an expense or an income is posted: the whole amount leaves the from account; the to account gets it
 * without its VAT, which stands on the account of paid VAT. Incomes are posted so as well, and those that are stored have
 * this form: to post the VAT that they owe, turn it here.
 */
export function createVoucherItems(
  { vatCodeToSend }: Pick<MoneyKind, 'vatCodeToSend'>,
  from: VoucherLineDraft,
  to: VoucherLineDraft,
  { amount, parts }: Pick<ExpenseFigures, 'amount' | 'parts'>,
  paths: ResolvedPostingPaths | null | undefined,
): VoucherItem[] {
  const vatLines = parts.flatMap(({ account, vat }): VoucherItem[] =>
    vat > 0 && account?.accCode
      ? [
          {
            ...getInputVatPath(paths),
            accountSlug2: vatCodeToSend(account.accCode),
            defaultDebitCredit: 'DEBIT',
            debitAmount: vat,
          },
        ]
      : [],
  );
  // Both sides begin with the rounded amount. Else they would differ by a hundredth.
  const total = fixRounding(amount, 2);
  const net = vatLines.reduce((rest, { debitAmount }) => rest - (debitAmount ?? 0), total);
  return [
    buildVoucherItemLineForApi(from, { creditAmount: total }),
    buildVoucherItemLineForApi(to, { debitAmount: fixRounding(net, 2) }),
    ...vatLines,
  ];
}
