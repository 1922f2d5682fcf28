import type { AccountLevels, PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { Estimate } from '@/api/estimates';
import type { InvoiceItem } from '@/api/invoices';
import type { VoucherInfo, VoucherItem } from '@/api/vouchers';
import type { AccountSide } from '@/core/stores/types';
import { combineSimilarObjects } from '@/features/accounting/shared/combineSimilarObjects';
import { voucherPathBase } from '@/features/accounting/shared/postingPaths';
import { figuresOf } from '@/features/figures/documentArithmetic';
import { numberOf, round, sumOf } from '@/features/figures/documentFigures';
import { vatWithin } from '@/features/figures/vat';
import { linesInWholeRials } from '@/features/figures/wholeRials';
import { wholeDay } from '@/ui/dates/dates';

type SaleRole = Extract<
  PostingRole,
  `INVOICE_${'PRODUCT_SALE' | 'SERVICE_SALE' | 'OUTPUT' | 'SHIPPING' | 'ACCOUNTS'}_${string}`
>;

/** The built-in accounts, for roles that the business has no path for. */
const builtIn: Record<SaleRole, readonly [string, string, string, string]> = {
  INVOICE_PRODUCT_SALE_REVENUE: ['6', '11000', '11100', '11101'],
  INVOICE_SERVICE_SALE_REVENUE: ['4', '7000', '7100', '7102'],
  INVOICE_SERVICE_SALE_DISCOUNT: ['4', '7000', '7100', '7104'],
  INVOICE_PRODUCT_SALE_DISCOUNT: ['6', '11000', '11100', '11102'],
  INVOICE_OUTPUT_VAT: ['2', '3000', '3300', '3301'],
  INVOICE_SHIPPING_REVENUE: ['4', '7000', '7100', '7101'],
  INVOICE_ACCOUNTS_RECEIVABLE: ['1', '1000', '1200', '1201'],
};

const builtInPath = (role: SaleRole): AccountLevels => {
  const [generalType, subsidiaryType, detailedType, accountSlug] = builtIn[role];
  return { generalType, subsidiaryType, detailedType, accountSlug };
};

/** What one unit costs before any discount: the price of the variant, where it has one. */
export function getItemUnitPrice({ variantId, availableVariants = [], unitPrice }: InvoiceItem): number {
  const variant = variantId ? availableVariants.find(({ id }) => id === variantId) : undefined;
  return numberOf(variant?.unitPrice) || numberOf(unitPrice);
}

/** A line without its VAT, as it is billed and at its full price. A price that was raised counts as the full one. */
function amountsOf(line: InvoiceItem) {
  const total = numberOf(line.totalPrice);
  const net = round(total - vatWithin(total, numberOf(line.taxable)));
  return { net, gross: Math.max(round(getItemUnitPrice(line) * numberOf(line.quantity)), net) };
}

const isProduct = ({ type }: Pick<InvoiceItem, 'type'>) => type === 'PRODUCT';

const balanceOf = (lines: readonly VoucherItem[]) =>
  sumOf(lines.map(({ creditAmount, debitAmount }) => creditAmount || -(debitAmount ?? 0)));

interface Books extends Pick<VoucherInfo, 'companyId' | 'companyFinancialYearId'> {
  isInRials: boolean;
}

/**
 * What the invoice enters in the books that an estimate becomes: the customer owes the total, which is everything at its
 * full price, less every discount, with shipping and VAT. The built-in accounts serve roles without a path.
 */
export function createEstimateVoucherInfo(
  estimate: Estimate,
  description: string,
  resolvedPaths: ResolvedPostingPaths | null | undefined,
  { isInRials, ...books }: Books,
): VoucherInfo {
  const { items = [], customerInfo, estimateNumber, sentDate, shippingAmount } = estimate;
  const { discount, vat } = figuresOf(estimate);
  const lineOf = (role: SaleRole, side: AccountSide, amount: number, code?: string | number): VoucherItem => ({
    ...voucherPathBase(resolvedPaths, role, builtInPath(role)),
    ...(code !== undefined && { accountSlug2: code }),
    defaultDebitCredit: side,
    [side === 'DEBIT' ? 'debitAmount' : 'creditAmount']: round(amount),
  });
  const lineIfAny = (...line: Parameters<typeof lineOf>) => (round(line[2]) > 0 ? [lineOf(...line)] : []);

  // Keyed by account number: an object lists whole numbers in rising order, which is the order of the lines.
  const revenues: Record<string, { isOfProducts: boolean; amount: number }> = {};
  for (const line of items) {
    const revenue = (revenues[String(line.accCode)] ??= { isOfProducts: isProduct(line), amount: 0 });
    revenue.amount += amountsOf(line).gross;
  }
  const discountOf = (lines: readonly InvoiceItem[]) =>
    sumOf(lines.map(amountsOf).map(({ gross, net }) => gross - net));

  // Includes the VAT on shipping and on the whole bill.
  const [vatLine] = lineIfAny('INVOICE_OUTPUT_VAT', 'CREDIT', vat);
  const credits = [
    ...Object.entries(revenues).map(([code, { isOfProducts, amount }]) =>
      lineOf(
        isOfProducts ? 'INVOICE_PRODUCT_SALE_REVENUE' : 'INVOICE_SERVICE_SALE_REVENUE',
        'CREDIT',
        amount,
        Number(code) || undefined,
      ),
    ),
    ...lineIfAny('INVOICE_SERVICE_SALE_DISCOUNT', 'DEBIT', discountOf(items.filter((line) => !isProduct(line)))),
    // Includes the discount on the whole document, also when it sells only services.
    ...lineIfAny('INVOICE_PRODUCT_SALE_DISCOUNT', 'DEBIT', discountOf(items.filter(isProduct)) + discount),
    ...(vatLine ? [vatLine] : []),
    ...lineIfAny('INVOICE_SHIPPING_REVENUE', 'CREDIT', numberOf(shippingAmount)),
  ];
  const owed = lineOf('INVOICE_ACCOUNTS_RECEIVABLE', 'DEBIT', balanceOf(credits), customerInfo?.accCode);
  const lines = [...credits, owed];

  return {
    ...books,
    description: `${description} ${estimateNumber}`,
    voucherKind: 'REGULAR',
    createDate: wholeDay(sentDate || Date.now()),
    type: 'AUTO',
    autoOptions: { module: 'INVOICE' },
    voucherItems: combineSimilarObjects(isInRials ? linesInWholeRials(lines, owed, (line) => line === vatLine) : lines),
  };
}
