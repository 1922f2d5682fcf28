import { apiRequest, path } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { CustomerDocument, DocumentBody, InvoiceItem, InvoiceState } from './invoices';

/** A line as it is sent. */
export interface PurchaseLineBody {
  /** The id of the item that was bought: two lines of one item share it. */
  _id: string;
  purchaseQuantity: number;
  variantId: string | null;
  purchaseUnitPrice: number;
  /** Percent. */
  purchaseDiscountRate: number;
  /** Off each unit. Above 0 it counts instead of the percentage. */
  purchaseDiscountFlat: number;
  comment?: string;
  /** The VAT account whose rate the line is billed at. */
  vatId?: string;
}

/** A line as it is read: with what the server adds of its item, its VAT account and its total. */
export interface PurchaseInvoiceLine
  extends
    Partial<PurchaseLineBody>,
    Pick<InvoiceItem, 'name' | 'unit' | 'type' | 'imageUrl' | 'accCode' | 'variantInfo' | 'availableVariants'> {
  _id: string;
  purchaseQuantity: number;
  /** Percent of VAT. */
  purchaseTaxable?: number;
  purchaseVatAccCode?: number;
  /** With VAT, before the document's own discount. */
  purchaseTotalPrice?: number;
}

export interface PurchaseInvoiceBody extends Omit<DocumentBody, '_id' | 'items' | 'customerId' | 'gatewayIds'> {
  /** Left empty, the server numbers the purchase, or leaves its number as it is. */
  invoiceNumber: string;
  items: PurchaseLineBody[];
  supplierId: string;
  /** Somebody still has to look at it. */
  reviewRequired: boolean;
  /** Of a purchase that is changed. */
  invoiceId?: string;
}

/** Moves a purchase to the archive, or back, and changes nothing else. */
export interface PurchaseArchiveBody {
  invoiceId: string;
  isArchived: boolean;
}

/** What the business bought from a supplier. */
export interface PurchaseInvoice extends Omit<CustomerDocument, 'items'> {
  invoiceNumber: string;
  items?: PurchaseInvoiceLine[];
  /** The same as `customerId`, which `customerInfo` belongs to. */
  supplierId?: string;
  state?: InvoiceState;
  totalInvoicePrice?: number;
  /** The amount paid so far. */
  payments?: number;
  /** How much of that was taken from advances. It goes back to them when the purchase goes. */
  fromAdvances?: number;
  /** What was paid too much for it and can be had back, though it has paid others that were open by then. */
  refundable?: number;
  /** What of that is neither used nor paid back. */
  credit?: number;
  reviewRequired?: boolean;
  /** It can't change any more. */
  isInClosedYear?: boolean;
}

/** `query` holds further pairs, each after an "&", already escaped. */
export const getPurchaseInvoiceList = (companyId: string, page = 0, query = '') =>
  apiRequest<{ data: PurchaseInvoice[] }>('getPurchaseInvoiceList', {
    path: path`/invoice-purchase/${companyId}?page=${page}&pageSize=10` + query,
  });

export const filterSortPurchaseInvoice = (companyId: string, page = 0, query = '', pageSize = 10) =>
  apiRequest<{ data: PurchaseInvoice[] }>('filterSortPurchaseInvoice', {
    path: path`/invoice-purchase/${companyId}?page=${page}&pageSize=${pageSize}` + query,
  });

/** The number that the next purchase would get. */
export const getPurchaseInvoiceNumber = (companyId: string) =>
  apiRequest<{ invoiceNumber: string }>('getPurchaseInvoiceNumber', {
    path: path`/invoice-purchase/invoice-number/${companyId}`,
  });

/** What lists can be narrowed down to: the states of purchases, and "OVERDUE". */
export const getPurchaseInvoiceStates = () =>
  apiRequest<{ items: InvoiceState[] }>('getPurchaseInvoiceStates', { path: '/invoice-purchase/states' });

export const invoicePurchaseCreate = (invoice: PurchaseInvoiceBody, companyId: string) =>
  apiRequest<{ _id: string }>('invoicePurchaseCreate', {
    method: 'POST',
    path: path`/invoice-purchase/${companyId}`,
    body: { ...invoice, companyId },
  });

/** `invoiceId` in the record names the purchase that it replaces. */
export const purchaseInvoiceUpdate = (companyId: string, invoice: PurchaseInvoiceBody | PurchaseArchiveBody) =>
  apiRequest<{ _id: string }>('purchaseInvoiceUpdate', {
    method: 'PUT',
    path: path`/invoice-purchase/${companyId}`,
    body: { ...invoice, companyId },
  });

export const removePurchaseInvoice = (companyId: string, invoiceId: string) =>
  apiRequest('removePurchaseInvoice', {
    method: 'DELETE',
    path: path`/invoice-purchase/delete/${companyId}/${invoiceId}`,
  });

export const approveInvoicePurchaseReview = (companyId: string, invoiceId: string) =>
  apiRequest('approveInvoicePurchaseReview', {
    method: 'POST',
    path: path`/invoice-purchase/${companyId}/${invoiceId}/approve-review`,
    body: {},
  });

// No screen calls these.
const attachments = (companyId: string, invoiceId: string) =>
  path`/upload/invoices-purchase-attachments/${companyId}/${invoiceId}`;
export const uploadPurchaseInvoiceAttachment = (
  companyId: string,
  invoiceId: string,
  uri: string,
  fileName: string,
  type: string,
) => uploadPicture('uploadPurchaseInvoiceAttachment', attachments(companyId, invoiceId), uri, fileName, type);
export const deletePurchaseInvoiceAttachment = (companyId: string, invoiceId: string, url: string) =>
  deletePicture('deletePurchaseInvoiceAttachment', attachments(companyId, invoiceId), url);
