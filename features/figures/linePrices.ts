import {
  invoiceItemsPrice,
  lineTotalAfterInvoiceShare,
  numberOf,
  round,
  sumOf,
  type Figure,
  type ReckonedLine,
} from './documentFigures';

/** What a line comes to with its VAT, before the document's discount; below 0 if its own discount is above its price. */
export const itemTotalPrice = (line: ReckonedLine): number => invoiceItemsPrice([line]);

type MovedBy<Field extends string> = ReckonedLine & Partial<Record<Field, Figure>>;

/**
 * What the pieces of some lines come to that were sent or came back, as the document bills them: so much does a person owe
 * less when they come back.
 */
export const movedPrice = <Field extends string>(lines: readonly MovedBy<Field>[], field: Field): number =>
  round(sumOf(lines.map((line) => lineTotalAfterInvoiceShare({ ...line, quantity: line[field] }))));

/** What was delivered by a note. */
export const deliveryTotalPrice = (lines: readonly MovedBy<'submittedQuantity'>[] = []): number =>
  movedPrice(lines, 'submittedQuantity');

/** What came back at one time. */
export const returnTotalPrice = (lines: readonly MovedBy<'returnedQuantity'>[] = []): number =>
  movedPrice(lines, 'returnedQuantity');

export const invoiceItemsCount = (lines: readonly ReckonedLine[] = []): number =>
  sumOf(lines.map(({ quantity }) => numberOf(quantity)));
