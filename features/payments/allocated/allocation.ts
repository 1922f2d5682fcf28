import { sumOf } from '@/features/figures/documentFigures';
import type { TextKey } from '@/core/texts/tables';
import { calcRemaining } from '@/features/payments/shared/paymentRules';
import { moneyError } from '@/ui/amounts/moneyError';
import type { OpenInvoice } from './openInvoiceQueries';

/** Amounts are typed and added up as decimals: this much noise is no difference. */
const INVOICE_TOLERANCE = 0.001;
const SUM_TOLERANCE = 0.0001;

/** An amount without the noise in which sums and differences of decimals end. Billions of rials stay as they are. */
const exactAmount = (amount: number) => Number(amount.toFixed(6));

/** How much each invoice gets, by its id. */
export type AllocatedById = Record<string, number>;

interface AllocationRow {
  invoiceId: string;
  remaining: number;
  createDate: number;
}

/** First in, first out: the oldest invoice is paid first, as far as the money goes. */
export function buildFifoAllocationByInvoiceId(total: number, rows: readonly AllocationRow[]): AllocatedById {
  let left = Math.max(0, total);
  const allocated: AllocatedById = {};
  for (const { invoiceId, remaining } of [...rows].sort((one, other) => one.createDate - other.createDate)) {
    const share = Math.min(Math.max(0, remaining), left);
    allocated[invoiceId] = share;
    left -= share;
  }
  return allocated;
}

/** The same for open invoices, as their fields hold it. */
export function fifoShares(total: number, invoices: readonly OpenInvoice[]): Record<string, string> {
  const rows = invoices.map((invoice) => ({
    invoiceId: invoice._id,
    remaining: calcRemaining(invoice),
    createDate: invoice.createDate ?? 0,
  }));
  const shares = Object.entries(buildFifoAllocationByInvoiceId(total, rows));
  return Object.fromEntries(shares.map(([id, share]) => [id, share ? String(exactAmount(share)) : '']));
}

/** What is wrong with an invoice's share. The share that the app has calculated is always valid. */
export function allocationError(invoice: OpenInvoice, allocation = '', share?: string): TextKey | undefined {
  const remaining = calcRemaining(invoice);
  if (Number(allocation) > remaining) return 'PAYMENT_EXCEEDS_INVOICE_AMOUNT';
  return allocation === share ? undefined : moneyError(allocation, { before: remaining });
}

export const openSumOf = (invoices: readonly OpenInvoice[]) => exactAmount(sumOf(invoices.map(calcRemaining)));

/** The totals when an amount is spread over invoices like this. */
export function totalsOfAllocation(total: number, invoices: readonly OpenInvoice[], allocatedById: AllocatedById) {
  const shareOf = ({ _id }: OpenInvoice) => Math.max(0, allocatedById[_id] ?? 0);
  const allocated = exactAmount(sumOf(invoices.map(shareOf)));
  return {
    allocated,
    /** It stays to the person's credit. */
    advance: exactAmount(Math.max(0, total - allocated)),
    isWithinTotal: allocated <= total + SUM_TOLERANCE,
    isWithinInvoices: invoices.every((invoice) => shareOf(invoice) - calcRemaining(invoice) <= INVOICE_TOLERANCE),
    /** As it is sent. */
    allocations: invoices
      .map((invoice) => ({ invoiceId: invoice._id, amount: shareOf(invoice) }))
      .filter(({ amount }) => amount > INVOICE_TOLERANCE),
  };
}
