import { coerceInvoiceItem, type ReckonedLine } from '@/features/invoices/shared/figures/documentFigures';

/**
 * What a document's lines come to before its own discount and shipping. Of a line with both discounts both are taken off.
 * Nothing is rounded.
 */
export function calculateItemTotals(items: readonly ReckonedLine[] = []) {
  let totalItemPrice = 0;
  let totalTaxAmount = 0;
  for (const line of items) {
    const { quantity, unitPrice, discountRate, discountFlat, taxable } = coerceInvoiceItem(line);
    const price = (unitPrice - ((unitPrice * discountRate) / 100 + discountFlat)) * quantity;
    totalItemPrice += price;
    totalTaxAmount += (price * taxable) / 100;
  }
  return { totalItemPrice, totalTaxAmount };
}
