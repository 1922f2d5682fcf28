import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { Invoice } from './invoices';
import type { Payment } from './payments';

type Figure = number | string | null | undefined;

/** The payments of an invoice that was read by its id; in lists only their sum. */
type PaymentsField = readonly Partial<Payment>[] | Figure;

const isList = (payments: PaymentsField): payments is readonly Partial<Payment>[] => Array.isArray(payments);

/** What has been paid of an invoice: the sum of its payments or, without any, the total less what is due. */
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

/** An invoice as screens have it: `payments` is the amount paid, `paymentRecords` the single payments. */
export function normalizeGetInvoiceDetailData(data: Invoice): Invoice {
  if (typeof data !== 'object' || data === null) return data;
  const payments = data.payments as PaymentsField;
  // Returned goods and voided invoices lower the amount due without a payment.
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
