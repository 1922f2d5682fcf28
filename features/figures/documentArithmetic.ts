import { businessStore } from '@/core/stores/business';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { billedFigures } from './billedFigures';
import { documentFigures, invoiceItemsPrice, type DocumentFigures, type ReckonedDocument } from './documentFigures';
import { returnWorth, type BilledDocument, type ReturnedGoods } from './returnWorth';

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

/** What stands below a document's lines. */
export const billedFiguresOf = (document: ReckonedDocument, isPurchase?: boolean): DocumentFigures =>
  billedFigures(document, businessStore.selectedBusinessSettings, isPurchase);

export const distributeInvoiceDiscount = (document: ReckonedDocument) => figuresOf(document).shares;
export const calculateInvoiceSubTotal = (document: ReckonedDocument) => figuresOf(document).subTotal;
export const calculateDiscountAmount = (document: ReckonedDocument) => figuresOf(document).discount;
export const calculateRawSubTotal = ({ items = [] }: ReckonedDocument) => invoiceItemsPrice(items);
export const calculateLineNetSum = (document: ReckonedDocument) => figuresOf(document).netSum;
export const calculateOverallBillVatAmount = (document: ReckonedDocument) => figuresOf(document).billVat;
export const calculateInvoiceTotal = (document: ReckonedDocument) => figuresOf(document).total;

/** What came back at one time, as the selected business taxes and counts it. */
export const returnTotalPrice = (
  invoice: BilledDocument,
  earlier: readonly ReturnedGoods[],
  returned: readonly ReturnedGoods[],
): number =>
  returnWorth(invoice, { earlier, returned, isInRials: countsInRials() }, businessStore.selectedBusinessSettings).total;

interface OneReturn {
  items?: readonly ReturnedGoods[];
  totalPrice?: number;
}

/** An invoice's returns, each with what it was worth: what the customer was credited, where the server tells it. */
export const withReturnTotals = <One extends OneReturn>(invoice: BilledDocument, returns: readonly One[]) =>
  returns.map((one, index) => {
    const earlier = returns.slice(0, index).flatMap(({ items = [] }) => items);
    return { ...one, totalPrice: one.totalPrice ?? returnTotalPrice(invoice, earlier, one.items ?? []) };
  });
