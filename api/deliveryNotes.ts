import { apiRequest, path } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { CustomerInfo, InvoiceItem } from './invoices';

/** What was sent to the customer of an invoice at one time. */
export interface DeliveryNote {
  /** Unlike all other documents it is known by `id`. */
  id: string;
  invoiceId: string;
  deliveryNumber?: string;
  /** The number of its invoice. */
  referenceNumber?: string;
  customerInfo?: CustomerInfo;
  /** The invoice's lines of which something was sent. */
  submittedItems: (InvoiceItem & { submittedQuantity: number })[];
  dateOfSending?: number;
  carrier?: string;
  deliveryMethod?: string;
  totalWeight?: string;
  sendPartNumber?: string;
  dispatchNote?: string;
  itemsReceivedNote?: string;
  /** Sent: a media id. Read: an address. So are `attachments`. */
  packingSlipUrl?: string;
  attachments?: string[];
  /** The colleague who has written it. */
  creatorId?: string;
  createDate?: number;
}

/** A note as it is sent. Its lines are the invoice's, each with what is delivered now. */
export type DeliveryNoteBody = Omit<
  DeliveryNote,
  'id' | 'deliveryNumber' | 'customerInfo' | 'creatorId' | 'createDate'
>;

const noteList =
  (name: string) =>
  /** `query` holds further pairs, each after an "&", already escaped. */
  (companyId: string, page = 0, query = '') =>
    apiRequest<{ items: DeliveryNote[] }>(name, {
      path: path`/invoice/delivery-note/company/${companyId}?page=${page}&pageSize=10` + query,
    });

export const getDeliveryNotesList = noteList('getDeliveryNotesList');
export const filterSortDeliveryNotes = noteList('filterSortDeliveryNotes');

export const createDeliveryNote = (invoiceId: string, deliveryNote: DeliveryNoteBody) =>
  apiRequest('createDeliveryNote', {
    method: 'POST',
    path: path`/invoice/delivery-note/create/${invoiceId}`,
    body: deliveryNote,
  });

export const deleteDeliveryNote = (invoiceId: string, deliveryNoteId: string) =>
  apiRequest('deleteDeliveryNote', {
    method: 'DELETE',
    path: path`/invoice/delivery-note/delete/${invoiceId}/${deliveryNoteId}`,
  });

// No screen calls these.
export const getDeliveryNotesByInvoiceId = (invoiceId: string) =>
  apiRequest('getDeliveryNotesByInvoiceId', { path: path`/invoice/delivery-note/list/${invoiceId}` });
export const updateDeliveryNote = (invoiceId: string, deliveryNoteId: string, deliveryNote: DeliveryNoteBody) =>
  apiRequest('updateDeliveryNote', {
    method: 'PUT',
    path: path`/invoice/delivery-note/update/${invoiceId}/${deliveryNoteId}`,
    body: deliveryNote,
  });
const upload =
  (name: string, kind: string) =>
  (invoiceId: string, deliveryNoteId: string, uri: string, fileName: string, type: string) =>
    uploadPicture(name, path`/upload/delivery-note/${kind}/${invoiceId}/${deliveryNoteId}`, uri, fileName, type);
export const uploadPackageSlip = upload('uploadPackageSlip', 'packing-slip');
export const uploadDeliveryNoteAttachment = upload('uploadDeliveryNoteAttachment', 'attachments');
export const deletePackageSlip = (invoiceId: string, deliveryNoteId: string) =>
  deletePicture('deletePackageSlip', path`/upload/delivery-note/packing-slip/${invoiceId}/${deliveryNoteId}`);
export const deleteDeliveryNoteAttachment = (invoiceId: string, deliveryNoteId: string, url: string) =>
  deletePicture(
    'deleteDeliveryNoteAttachment',
    path`/upload/delivery-note/attachments/${invoiceId}/${deliveryNoteId}`,
    url,
  );
