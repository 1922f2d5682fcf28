import { fileForm, type PickedFile } from '@/core/platform/files/fileForm';
import { apiRequest, path, type ApiEnvelope } from '@/core/request/apiRequest';

/** Where a file that goes up alone is stored. */
export type ImageCategory =
  | 'company-logo'
  | 'company-signature'
  | 'company-seal'
  | 'item-image'
  | 'customer-avatar'
  | 'delivery-note-packing-slip'
  | 'ipg-contract'
  | 'neobank-onboarding';

/** Where the attachments of a record are stored. */
export type AttachmentCategory =
  | 'invoice-attachments'
  | 'estimate-attachments'
  | 'invoices-purchase-attachments'
  | 'delivery-note-attachments'
  | 'payment-attachments'
  | 'expense-attachments'
  | 'income-attachments'
  | 'voucher-attachment'
  | 'check-attachment'
  | 'neobank-transaction-meta';

/** `id` is what records keep and the operations below take; `url` shows the stored file at once. */
export type MediaUploadResult = ApiEnvelope<{ id: string; url: string }>;

const TIMEOUT_MS = 20_000;

export async function uploadImage(
  category: ImageCategory,
  uri: string,
  fileName: string,
  type: string,
): Promise<MediaUploadResult | undefined> {
  const body = await fileForm('file', [{ uri, fileName, type }]);
  return body && upload('uploadImage', path`/media/images/${category}`, body);
}

export async function uploadBulk(
  category: AttachmentCategory,
  files: PickedFile[],
): Promise<ApiEnvelope<{ results: { id?: string }[] }> | undefined> {
  const body = await fileForm('files', files);
  return body && upload('uploadBulk', path`/media/images/${category}/bulk`, body);
}

const upload = <P>(name: string, address: string, body: FormData) =>
  apiRequest<P>(name, { method: 'POST', path: address, body, timeout: 0, without: 'both' });

const put = (name: string, address: string, body: object) =>
  apiRequest(name, { method: 'PUT', path: address, body, timeout: TIMEOUT_MS });

const remove = (name: string, address: string, body?: object) =>
  apiRequest(name, { method: 'DELETE', path: address, body, timeout: 0 });

export const updateCompanyLogo = (companyId: string, mediaId: string) =>
  put('updateCompanyLogo', path`/company/${companyId}/logo`, { mediaId });

export const deleteCompanyLogo = (companyId: string) => remove('deleteCompanyLogo', path`/company/${companyId}/logo`);

export const updateCompanySignature = (companyId: string, mediaId: string) =>
  put('updateCompanySignature', path`/company/${companyId}/signature`, { mediaId });

export const deleteCompanySignature = (companyId: string) =>
  remove('deleteCompanySignature', path`/company/${companyId}/signature`);

export const updateCompanySeal = (companyId: string, mediaId: string) =>
  put('updateCompanySeal', path`/company/${companyId}/seal`, { mediaId });

export const deleteCompanySeal = (companyId: string) => remove('deleteCompanySeal', path`/company/${companyId}/seal`);

export const updateCompanyImage = (companyId: string, media: object) =>
  put('updateCompanyImage', path`/company/${companyId}/company-media`, media);

export const updateInvoiceHeader = (companyId: string, mediaId: string) =>
  put('updateInvoiceHeader', path`/company/${companyId}/invoice-header`, { mediaId });

export const deleteInvoiceHeader = (companyId: string) =>
  remove('deleteInvoiceHeader', path`/company/${companyId}/invoice-header`);

export const updateItemImage = (companyId: string, mediaId: string, itemId: string) =>
  put('updateItemImage', path`/items/item-image/${companyId}/${itemId}`, { mediaId });

export const deleteItemImage = (companyId: string, itemId: string) =>
  remove('deleteItemImage', path`/items/item-image/${companyId}/${itemId}`);

export const updateClientImage = (customerId: string, mediaId: string) =>
  put('updateClientImage', path`/customer/${customerId}/avatar`, { mediaId });

export const deleteClientImage = (customerId: string) =>
  remove('deleteClientImage', path`/customer/${customerId}/avatar`);

export const updateItemAttachments = (companyId: string, mediaIds: string[], itemId: string) =>
  put('updateItemAttachments', path`/items/item-attachments/${companyId}/${itemId}`, { mediaIds });

export const deletePaymentAttachment = (companyId: string, paymentId: string, mediaIds: string[]) =>
  remove('deletePaymentAttachment', path`/payment/payment-attachments/${companyId}/${paymentId}`, { mediaIds });

export const deletePurchasePaymentAttachment = (companyId: string, paymentId: string, mediaIds: string[]) =>
  remove(
    'deletePurchasePaymentAttachment',
    path`/payment-purchase/payment-purchase-attachments/${companyId}/${paymentId}`,
    { mediaIds },
  );
