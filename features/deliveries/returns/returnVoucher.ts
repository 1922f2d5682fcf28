import type { AccountLevels, PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { InvoiceItem } from '@/api/invoices';
import type { VatAccount } from '@/api/registers';
import type { VoucherInfo, VoucherItem } from '@/api/vouchers';
import { combineSimilarObjects } from '@/features/accounting/shared/combineSimilarObjects';
import { voucherPathBase } from '@/features/accounting/shared/postingPaths';
import type { ReturnWorth } from '@/features/figures/returnWorth';
import { linesInWholeRials } from '@/features/figures/wholeRials';

interface ReturnFacts {
  companyId: string;
  companyFinancialYearId: string;
  description: string;
  sentDate: number;
  /** The sub-ledger of the invoice's customer. */
  customerCode?: number;
  /** Where the business's postings lead to. */
  paths: ResolvedPostingPaths | null;
  /** Among them is the account for the VAT on the whole bill. */
  vatAccounts: readonly Pick<VatAccount, 'vatRate' | 'accCode'>[];
  isInRials: boolean;
}

const levels = (generalType: string, subsidiaryType: string, detailedType: string, accountSlug: string) => ({
  generalType,
  subsidiaryType,
  detailedType,
  accountSlug,
});

/** For roles that the business has no path for. */
const builtIn = {
  RETURN_PRODUCT_SALE_REVERSAL: levels('6', '11000', '11100', '11103'),
  RETURN_OUTPUT_VAT: levels('2', '3000', '3300', '3301'),
  RETURN_ACCOUNTS_RECEIVABLE: levels('1', '1000', '1200', '1201'),
} satisfies Partial<Record<PostingRole, AccountLevels>>;

/**
 * Takes back what the sale of the returned goods has entered: the sale and its VAT are debited, and the customer owes that
 * much less.
 */
export function createVoucherInfo(worth: ReturnWorth<InvoiceItem>, facts: ReturnFacts): VoucherInfo {
  const { customerCode, paths, vatAccounts, isInRials, sentDate, ...voucher } = facts;
  const debit = (
    role: 'RETURN_PRODUCT_SALE_REVERSAL' | 'RETURN_OUTPUT_VAT',
    accountSlug2: number | undefined,
    debitAmount: number,
  ): VoucherItem => ({
    ...voucherPathBase(paths, role, builtIn[role]),
    accountSlug2,
    defaultDebitCredit: role === 'RETURN_OUTPUT_VAT' ? 'CREDIT' : 'DEBIT',
    debitAmount,
  });
  const billVatCode = vatAccounts.find(({ vatRate }) => vatRate === worth.billRate)?.accCode;
  const lines = combineSimilarObjects([
    ...worth.lines.map(({ line, net }) => debit('RETURN_PRODUCT_SALE_REVERSAL', line.accCode, net)),
    ...worth.lines.map(({ line, vat }) => debit('RETURN_OUTPUT_VAT', line.vatAccCode, vat)),
    ...(worth.billVat ? [debit('RETURN_OUTPUT_VAT', billVatCode, worth.billVat)] : []),
    {
      ...voucherPathBase(paths, 'RETURN_ACCOUNTS_RECEIVABLE', builtIn.RETURN_ACCOUNTS_RECEIVABLE),
      accountSlug2: customerCode,
      defaultDebitCredit: 'DEBIT',
      creditAmount: worth.total,
    },
  ]);
  const { accountSlug: vatAccount } = debit('RETURN_OUTPUT_VAT', undefined, 0);
  const isVat = ({ accountSlug }: VoucherItem) => accountSlug === vatAccount;
  return {
    ...voucher,
    voucherKind: 'REGULAR',
    createDate: sentDate,
    type: 'AUTO',
    autoOptions: { module: 'INVOICE' },
    voucherItems: isInRials ? linesInWholeRials(lines, lines.at(-1)!, isVat) : lines,
  };
}
