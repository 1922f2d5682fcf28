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

/** What was delivered by a note, at the lines' own prices: nobody owes it. */
export const deliveryTotalPrice = (lines: readonly (ReckonedLine & { submittedQuantity?: Figure })[] = []): number =>
  round(sumOf(lines.map((line) => lineTotalAfterInvoiceShare({ ...line, quantity: line.submittedQuantity }))));

export const invoiceItemsCount = (lines: readonly ReckonedLine[] = []): number =>
  sumOf(lines.map(({ quantity }) => numberOf(quantity)));
