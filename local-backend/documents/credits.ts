import { round, sumOf } from '@/features/figures/documentFigures';
import { sumsOfAllYears } from '@/local-backend/books/people';
import { customers } from '@/local-backend/customers/customers';
import { payable, type Business } from '@/local-backend/server/businesses';
import type { Kept } from '@/local-backend/server/records';
import { askedBy } from './advances';
import { amountOf, paymentRows, type PaymentKind } from './payments';
import { invoiceReturns } from './returns';

interface PaidDocument {
  _id: string;
  customerId: string;
  totalInvoicePrice: number;
  payments: number;
  returned?: number;
}

const isPaidTooMuch = ({ totalInvoicePrice, payments, returned = 0 }: PaidDocument) =>
  payments > totalInvoicePrice - returned;

/** When a document was paid too much: with its last payment, or with the last goods that came back. */
const lastMoved = (kind: PaymentKind, _id: string) =>
  [...paymentRows(kind).by('invoiceId', _id), ...invoiceReturns.by('invoiceId', _id)].reduce(
    (last, { createDate = 0 }) => Math.max(last, createDate),
    0,
  );

/**
 * Adds to each document what is left of the money that was paid too much for it, as goods came back or it became smaller.
 * What pays other documents is no longer among its payments. The rest is used up however the person's balance says so: it was
 * paid back, was set off against a purchase or an old debt, or somebody has written a voucher. The oldest is used first.
 * Money paid back since then counts for it before it counts for an advance: else the document would ask for it again.
 */
export function withCredits<Row extends PaidDocument>(
  business: Kept<Business>,
  kind: PaymentKind,
  rows: readonly Row[],
) {
  const people = new Set(rows.filter(isPaidTooMuch).map(({ customerId }) => customerId));
  const credits = new Map<string, number>();
  for (const customerId of people) {
    const otherKind = kind === 'sale' ? 'purchase' : 'sale';
    const documents = askedBy(business, kind, customerId);
    const others = askedBy(business, otherKind, customerId);
    const { debit, credit } = sumsOfAllYears(business, String(customers.get(customerId)?.accCode));
    const balance = kind === 'sale' ? debit - credit : credit - debit;
    // What the other documents still ask for has settled nothing yet.
    const open = sumOf(others.map(({ asked }) => Math.max(asked, 0)));
    const paidTooMuch = documents.filter(({ asked }) => asked < 0);
    const since = Math.min(...paidTooMuch.map(({ _id }) => lastMoved(kind, _id)));
    const paidBack = [...paymentRows(otherKind).by('customerId', customerId)].filter(
      ({ invoiceId, createDate }) => !invoiceId && createDate > since,
    );
    const usedOtherwise = balance + open - sumOf(documents.map(({ asked }) => asked));
    let used = payable(business, Math.max(0, round(usedOtherwise), amountOf(paidBack)));
    for (const { _id, asked } of paidTooMuch) {
      const part = Math.min(used, -asked);
      credits.set(_id, payable(business, round(-asked - part)));
      used = round(used - part);
    }
  }
  return rows.map((row) => ({ ...row, credit: credits.get(row._id) ?? 0 }));
}
