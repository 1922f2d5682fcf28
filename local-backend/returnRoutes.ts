import type * as api from '@/api/returns';
import { returnsOf } from './returns';
import { allowed, get, type Answers } from './server/router';

export const returnRoutes: Answers<typeof api, 'createInvoiceReturn'> = {
  getInvoiceReturnList: allowed(
    'GET_ALL_INVOICE',
    get('/return-from-sale-invoice/list/:companyId/:invoiceId', ({ business, params }) => ({
      items: returnsOf(business, params.invoiceId) as api.InvoiceReturn[],
    })),
  ),
};
