import { apiRequest, path } from '@/core/request/apiRequest';
import type { CustomerDocument } from './invoices';

/** A priced offer to a customer, as the server lists it. */
export interface Estimate extends CustomerDocument {
  estimateNumber: string;
  /** "ACCEPT", "PENDING", "REQUEST_CHANGES" or "REJECT". */
  state?: string;
  totalEstimatePrice?: number;
}

/** `query` holds further pairs, each beginning with "&". */
export const getEstimateList = (companyId: string, page = 0, query = '') =>
  apiRequest<{ data: Estimate[] }>('getEstimateList', {
    path: path`/estimate/${companyId}?page=${page}&pageSize=10` + query,
  });

/** `link` is the path of the page that shows the estimate to its customer. */
export const generateEstimateWebLink = (companyId: string, estimateId: string) =>
  apiRequest<{ link: string }>('generateEstimateWebLink', {
    method: 'POST',
    path: '/est/generate-link',
    body: { companyId, estimateId },
  });
