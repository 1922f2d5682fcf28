import { apiRequest, path } from '@/core/request/apiRequest';
import type { InvoiceItem } from './invoices';

/** What the customer of an invoice has given back at one time. */
export interface InvoiceReturn {
  _id: string;
  invoiceId: string;
  invoiceNumber?: string;
  /** The invoice's lines of which something came back. `indexId` is a line's place there. */
  items: (InvoiceItem & { returnedQuantity: number; indexId?: number })[];
  /** What the customer was credited for it. */
  totalPrice?: number;
  /** The date of the return. */
  sentDate?: number;
  description?: string;
  /** "RETURN_FROM_SALE" or "RETURN_FROM_PURCHASE". */
  type?: string;
  voucherId?: string;
  createDate?: number;
}

export const getInvoiceReturnList = (companyId: string, invoiceId: string) =>
  apiRequest<{ items: InvoiceReturn[] }>('getInvoiceReturnList', {
    path: path`/return-from-sale-invoice/list/${companyId}/${invoiceId}`,
  });

/** A return as it is sent, with what it enters in the books. */
export type InvoiceReturnBody = Required<
  Pick<InvoiceReturn, 'invoiceId' | 'items' | 'sentDate' | 'description' | 'type'>
> & { invoiceNumber?: string; voucherInfo: object };

export const createInvoiceReturn = (companyId: string, invoiceReturn: InvoiceReturnBody) =>
  apiRequest('createInvoiceReturn', {
    method: 'POST',
    path: path`/return-from-sale-invoice/create/${companyId}`,
    body: invoiceReturn,
  });
