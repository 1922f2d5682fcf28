import type { Voucher, VoucherItem } from '@/api/vouchers';
import { yearsInOrder } from '@/features/accounting/shared/years/yearsBefore';
import { round, sumOf } from '@/features/figures/documentFigures';
import { sumsOfAllYears } from '@/local-backend/books/people';
import { yearsOf } from '@/local-backend/books/charts';
import { isOnKind, isOpening, linesOf, totalsOf } from '@/local-backend/books/vouchers';
import { customers } from '@/local-backend/customers/customers';
import { rowsOf, type Business } from '@/local-backend/server/businesses';
import { newId, type Kept } from '@/local-backend/server/records';
import { checks } from './checks';
import { invoices, invoicesWithFigures } from './invoices';
import { movePayment, paymentRows, type PaymentKind } from './payments';
import { purchases, purchasesWithFigures } from './purchases';

/*
 * What somebody has paid beyond their invoices is an advance, and pays the next ones, as does what they paid for goods that
 * came back or for an invoice that became smaller: nobody is asked for what they have given already. The money came with its
 * receipt, so the books don't change: it is a part of that receipt which pays an invoice, and goes when the receipt is
 * deleted. The same holds for what was paid to suppliers.
 *
 * Whoever changes what a person's documents ask for calls `settleAdvances` after that.
 */

/** In place of a method, for what had been paid before the business kept its books here. */
const OPENING = 'OPENNING_BALANCE';
const isOpened = ({ method }: { method: string }) => method === OPENING;

/** What is due on a person's documents. Below 0 if they have paid and returned more. */
export function askedBy(business: Kept<Business>, kind: PaymentKind, customerId: string) {
  const sold = invoices.by('customerId', customerId).filter(({ deleted }) => !deleted);
  const found =
    kind === 'sale'
      ? invoicesWithFigures(business, sold)
      : purchasesWithFigures(business, purchases.by('customerId', customerId)).map((one) => ({ ...one, returned: 0 }));
  return found.map(({ _id, createDate, amountDue, totalInvoicePrice, payments, returned }) => ({
    ...{ _id, createDate, amountDue },
    asked: round(totalInvoicePrice - returned - payments),
  }));
}

type AskedDocument = ReturnType<typeof askedBy>[number];

const paymentsOfPerson = (kind: PaymentKind, customerId: string) => [...paymentRows(kind).by('customerId', customerId)];

/** What a person owes, or below 0 is owed, for which there is no document of the kind, such as by the opening balance. */
function owedOtherwise(business: Kept<Business>, kind: PaymentKind, customerId: string): number {
  const byDocuments = (one: PaymentKind) =>
    sumOf(askedBy(business, one, customerId).map(({ asked }) => asked)) -
    sumOf(paymentsOfPerson(one, customerId).map(({ invoiceId, amount }) => (invoiceId ? 0 : amount)));
  const [sold, bought] = [byDocuments('sale'), byDocuments('purchase')];
  const code = String(customers.get(customerId)!.accCode);
  const { debit, credit } = sumsOfAllYears(business, code);
  const owed = round(debit - credit - sold + bought);
  // Money that went the other way for no document has given an advance back.
  return kind === 'sale' ? owed + Math.max(0, -bought) : Math.max(0, -sold) - owed;
}

/**
 * What somebody had paid before the business kept its books here stands in its first opening balance, and is an advance
 * like others. It gets its payment, which has no voucher of its own, once there is a document.
 */
function takeOverAdvance(business: Kept<Business>, kind: PaymentKind, customerId: string) {
  const side = kind === 'sale' ? 'DEBIT' : 'CREDIT';
  const code = String(customers.get(customerId)!.accCode);
  const ofYears = yearsInOrder(yearsOf(business)).map(({ _id }) =>
    linesOf(business._id, _id, isOnKind('CUSTOMER', side), code),
  );
  // Later openings repeat what stands there already.
  const opened = (ofYears.find(({ length }) => length > 0) ?? []).filter(isOpening);
  const advance = Math.max(0, -totalsOf(opened, side).currentBalance);
  const rows = paymentRows(kind);
  const known = paymentsOfPerson(kind, customerId).filter(isOpened);
  let left = round(advance - sumOf(known.map(({ amount }) => amount)));
  if (left < 0) {
    // The opening balance was corrected: what it says now is shared out anew.
    for (const payment of known) rows.remove(payment);
    left = advance;
  }
  const amount = round(Math.min(left, -owedOtherwise(business, kind, customerId)));
  if (amount <= 0) return;
  const [{ createDate }] = opened;
  rows.put({
    ...{ _id: newId(), companyId: business._id, customerId, invoiceId: '' },
    ...{ amount, method: OPENING, date: createDate, createDate },
  });
}

/** The payments with money left: advances first, then those of invoices with returns or lowered totals. */
function freeMoney(business: Kept<Business>, kind: PaymentKind, customerId: string, documents: AskedDocument[]) {
  const bounced = new Set(rowsOf(business, checks).flatMap(({ lastChange }) => lastChange?.owedAgain ?? []));
  const usable = paymentsOfPerson(kind, customerId).filter(({ _id, amount }) => amount > 0 && !bounced.has(_id));
  const partsOf = (wanted: string, free: number) => {
    let left = free;
    return usable
      .filter(({ invoiceId }) => invoiceId === wanted)
      .map(({ _id, amount }) => {
        const part = { _id, amount: Math.min(amount, left), isAdvance: wanted === '' };
        left = round(left - part.amount);
        return part;
      });
  };
  const paidTooMuch = documents.filter(({ asked }) => asked < 0);
  const found = [...partsOf('', Infinity), ...paidTooMuch.flatMap(({ _id, asked }) => partsOf(_id, -asked))];
  return found.filter(({ amount }) => amount > 0);
}

/**
 * Lets what a person has paid too much pay what their documents ask for: first the one that has just been written or
 * changed, then the oldest. What advances have paid too much is free again.
 */
export function settleAdvances(business: Kept<Business>, kind: PaymentKind, customerId: string, changedId?: string) {
  takeOverAdvance(business, kind, customerId);
  const rows = paymentRows(kind);
  const paid = paymentsOfPerson(kind, customerId);
  if (paid.length === 0) return;

  const taken = paid.filter(({ isFromAdvance }) => isFromAdvance);
  for (const { _id, asked } of taken.length > 0 ? askedBy(business, kind, customerId) : []) {
    let over = -asked;
    for (const payment of taken.filter(({ invoiceId }) => invoiceId === _id).toReversed()) {
      const amount = Math.min(over, payment.amount);
      if (amount > 0) movePayment(rows, payment, amount);
      over = round(over - amount);
    }
  }

  const documents = askedBy(business, kind, customerId);
  const open = documents
    .filter(({ amountDue }) => amountDue > 0)
    .toSorted(
      (one, other) =>
        Number(other._id === changedId) - Number(one._id === changedId) || one.createDate - other.createDate,
    );
  const parts = open.length > 0 ? freeMoney(business, kind, customerId, documents) : [];
  if (parts.length === 0) return;
  // Advances pay older debts without an invoice first.
  const debt = Math.max(0, owedOtherwise(business, kind, customerId));
  let free = round(sumOf(parts.map(({ amount }) => amount)) - debt);
  const isBuyingAgain = open.some(({ _id }) => _id === changedId);
  for (const { _id, amountDue } of open) {
    let due = amountDue;
    // Only used when the person buys again: many take an overpayment back at once.
    for (const part of parts.filter(({ isAdvance }) => isAdvance || isBuyingAgain)) {
      const amount = Math.min(due, free, part.amount);
      if (amount <= 0) continue;
      movePayment(rows, rows.get(part._id)!, amount, _id);
      part.amount = round(part.amount - amount);
      due = round(due - amount);
      free = round(free - amount);
    }
  }
}

/** Settles both sales and purchases after a payment was removed or restored: a repaid advance stands on the other side. */
export function settleBothWays(business: Kept<Business>, customerId: string) {
  for (const kind of ['sale', 'purchase'] as const) settleAdvances(business, kind, customerId);
}

/**
 * Lets advances pay the documents of all whom these vouchers name: a debt that they had to cover first may be gone, or an
 * invoice may ask for returned goods again. An opening names everybody: it concerns those alone who had paid in advance.
 */
export function settlePeople(business: Kept<Business>, changed: readonly (Voucher | undefined)[]) {
  const isPaidAhead = ({ defaultDebitCredit: side, debitAmount, creditAmount }: VoucherItem) =>
    (side !== 'CREDIT' && Number(creditAmount) > 0) || (side !== 'DEBIT' && Number(debitAmount) > 0);
  const lines = changed.flatMap((voucher) =>
    voucher && isOpening(voucher) ? voucher.voucherItems.filter(isPaidAhead) : (voucher?.voucherItems ?? []),
  );
  const codes = new Set(lines.map(({ accountSlug2 }) => accountSlug2));
  for (const { _id, accCode } of rowsOf(business, customers)) {
    if (codes.has(String(accCode))) settleBothWays(business, _id);
  }
}

/** What a person's advances hold beyond older debts without a document. */
function leftOfAdvances(business: Kept<Business>, kind: PaymentKind, customerId: string): number {
  const advances = paymentsOfPerson(kind, customerId).map(({ invoiceId, amount }) => (invoiceId ? 0 : amount));
  return Math.max(0, sumOf(advances) - Math.max(0, owedOtherwise(business, kind, customerId)));
}

/**
 * Whoever pays no more than the difference, or gets it, leaves the rest of what was paid too much for some documents, or
 * on account beside them: it pays the others, once the person owes nothing for them all together.
 */
export function settleAfterPayment(business: Kept<Business>, customerId: string) {
  for (const kind of ['sale', 'purchase'] as const) {
    const documents = askedBy(business, kind, customerId);
    const open = documents.find(({ amountDue }) => amountDue > 0);
    if (!open) continue;
    takeOverAdvance(business, kind, customerId);
    const asked = sumOf(documents.map((one) => one.asked));
    if (round(asked - leftOfAdvances(business, kind, customerId)) <= 0) {
      settleAdvances(business, kind, customerId, open._id);
    }
  }
}
