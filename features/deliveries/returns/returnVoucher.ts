import type { AccountLevels, PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { VoucherInfo, VoucherItem } from '@/api/vouchers';
import { combineSimilarObjects } from '@/features/accounting/shared/combineSimilarObjects';
import { voucherPathBase } from '@/features/accounting/shared/postingPaths';
import type { MovedLine } from '@/features/deliveries/quantities/quantities';
import { documentFigures, round, sumOf } from '@/features/figures/documentFigures';

interface ReturnFacts {
  companyId: string;
  companyFinancialYearId: string;
  description: string;
  sentDate: number;
  /** The sub-ledger of the invoice's customer. */
  customerCode?: number;
  /** Where the business's postings lead to. */
  paths: ResolvedPostingPaths | null;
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
 * much less. The invoice's own discount and its shipping stay out.
 */
export function createVoucherInfo(lines: readonly MovedLine<'returnedQuantity'>[], facts: ReturnFacts): VoucherInfo {
  const { customerCode, paths, sentDate, ...voucher } = facts;
  const account = (role: keyof typeof builtIn, accountSlug2: number | undefined) => ({
    ...voucherPathBase(paths, role, builtIn[role]),
    accountSlug2,
  });
  const { adjustedLines } = documentFigures({
    items: lines.map((line) => ({ ...line, quantity: line.returnedQuantity })),
  });
  const sales = lines.map((line, index): VoucherItem => ({
    ...account('RETURN_PRODUCT_SALE_REVERSAL', line.accCode),
    defaultDebitCredit: 'DEBIT',
    debitAmount: adjustedLines[index].adjustedNet,
  }));
  const vat = lines.map((line, index): VoucherItem => ({
    ...account('RETURN_OUTPUT_VAT', line.vatAccCode),
    defaultDebitCredit: 'CREDIT',
    debitAmount: adjustedLines[index].adjustedVat,
  }));
  const debits = [...sales, ...vat];
  const receivable: VoucherItem = {
    ...account('RETURN_ACCOUNTS_RECEIVABLE', customerCode),
    defaultDebitCredit: 'DEBIT',
    creditAmount: Math.abs(round(sumOf(debits.map(({ debitAmount }) => debitAmount ?? 0)))),
  };
  return {
    ...voucher,
    voucherKind: 'REGULAR',
    createDate: sentDate,
    type: 'AUTO',
    autoOptions: { module: 'INVOICE' },
    voucherItems: combineSimilarObjects([...debits, receivable]),
  };
}
