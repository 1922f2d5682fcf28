import {
  coerceInvoiceItem,
  lineTotalAfterInvoiceShare,
  mapPurchaseItemToCore,
  numberOf,
  round,
  sumOf,
  type Figure,
  type PurchaseLine,
  type ReckonedLine,
} from './documentFigures';

/** What a line is worth with its VAT, without the document's discount. Nothing is rounded. */
export function itemTotalPrice(line: ReckonedLine): number {
  const { quantity, unitPrice, discountFlat, discountRate, taxable } = coerceInvoiceItem(line);
  const discount = discountFlat > 0 ? discountFlat : (unitPrice * discountRate) / 100;
  const net = quantity * (unitPrice - discount);
  return net + (net * taxable) / 100;
}

export const itemTotalPurchasePrice = (line: PurchaseLine): number => itemTotalPrice(mapPurchaseItemToCore(line));

/** What so many pieces of a line come to, as the document bills them: so much does a person owe less when they come back. */
const piecesPrice = (line: ReckonedLine, quantity: Figure) => lineTotalAfterInvoiceShare({ ...line, quantity });

/** What was delivered by a note. */
export const deliveryTotalPrice = (lines: readonly (ReckonedLine & { submittedQuantity?: Figure })[] = []): number =>
  round(sumOf(lines.map((line) => piecesPrice(line, line.submittedQuantity))));

/** What came back at one time. */
export const returnTotalPrice = (lines: readonly (ReckonedLine & { returnedQuantity?: Figure })[] = []): number =>
  round(sumOf(lines.map((line) => piecesPrice(line, line.returnedQuantity))));

export const invoiceItemsCount = (lines: readonly ReckonedLine[] = []): number =>
  sumOf(lines.map(({ quantity }) => numberOf(quantity)));
