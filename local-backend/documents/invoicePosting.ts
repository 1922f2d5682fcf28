import type { PostingRole } from '@/api/chartOfAccounts';
import type { KeyedLine } from '@/features/accounting/shared/vouchers/changedLines';
import type { AccountSide } from '@/core/stores/types';
import { round } from '@/features/figures/documentFigures';
import { linesInWholeRials } from '@/features/figures/wholeRials';
import { rolePath, storedChart } from '@/local-backend/books/charts';
import type { DocumentVoucher } from '@/local-backend/books/postAgain';
import { vatAccounts } from '@/local-backend/books/registers';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import { yearOfVoucher } from '@/local-backend/books/vouchers';
import { customers } from '@/local-backend/customers/customers';
import { countsInRials, rowsOf, type Business } from '@/local-backend/server/businesses';
import { newId, type Kept } from '@/local-backend/server/records';
import { figuresOf, toReadLine, type KeptDocument } from './documents';

/** What goes to one account: where, on which side, how much, and under whose code. */
type Entry = [role: PostingRole, side: AccountSide, amount: number, code?: string | number];

/**
 * Collects the lines of a document's voucher. Amounts on the same account are added up, and sums of 0 are left out. One that
 * has its voucher keeps the accounts there, so it needs no usable default ones.
 */
export function sumLines(business: Kept<Business>, { voucherId }: Pick<KeptDocument, 'voucherId'>) {
  const yearId = yearOfVoucher(business, voucherId);
  const sums = new Map<string, Entry>();
  const toLine = ([role, side, amount, code]: Entry, key: string): KeyedLine => {
    const path = voucherId ? storedChart(business._id, yearId).paths[role] : rolePath(business._id, yearId, role);
    const amounts = { [side === 'DEBIT' ? 'debitAmount' : 'creditAmount']: amount };
    return { ...path, accountSlug2: code ?? path.accountSlug2, ...amounts, key };
  };
  return {
    add: (...[role, side, amount, code]: Entry) => {
      const key = `${role} ${code}`;
      sums.set(key, [role, side, round((sums.get(key)?.[2] ?? 0) + amount), code]);
    },
    /** All that was added, and the total that somebody owes for it. */
    linesFor: (...total: Entry): KeyedLine[] => {
      const lines = [...[...sums].map(([key, entry]) => toLine(entry, key)), toLine(total, 'total')];
      const isVat = ({ key }: KeyedLine) => key.includes('_VAT ');
      const posted = countsInRials(business) ? linesInWholeRials(lines, lines.at(-1)!, isVat) : lines;
      return posted.filter(({ debitAmount, creditAmount }) => debitAmount || creditAmount);
    },
  };
}

/**
 * What a sale enters in the books: the customer owes the total, which is the goods and services at their full price, less
 * every discount, with shipping and VAT.
 */
export function saleVoucher(business: Kept<Business>, sale: Kept<KeptDocument>): DocumentVoucher {
  const { adjustedLines, shipping, shippingVat, billVat, total } = figuresOf(sale);
  const { add, linesFor } = sumLines(business, sale);

  for (const [index, line] of sale.items.entries()) {
    const { type, accCode, vatAccCode } = toReadLine(line, '');
    const { adjustedNet, adjustedVat } = adjustedLines[index];
    const gross = round(line.quantity * line.unitPrice);
    const kind = type === 'PRODUCT' ? 'PRODUCT' : 'SERVICE';
    add(`INVOICE_${kind}_SALE_REVENUE`, 'CREDIT', gross, accCode);
    add(`INVOICE_${kind}_SALE_DISCOUNT`, 'DEBIT', round(gross - adjustedNet));
    add('INVOICE_OUTPUT_VAT', 'CREDIT', adjustedVat, vatAccCode ?? codeOfRate(business, line.taxable));
  }
  add('INVOICE_SHIPPING_REVENUE', 'CREDIT', shipping);
  add('INVOICE_OUTPUT_VAT', 'CREDIT', shippingVat, sale.shippingVatAccCode);
  add('INVOICE_OUTPUT_VAT', 'CREDIT', billVat, billVat ? codeOfRate(business, sale.taxOverallBillPercent) : undefined);
  const customer = customers.get(sale.customerId)?.accCode;

  return {
    companyFinancialYearId: yearOfVoucher(business, sale.voucherId),
    createDate: sale.createDate,
    type: 'AUTO',
    autoOptions: { module: 'INVOICE' },
    voucherItems: linesFor('INVOICE_ACCOUNTS_RECEIVABLE', 'DEBIT', total, customer),
  };
}

/**
 * The VAT account of a rate for which none was chosen. The VAT report is made of these accounts, so one is opened for a
 * rate that has none.
 */
export function codeOfRate(business: Kept<Business>, rate: number | string | null | undefined): number | undefined {
  const vatRate = Number(rate) || 0;
  const found = rowsOf(business, vatAccounts).find((account) => account.vatRate === vatRate);
  if (found || vatRate === 0) return found?.accCode;
  const vatName = business.settings.lang === 'en' ? `VAT ${vatRate}%` : `مالیات ${vatRate}٪`;
  const { _id: companyId } = business;
  return vatAccounts.put({ _id: newId(), companyId, vatName, vatRate, accCode: nextAccCode(companyId) }).accCode;
}
