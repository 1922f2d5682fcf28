import type { InvoiceItem } from '@/api/invoices';
import type { PurchaseInvoice, PurchaseInvoiceBody, PurchaseInvoiceLine } from '@/api/purchaseInvoices';
import type { EveryField } from '@/core/everyField';
import {
  numberToSend,
  toDocumentBody,
  type DocumentForm,
  type OpenedDocument,
} from '@/features/documents/editor/documentForm';

/*
 * The editor knows purchases by the names of a sale: their supplier is its customer, and their lines have its figures.
 */

export const toSaleLine = ({
  purchaseQuantity: quantity,
  purchaseUnitPrice: unitPrice,
  purchaseDiscountRate: discountRate,
  purchaseDiscountFlat: discountFlat,
  purchaseTaxable: taxable,
  purchaseVatAccCode: vatAccCode,
  purchaseTotalPrice: totalPrice,
  ...line
}: PurchaseInvoiceLine): InvoiceItem => ({
  ...line,
  quantity,
  unitPrice,
  discountRate,
  discountFlat,
  taxable,
  vatAccCode,
  totalPrice,
});

/** A purchase as the editor opens it. A draft stays as it is. */
export function toOpenedPurchase(purchase: PurchaseInvoice | DocumentForm): OpenedDocument | DocumentForm {
  if ('newAttachments' in purchase) return purchase;
  const { supplierId, customerId, items, ...document } = purchase;
  return { ...document, customerId: supplierId || customerId, items: items?.map(toSaleLine) };
}

/** What is sent of a purchase. Of its two discounts at most one counts. */
export function toPurchaseBody(form: DocumentForm, uploaded?: readonly string[]): EveryField<PurchaseInvoiceBody> {
  const { _id, customerId, gatewayIds: _gatewayIds, items, ...document } = toDocumentBody(form, uploaded);
  return {
    ...document,
    invoiceNumber: numberToSend(form),
    supplierId: customerId,
    items: items.map(({ quantity, unitPrice, discountRate, discountFlat, ...line }) => ({
      ...line,
      purchaseQuantity: quantity,
      purchaseUnitPrice: unitPrice,
      purchaseDiscountRate: discountRate,
      purchaseDiscountFlat: discountFlat,
    })),
    discountRate: document.discountFlat > 0 ? 0 : document.discountRate,
    reviewRequired: form.reviewRequired === true,
    invoiceId: _id,
  };
}
