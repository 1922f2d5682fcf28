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
