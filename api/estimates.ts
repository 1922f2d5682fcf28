import { apiRequest, path } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { CustomerDocument, DocumentBody } from './invoices';

/** How an estimate stands with its customer. */
export type EstimateState = 'PENDING' | 'ACCEPT' | 'REQUEST_CHANGES' | 'REJECT';

/** What the business itself can mark it as; the others are the customer's. */
export type EstimateMark = Exclude<EstimateState, 'REQUEST_CHANGES'>;

/** What the customer has asked for. */
export interface EstimateComment {
  createDate: number;
  text: string;
}

/** A priced offer to a customer, as the server lists it. */
export interface Estimate extends CustomerDocument {
  estimateNumber: string;
  state?: EstimateState;
  totalEstimatePrice?: number;
  comments?: EstimateComment[];
}

export interface EstimateBody extends DocumentBody {
  /** Left empty, the server numbers the estimate, or leaves its number as it is. */
  estimateNumber: string;
  totalEstimatePrice: number;
  amountDue: number;
}

export const getEstimateStates = () =>
  apiRequest<{ items: EstimateState[] }>('getEstimateStates', { path: '/estimate/states' });

const estimateList =
  (name: string) =>
  /** `query` holds further pairs, each after an "&", already escaped. */
  (companyId: string, page = 0, query = '') =>
    apiRequest<{ data: Estimate[] }>(name, { path: path`/estimate/${companyId}?page=${page}&pageSize=10` + query });

export const getEstimateList = estimateList('getEstimateList');
export const filterSortEstimate = estimateList('filterSortEstimate');

/** The number that the next estimate would get. */
export const getEstimateNumber = (companyId: string) =>
  apiRequest<{ estimateNumber: string }>('getEstimateNumber', { path: path`/estimate/estimate-number/${companyId}` });

export const getEstimateDetails = (companyId: string, estimateId: string) =>
  apiRequest<{ info: Estimate }>('getEstimateDetails', { path: path`/estimate/${companyId}/detail/${estimateId}` });

export const createEstimate = (estimate: EstimateBody, companyId: string) =>
  apiRequest<{ _id: string }>('createEstimate', {
    method: 'POST',
    path: path`/estimate/${companyId}`,
    body: { ...estimate, companyId },
  });

export const updateEstimate = (companyId: string, _id: string, estimate: EstimateBody) =>
  apiRequest('updateEstimate', {
    method: 'PUT',
    path: path`/estimate/${companyId}/${_id}`,
    body: { ...estimate, _id, companyId },
  });

export const updateEstimateState = (companyId: string, estimateId: string, state: EstimateMark) =>
  apiRequest('updateEstimateState', {
    method: 'PUT',
    path: path`/estimate/update-state/${companyId}/${estimateId}`,
    body: { state },
  });

export const deleteEstimate = (companyId: string, estimateId: string) =>
  apiRequest('deleteEstimate', { method: 'DELETE', path: path`/estimate/delete/${companyId}/${estimateId}` });

/** `voucherInfo` is what the new invoice enters in the books. */
export const convertEstimateToInvoice = (companyId: string, estimateId: string, voucherInfo: object) =>
  apiRequest('convertEstimateToInvoice', {
    method: 'POST',
    path: path`/estimate/to-invoice/${companyId}/${estimateId}`,
    body: { voucherInfo },
  });

/** `link` is the path of the page that shows the estimate to its customer. */
export const generateEstimateWebLink = (companyId: string, estimateId: string) =>
  apiRequest<{ link: string }>('generateEstimateWebLink', {
    method: 'POST',
    path: '/est/generate-link',
    isChange: false,
    body: { companyId, estimateId },
  });

// No screen calls these.
export const duplicateEstimate = (companyId: string, estimateId: string) =>
  apiRequest('duplicateEstimate', { method: 'POST', path: path`/estimate/duplicate/${companyId}/${estimateId}` });
export const getEstimateDetailsByEstNumber = (companyId: string, estimateNumber: string) =>
  apiRequest('getEstimateDetailsByEstNumber', { path: path`/estimate/detail/${companyId}/${estimateNumber}` });
export const getEstimateAttachmentUrl = (companyId: string, estimateId: string) =>
  apiRequest('getEstimateAttachmentUrl', { path: path`/estimate/attachment-url/${companyId}/${estimateId}` });
const attachments = (companyId: string, estimateId: string) =>
  path`/upload/estimate-attachments/${companyId}/${estimateId}`;
export const uploadEstimateAttachment = (
  companyId: string,
  estimateId: string,
  uri: string,
  fileName: string,
  type: string,
) => uploadPicture('uploadEstimateAttachment', attachments(companyId, estimateId), uri, fileName, type);
export const deleteEstimateAttachment = (companyId: string, estimateId: string, url: string) =>
  deletePicture('deleteEstimateAttachment', attachments(companyId, estimateId), url);
