import { apiRequest, path } from '@/app/request/apiRequest';
import type { CustomerInfo, InvoiceItem } from './invoices';

/** A priced offer to a customer, as the server lists it. Dates are epoch milliseconds. */
export interface Estimate {
  _id: string;
  estimateNumber: string;
  customerId?: string;
  customerInfo?: CustomerInfo;
  items?: InvoiceItem[];
  createDate?: number;
  dueDate?: number;
  /** "ACCEPT", "PENDING", "REQUEST_CHANGES" or "REJECT". */
  state?: string;
  totalEstimatePrice?: number;
}

/** `query` holds further pairs, each beginning with "&". */
export const getEstimateList = (companyId: string, page = 0, query = '') =>
  apiRequest<{ data: Estimate[] }>('getEstimateList', {
    path: path`/estimate/${companyId}?page=${page}&pageSize=10` + query,
  });
