/*
 * Lets the arithmetic written for sales reckon purchases too. A purchase's lines are first mapped
 * to the core field names, then the document or line goes to the shared function, so no sum is
 * worked out here. Whole documents pass through one wrapper, while single lines are mapped
 * directly.
 */
import * as core from '@/features/figures/documentArithmetic';
import {
  mapPurchaseItemToCore,
  type Figure,
  type PurchaseLine,
  type ReckonedDocument,
} from '@/features/figures/documentFigures';
import { itemTotalPrice } from '@/features/figures/linePrices';

type PurchaseDocument = Omit<ReckonedDocument, 'items'> & { items?: readonly PurchaseLine[] };

/**
 * The mapped items must come after the spread to replace the purchase lines. The caller's document
 * stays unchanged, and missing items stay undefined.
 */
const withPurchaseItemsMapped = (document: PurchaseDocument): ReckonedDocument => ({
  ...document,
  items: document.items?.map(mapPurchaseItemToCore),
});

/** The figure of a sale, of a purchase. */
const ofPurchase =
  <Result>(figure: (document: ReckonedDocument) => Result) =>
  (document: PurchaseDocument): Result =>
    figure(withPurchaseItemsMapped(document));

/**
 * Wrapping reckons nothing yet: each constant is a function that maps its document anew at every
 * call.
 */
export const distributePurchaseInvoiceDiscount = ofPurchase(core.distributeInvoiceDiscount);
export const calculatePurchaseInvoiceSubTotal = ofPurchase(core.calculateInvoiceSubTotal);
export const calculateDiscountAmount = ofPurchase(core.calculateDiscountAmount);
export const calculatePurchaseRawSubTotal = ofPurchase(core.calculateRawSubTotal);
export const calculatePurchaseLineNetSum = ofPurchase(core.calculateLineNetSum);
export const calculatePurchaseOverallBillVatAmount = ofPurchase(core.calculateOverallBillVatAmount);
export const calculatePurchaseInvoiceTotal = ofPurchase(core.calculateInvoiceTotal);
export const itemTotalPurchasePrice = (line: PurchaseLine) => itemTotalPrice(mapPurchaseItemToCore(line));
/**
 * Passes the lines alone, so no invoice discount or shipping can enter the sum.
 */
export const purchaseInvoiceItemsPrice = (items: readonly PurchaseLine[]) => calculatePurchaseRawSubTotal({ items });
/**
 * Only the line is mapped; the share goes on as given.
 */
export const lineTotalAfterPurchaseInvoiceShare = (line: PurchaseLine, share?: Figure) =>
  core.lineTotalAfterInvoiceShare(mapPurchaseItemToCore(line), share);
export const getPurchaseLineUnitBreakdown = (line: PurchaseLine, share?: Figure) =>
  core.getLineUnitBreakdown(mapPurchaseItemToCore(line), share);
export { calculateShippingVatAmount } from '@/features/figures/documentArithmetic';
