import { numberOf, round, type Figure } from './documentFigures';

/*
 * What is still to be paid of a sale or a purchase, as the server tells it. Every screen and the paper take it from here, so that
 * all of them ask for the same.
 */

/** How far a document is paid, as the server tells it. Some lists hold its amounts as texts. */
export interface PaidAmounts {
  totalInvoicePrice?: Figure;
  payments?: Figure;
  /** How much of the payments was taken from what the person had left over earlier. */
  fromAdvances?: Figure;
  /** What is still asked for, never below 0. It knows of returns too. */
  amountDue?: Figure;
  /** What is left of the money that was paid too much. */
  credit?: Figure;
  /** What returned goods were worth, where that is known. */
  returned?: Figure;
  /** Voided: it asks for nothing. */
  deleted?: boolean;
}

const isTold = (figure: Figure) => figure !== undefined && figure !== null;

/** What was neither paid nor returned of a document's total. */
const unpaidOf = ({ totalInvoicePrice, payments, amountDue: due, returned }: PaidAmounts) =>
  (numberOf(totalInvoicePrice) || numberOf(due)) - numberOf(returned) - numberOf(payments);

// The difference of decimal amounts ends in noise, which would leave something to pay on a settled invoice.
const withoutNoise = (amount: number) => Number(amount.toFixed(6));

/**
 * What is still to be paid of a document: its total less what came back and what was paid. Below 0 the person has that much
 * to get. The server's amount due may lag behind the payments, so the lower one counts.
 */
export function remainingOf(document: PaidAmounts): number {
  const { amountDue: due, credit, deleted } = document;
  if (deleted) return 0;
  if (isTold(credit) && numberOf(due) <= 0) return -numberOf(credit) || 0;
  const unpaid = unpaidOf(document);
  return withoutNoise(isTold(due) ? Math.min(unpaid, numberOf(due)) : unpaid);
}

/** What was paid too much for a document and is the person's no more, as it was paid back or set off against a debt. */
export const usedCredit = (document: PaidAmounts): number =>
  isTold(document.credit) && !document.deleted
    ? withoutNoise(Math.max(0, -unpaidOf(document) - numberOf(document.credit)))
    : 0;

/**
 * Whether this very document has payments, which keep it from being voided or deleted. Amounts taken from advances
 * don't count, as they go back by themselves.
 */
export const wasPaid = ({ payments, fromAdvances }: PaidAmounts): boolean =>
  round(numberOf(payments) - numberOf(fromAdvances)) > 0;
