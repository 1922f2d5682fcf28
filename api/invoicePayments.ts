import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { Invoice } from './invoices';
import type { Payment } from './payments';

type Figure = number | string | null | undefined;

/** What the server gives as `payments`: the records where an invoice is read by its id, else their sum. */
type PaymentsField = readonly Partial<Payment>[] | Figure;

const isList = (payments: PaymentsField): payments is readonly Partial<Payment>[] => Array.isArray(payments);

/** What has been paid of an invoice, by its payments, else by what is still due. */
export function resolveInvoicePaidAmount(
  payments: PaymentsField,
  { totalInvoicePrice, amountDue }: { totalInvoicePrice?: Figure; amountDue?: Figure },
): number {
  const paid = isList(payments)
    ? payments.reduce((sum, { amount }) => sum + (Number(amount) || 0), 0)
    : Number(payments ?? 0);
  if (Number.isFinite(paid) && paid > 0) return paid;
  const settled = Number(totalInvoicePrice ?? Number.NaN) - Number(amountDue ?? Number.NaN);
  return Number.isFinite(settled) && settled > 0 ? settled : 0;
}

export const getInvoicePaymentRecordsFromField = (payments: PaymentsField): Payment[] =>
  isList(payments) ? (payments as Payment[]) : [];

/** An invoice as screens have it: `payments` is an amount, `paymentRecords` what it consists of. */
export function normalizeGetInvoiceDetailData(data: Invoice): Invoice {
  if (typeof data !== 'object' || data === null) return data;
  const payments = data.payments as PaymentsField;
  // What came back or was voided isn't due either, and nobody paid it.
  const totals = data.deleted || data.returnFromSaleInvoices?.length ? {} : data;
  return {
    ...data,
    payments: resolveInvoicePaidAmount(payments, totals),
    paymentRecords: getInvoicePaymentRecordsFromField(payments),
  };
}

export const normalizeGetInvoiceResponse = (
  reply: ApiEnvelope<{ data: Invoice }> | undefined,
): ApiEnvelope<{ data: Invoice }> | undefined =>
  reply?.success && reply.data ? { ...reply, data: normalizeGetInvoiceDetailData(reply.data) } : reply;
