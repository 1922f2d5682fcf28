import { round, sumOf } from '@/features/figures/documentFigures';
import { customers } from '@/local-backend/customers/customers';
import { balanceOf } from '@/local-backend/customers/customerTotals';
import { rowsOf, type Business } from '@/local-backend/server/businesses';
import type { Kept } from '@/local-backend/server/records';
import { checks } from './checks';
import { invoicesWithFigures } from './invoices';
import { movePayment, paymentRows, type PaymentKind } from './payments';
import { purchasesWithFigures } from './purchases';

/*
 * What somebody has paid beyond their invoices is an advance, and pays the next ones: nobody is asked for what they have
 * given already. The money came with its receipt, so the books don't change: it is a part of that receipt which pays an
 * invoice, and goes when the receipt is deleted. The same holds for what was paid to suppliers.
 *
 * Whoever changes what a person's documents ask for calls `settleAdvances` after that.
 */

/** What a person's documents ask for. Below 0, more was paid and given back than they come to. */
function askedBy(business: Kept<Business>, kind: PaymentKind, customerId: string) {
  const isTheirs = (one: { customerId: string; deleted?: boolean }) => one.customerId === customerId && !one.deleted;
  const found =
    kind === 'sale'
      ? invoicesWithFigures(business, isTheirs).map((one) => ({ ...one, _id: one.invoice._id }))
      : purchasesWithFigures(business, isTheirs).map((one) => ({ ...one, _id: one.purchase._id, returned: 0 }));
  return found.map(({ _id, createDate, amountDue, totalInvoicePrice, payments, returned }) => ({
    ...{ _id, createDate, amountDue },
    asked: round(totalInvoicePrice - returned - payments),
  }));
}

const advancesOf = (business: Kept<Business>, kind: PaymentKind, customerId: string) =>
  rowsOf(business, paymentRows(kind)).filter((one) => one.customerId === customerId && !one.invoiceId);

/** What a person owes, or below 0 is owed, for which there is no invoice, such as by the opening balance. */
function owedOtherwise(business: Kept<Business>, customerId: string): number {
  const byDocuments = (kind: PaymentKind) =>
    sumOf(askedBy(business, kind, customerId).map(({ asked }) => asked)) -
    sumOf(advancesOf(business, kind, customerId).map(({ amount }) => amount));
  return round(balanceOf(business, customers.get(customerId)!) - byDocuments('sale') + byDocuments('purchase'));
}

/**
 * Lets a person's advances pay what their documents ask for: first the one that has just been written or changed, then the
 * oldest. What advances have paid too much is free again.
 */
export function settleAdvances(business: Kept<Business>, kind: PaymentKind, customerId: string, changedId?: string) {
  const rows = paymentRows(kind);
  const taken = rowsOf(business, rows).filter((one) => one.customerId === customerId && one.isFromAdvance);
  if (taken.length === 0 && advancesOf(business, kind, customerId).length === 0) return;

  for (const { _id, asked } of taken.length > 0 ? askedBy(business, kind, customerId) : []) {
    let over = -asked;
    for (const payment of taken.filter(({ invoiceId }) => invoiceId === _id).toReversed()) {
      const amount = Math.min(over, payment.amount);
      if (amount > 0) movePayment(rows, payment, amount);
      over = round(over - amount);
    }
  }

  const returned = new Set(rowsOf(business, checks).flatMap(({ lastChange }) => lastChange?.owedAgain ?? []));
  const advances = advancesOf(business, kind, customerId).filter(({ _id, amount }) => amount > 0 && !returned.has(_id));
  if (advances.length === 0) return;
  // Debts without an invoice are older than what comes next: an advance has paid them already.
  const debt = owedOtherwise(business, customerId) * (kind === 'sale' ? 1 : -1);
  let free = round(sumOf(advances.map(({ amount }) => amount)) - Math.max(0, debt));
  const open = askedBy(business, kind, customerId)
    .filter(({ amountDue }) => amountDue > 0)
    .toSorted(
      (one, other) =>
        Number(other._id === changedId) - Number(one._id === changedId) || one.createDate - other.createDate,
    );
  for (const { _id, amountDue } of open) {
    let due = amountDue;
    for (const { _id: advanceId } of advances) {
      const advance = rows.get(advanceId);
      const amount = advance?.invoiceId === '' ? Math.min(due, free, advance.amount) : 0;
      if (amount <= 0) continue;
      movePayment(rows, advance!, amount, _id);
      due = round(due - amount);
      free = round(free - amount);
    }
  }
}
