import { apiRequest, path } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { TemplateSettings } from '@/core/stores/types';
import type { Customer } from './customers';
import type { DeliveryNote } from './deliveryNotes';
import { normalizeGetInvoiceResponse } from './invoicePayments';
import type { ItemType, ItemVariant } from './items';
import type { Payment } from './payments';
import type { InvoiceReturn } from './returns';

/** The customer's record as a document carries it. */
export type CustomerInfo = Partial<Customer>;

/** A line as it is sent. Of an item that is sold by the variant, `variantId` names the one. */
export interface InvoiceItemBody {
  /** The id of the item that the line sells: two lines of one item share it. */
  _id: string;
  quantity: number;
  variantId: string | null;
  unitPrice: number;
  /** Percent. */
  discountRate: number;
  /** Off each unit. It counts before the percentage. */
  discountFlat: number;
  comment?: string;
  /** The VAT account whose rate the line is billed at. */
  vatId?: string;
}

/** A line as it is read: with what the server adds of its item, its VAT account and its total. */
export interface InvoiceItem extends Partial<InvoiceItemBody> {
  _id: string;
  quantity: number;
  name?: string;
  unit?: string;
  type?: ItemType;
  imageUrl?: string;
  /** The sub-ledger of the item, or of its variant. */
  accCode?: number;
  variantInfo?: Record<string, string>;
  availableVariants?: ItemVariant[];
  /** Percent of VAT. */
  taxable?: number;
  vatAccCode?: number;
  /** With VAT, before the document's own discount. */
  totalPrice?: number;
}

/** What the editor sends of every document for a customer. Dates are epoch milliseconds; what isn't set is 0 or empty. */
export interface DocumentBody {
  /** Of a document that is changed. */
  _id?: string;
  customerId: string;
  items: InvoiceItemBody[];
  referenceNumber?: string;
  termsAndConditions: string;
  notes: string;
  /** The lines' totals before the document's own discount. */
  subTotal: number;
  createDate?: number;
  sentDate?: number;
  dueDate?: number;
  discountFlat: number;
  discountRate: number;
  shippingAmount: number;
  shippingVatId: string | null;
  shippingVatRate: number;
  shippingVatAccCode?: string | number;
  /** The ways in which the customer can pay; `['EMPTY']` for none. */
  gatewayIds: string[];
  /** Addresses as they were read, of files that stay, then media ids of new ones. */
  attachments: string[];
}

export interface InvoiceBody extends DocumentBody {
  /** Left empty, the server numbers the invoice, or leaves its number as it is. */
  invoiceNumber: string;
  paymentDescription: string;
}

/** Moves an invoice to the archive, or back, and changes nothing else. */
export interface ArchiveBody {
  _id: string;
  isArchived: boolean;
}

/** What every document for a customer is read with. */
export interface CustomerDocument extends Partial<Omit<DocumentBody, 'items'>> {
  _id: string;
  companyId?: string;
  customerInfo?: CustomerInfo;
  items?: InvoiceItem[];
  amountDue?: number;
  /** "PER_ITEM" or "OVERALL_BILL", as it was when the document was written. */
  taxType?: string;
  taxOverallBillPercent?: number;
  isArchived?: boolean;
  voucherId?: string;
  createdAt?: number;
  updatedAt?: number;
}

/** How far an invoice or a purchase is paid. Lists ask for "OVERDUE", which few servers tell of a single one. */
export type InvoiceState = 'UNPAID' | 'PARTIAL_PAYMENT' | 'PAID' | 'OVERDUE';

/** A sales invoice. */
export interface Invoice extends CustomerDocument {
  invoiceNumber: string;
  paymentDescription?: string;
  state?: InvoiceState;
  totalInvoicePrice?: number;
  /** The amount paid so far. */
  payments?: number;
  /** How much of that was taken from advances. It goes back to them when the invoice goes. */
  fromAdvances?: number;
  /** What was paid too much for it and can be paid back, though it has paid others that were open by then. */
  refundable?: number;
  /** What of that is neither used nor paid back. */
  credit?: number;
  /** Of an invoice that was read by its id: it can't change any more, but its goods can come back. */
  isInClosedYear?: boolean;
  /** Of an invoice that was read by its id. */
  paymentRecords?: Payment[];
  deliveryNotes?: DeliveryNote[];
  returnFromSaleInvoices?: InvoiceReturn[];
  /** Set on a voided invoice. */
  deleted?: boolean;
  creatorUserId?: string;
}

/** A look for invoices. */
export interface InvoiceTemplate {
  templateKey: string;
  /** A text key. */
  templateName: string;
  templateImage?: string;
  isDefault?: boolean;
}

/** `query` holds further pairs, each after an "&", already escaped. */
export const filterSortInvoice = (companyId: string, page = 0, query = '', pageSize = 10) =>
  apiRequest<{ data: Invoice[] }>('filterSortInvoice', {
    path: path`/invoice/${companyId}?page=${page}&pageSize=${pageSize}` + query,
  });

/** `payments` is the amount paid, and `paymentRecords` the single payments. */
export const getInvoiceById = async (companyId: string, invoiceId: string) =>
  normalizeGetInvoiceResponse(
    await apiRequest<{ data: Invoice }>('getInvoiceById', { path: path`/invoice/${companyId}/${invoiceId}` }),
  );

export const invoiceCreate = (invoice: InvoiceBody, companyId: string) =>
  apiRequest<{ _id: string }>('invoiceCreate', {
    method: 'POST',
    path: path`/invoice/${companyId}`,
    body: { ...invoice, companyId },
  });

export const invoiceUpdate = (companyId: string, invoiceId: string, changes: InvoiceBody | ArchiveBody) =>
  apiRequest('invoiceUpdate', {
    method: 'PUT',
    path: path`/invoice/${companyId}/${invoiceId}`,
    body: { ...changes, companyId },
  });

/** The invoice stays listed, and counts no more. */
export const voidInvoice = (companyId: string, invoiceId: string) =>
  apiRequest('voidInvoice', { method: 'DELETE', path: path`/invoice/delete/${companyId}/${invoiceId}` });

/** The invoice is gone for good. */
export const removeInvoice = (companyId: string, invoiceId: string) =>
  apiRequest('removeInvoice', { method: 'DELETE', path: path`/invoice/remove/${companyId}/${invoiceId}` });

/** The number that the next invoice would get. */
export const getInvoiceNumber = (companyId: string) =>
  apiRequest<{ invoiceNumber: string }>('getInvoiceNumber', { path: path`/invoice/invoice-number/${companyId}` });

/** What lists can be narrowed down to. */
export const getInvoiceStates = () =>
  apiRequest<{ items: InvoiceState[] }>('getInvoiceStates', { path: '/invoice/states' });

export const getTemplateSettings = (companyId: string) =>
  apiRequest<{ data: Partial<TemplateSettings> }>('getTemplateSettings', {
    path: path`/company/invoice-theme-settings/${companyId}`,
  });

export const setTemplateSettings = (companyId: string, settings: Omit<TemplateSettings, 'invoiceHeader'>) =>
  apiRequest('setTemplateSettings', {
    method: 'PUT',
    path: path`/company/invoice-theme-settings/${companyId}`,
    body: settings,
  });

export const getInvoiceTemplates = () =>
  apiRequest<{ itemInfo: InvoiceTemplate[] }>('getInvoiceTemplates', {
    path: '/app-setting/getSetting/invoiceTemplate',
  });

/** Reports the invoice to the tax office. */
export const sendInvoiceToTaxPayers = (companyId: string, invoiceId: string, invoiceType = 2) =>
  apiRequest('sendInvoiceToTaxPayers', {
    method: 'POST',
    path: path`/c/${companyId}/hub/merva/invoices`,
    body: { invoiceId, invoiceType },
  });

// No screen calls these.
export const getInvoiceTypes = () => apiRequest('getInvoiceTypes', { path: '/invoice/types' });
export const getInvoiceList = (companyId: string, page = 0, query = '') =>
  apiRequest('getInvoiceList', { path: path`/invoice/${companyId}?page=${page}&pageSize=10` + query });
export const createInvoice = (invoice: InvoiceBody, companyId: string) =>
  apiRequest('createInvoice', { method: 'POST', path: path`/invoice/create/${companyId}`, body: invoice });
export const updateInvoice = (companyId: string, invoiceId: string, invoice: InvoiceBody) =>
  apiRequest('updateInvoice', { method: 'PUT', path: path`/invoice/update/${companyId}/${invoiceId}`, body: invoice });
export const getInvoiceDetailsById = (companyId: string, invoiceId: string) =>
  apiRequest('getInvoiceDetailsById', { path: path`/invoice/detail-by-id/${companyId}/${invoiceId}` });
export const getInvoiceAttachmentUrl = (companyId: string, invoiceId: string) =>
  apiRequest('getInvoiceAttachmentUrl', { path: path`/invoice/attachment-url/${companyId}/${invoiceId}` });
export const getInvoiceMetrics = (companyId: string) =>
  apiRequest('getInvoiceMetrics', { path: path`/reports/recent-activities/${companyId}?from=0&to=${Date.now()}` });
const attachments = (companyId: string, invoiceId: string) =>
  path`/upload/invoice-attachments/${companyId}/${invoiceId}`;
export const uploadInvoiceAttachment = (
  companyId: string,
  invoiceId: string,
  uri: string,
  fileName: string,
  type: string,
) => uploadPicture('uploadInvoiceAttachment', attachments(companyId, invoiceId), uri, fileName, type);
export const deleteInvoiceAttachment = (companyId: string, invoiceId: string, url: string) =>
  deletePicture('deleteInvoiceAttachment', attachments(companyId, invoiceId), url);
