import { businessStore } from '@/core/stores/business';
import { documentFigures, invoiceItemsPrice, type DocumentFigures, type ReckonedDocument } from './documentFigures';

export {
  calculateShippingVatAmount,
  getLineUnitBreakdown,
  invoiceItemsPrice,
  lineTotalAfterInvoiceShare,
  type LineUnitBreakdown,
} from './documentFigures';

/**
 * All figures of a document as the selected business taxes it. Whoever shows several of them asks once; the functions
 * below give a single one.
 */
export const figuresOf = (document: ReckonedDocument): DocumentFigures =>
  documentFigures(document, businessStore.selectedBusinessSettings);

export const distributeInvoiceDiscount = (document: ReckonedDocument) => figuresOf(document).shares;
export const calculateInvoiceSubTotal = (document: ReckonedDocument) => figuresOf(document).subTotal;
export const calculateDiscountAmount = (document: ReckonedDocument) => figuresOf(document).discount;
export const calculateRawSubTotal = ({ items = [] }: ReckonedDocument) => invoiceItemsPrice(items);
export const calculateLineNetSum = (document: ReckonedDocument) => figuresOf(document).netSum;
export const calculateOverallBillVatAmount = (document: ReckonedDocument) => figuresOf(document).billVat;
export const calculateInvoiceTotal = (document: ReckonedDocument) => figuresOf(document).total;

/** What stands below a document's lines. */
export function getInvoiceDisplayTaxBreakdownTotals(document: ReckonedDocument) {
  const { exclTax, total, vat, vatByRate } = figuresOf(document);
  return { grandTotalExclTax: exclTax, grandTotalInclTax: total, grandTotalVat: vat, vatTotalsByRate: vatByRate };
}

export type InvoiceTaxBreakdown = ReturnType<typeof getInvoiceDisplayTaxBreakdownTotals>;
