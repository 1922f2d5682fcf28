import type * as api from '@/api/customers';
import { defaultYearOf } from '@/local-backend/books/charts';
import { customerLedger, customers } from './customers';
import { invoicesWithFigures } from '@/local-backend/documents/invoices';
import { payments } from '@/local-backend/documents/payments';
import { rowOf, rowsOf, type Business } from '@/local-backend/server/businesses';
import type { Kept } from '@/local-backend/server/records';
import { allowed, get, type Answers } from '@/local-backend/server/router';

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** What a customer owes by the books. */
export function balanceOf(business: Kept<Business>, { accCode }: { accCode: number }): number {
  const { debit, credit } = customerLedger(business, defaultYearOf(business)._id, accCode);
  return (Math.round(debit * 100) - Math.round(credit * 100)) / 100;
}

/** What a customer bought and paid, and what they owe by the books. */
export const customerTotalRoutes = {
  getCustomerTotalTransactions: allowed(
    'GET_ALL_CUSTOMER',
    get('/reports/total-transactions/:companyId/:customerId', ({ business, params }) => {
      const customer = rowOf(business, customers, params.customerId);
      const sold = invoicesWithFigures(business).filter(
        ({ invoice }) => invoice.customerId === customer._id && !invoice.deleted,
      );
      const paid = rowsOf(business, payments).filter(({ customerId }) => customerId === customer._id);
      return {
        data: {
          invoicesPriceOfCustomer: sum(sold.map(({ totalInvoicePrice }) => totalInvoicePrice)),
          // What was paid beyond any invoice counts too.
          invoicesAllCustomerPayments: sum(paid.map(({ amount }) => amount)),
          netBalance: balanceOf(business, customer),
        },
      };
    }),
  ),
} satisfies Partial<Answers<typeof api>>;
