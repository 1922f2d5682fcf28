import { apiRequest, path } from '@/core/request/apiRequest';

/** A cheque that the business received or issued. Dates are epoch milliseconds. */
export interface Check {
  _id: string;
  type: 'RECEIVED' | 'ISSUED';
  /** A status code, which is its own text key. */
  status?: string;
  customerId?: string;
  customerDisplayName?: string;
  /** The cheque's sub-ledger in the chart of accounts. */
  accCode?: number;
  number: string;
  amount: number;
  issuerBank?: string;
  issuerBranch?: string;
  receivedDate?: number;
  dueDate: number;
  sendToBankDate?: number | null;
  description?: string;
  /** The business's own account that a cheque is drawn on. */
  bankAccountId?: string;
  /** How many vouchers use the cheque: one that has been used can't pay again. */
  relatedVoucherCount?: number;
  attachments?: string[];
}

export type CheckStatus =
  | 'RECEIVED'
  | 'ISSUED'
  | 'DELIVERED'
  | 'SENT_TO_BANK'
  | 'CLEARED'
  | 'BOUNCED'
  | 'CANCELLED'
  | 'TRANSFERRED';

/** What a list of cheques is narrowed down by. What is empty isn't sent. */
export interface CheckListOptions {
  pageSize?: number;
  customerId?: string;
  bankAccountId?: string;
  status?: string;
  checkNumber?: string;
  search?: string;
  issuerText?: string;
  dueDateFrom?: number | null;
  dueDateTo?: number | null;
  receivedDateFrom?: number | null;
  receivedDateTo?: number | null;
}

export const getCheckList = (
  companyId: string,
  page = 0,
  type: Check['type'] = 'RECEIVED',
  { pageSize = 10, ...filters }: CheckListOptions = {},
) => {
  const wanted = Object.entries(filters).filter(([, value]) => value !== undefined && value !== null && value !== '');
  const query = new URLSearchParams([
    ['page', String(page)],
    ['pageSize', String(pageSize)],
    ['type', type],
    ...wanted.map(([name, value]) => [name, String(value)]),
  ]);
  return apiRequest<{ itemInfo: { items: Check[]; totalPages: number } }>('getCheckList', {
    path: path`/accounting/list-check/${companyId}?` + query.toString(),
  });
};

/** A new cheque. `attachments` are media ids. */
export type CheckBody = Omit<
  Check,
  '_id' | 'accCode' | 'customerDisplayName' | 'relatedVoucherCount' | 'customerId'
> & { companyId: string; customerId: string };

export const createCheck = (check: CheckBody) =>
  apiRequest<{ itemInfo: Pick<Check, '_id' | 'accCode' | 'number' | 'customerDisplayName'> }>('createCheck', {
    method: 'POST',
    path: '/accounting/create-check',
    body: check,
  });
