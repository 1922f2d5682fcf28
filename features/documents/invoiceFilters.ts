/** What lists of invoices and purchases start from. Only what differs from it is sent and counted. */
export const DEFAULT_INVOICE_FILTERS = {
  sortBy: 'createDate',
  order: 'desc',
  createDateFrom: null as number | null,
  createDateTo: null as number | null,
  invoiceNumber: '',
  /** A state of the server, or several with commas between. */
  state: '',
  sentDateFrom: null as number | null,
  sentDateTo: null as number | null,
  dueDateFrom: null as number | null,
  dueDateTo: null as number | null,
  search: '',
  hasReturns: '' as '' | boolean,
  deliveryStatus: '' as '' | 'NOT_DELIVERED' | 'PARTIALLY_DELIVERED' | 'FULLY_DELIVERED',
  creatorUserId: '',
  /** Of purchases. */
  reviewRequired: '' as '' | 'true' | 'false',
};

export type InvoiceFilters = typeof DEFAULT_INVOICE_FILTERS;
