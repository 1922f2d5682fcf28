import { numberOf, round, type Figure } from './documentFigures';

/*
 * What is still to be paid of a sale or a purchase. Every screen, the paper and the local backend take it from here, so
 * that nobody is asked for more than the person's balance says.
 */

/** Returned goods aren't owed. If more came back than was owed, only the person's balance changes, not this amount. */
export const amountDue = (total: number, paid: number, returned = 0): number =>
  round(Math.max(total - returned - paid, 0));

/** How far a document is paid, as the server tells it. Some lists hold its amounts as texts. */
export interface PaidAmounts {
  totalInvoicePrice?: Figure;
  payments?: Figure;
  /** How much of the payments was taken from what the person had left over earlier. */
  fromAdvances?: Figure;
  /** What is still asked for, never below 0. It knows of returns too. */
  amountDue?: Figure;
  /** What returned goods were worth, where that is known. */
  returned?: Figure;
  /** Voided: it asks for nothing. */
  deleted?: boolean;
}

/**
 * What is still to be paid of a document: its total less what came back and what was paid. Below 0 the person has that much
 * to get. The server's amount due may lag behind the payments, so the lower one counts.
 */
export function remainingOf({ totalInvoicePrice, payments, amountDue: due, returned, deleted }: PaidAmounts): number {
  if (deleted) return 0;
  const unpaid = (numberOf(totalInvoicePrice) || numberOf(due)) - numberOf(returned) - numberOf(payments);
  const remaining = due === undefined || due === null ? unpaid : Math.min(unpaid, numberOf(due));
  // The difference of decimal amounts ends in noise, which would leave something to pay on a settled invoice.
  return Number(remaining.toFixed(6));
}

/**
 * Whether this very document has payments, which keep it from being voided or deleted. Amounts taken from advances
 * don't count, as they go back by themselves.
 */
export const wasPaid = ({ payments, fromAdvances }: PaidAmounts): boolean =>
  round(numberOf(payments) - numberOf(fromAdvances)) > 0;
