import type * as api from '@/api/customers';
import { defaultYearOf } from '@/local-backend/books/charts';
import { round, sumOf } from '@/features/figures/documentFigures';
import { customerLedger, customers } from './customers';
import { totalOf, type KeptDocument } from '@/local-backend/documents/documents';
import { invoices } from '@/local-backend/documents/invoices';
import { amountOf, isInBooks, payments, purchasePayments } from '@/local-backend/documents/payments';
import { purchases } from '@/local-backend/documents/purchases';
import { rowOf, type Business } from '@/local-backend/server/businesses';
import type { Kept } from '@/local-backend/server/records';
import { allowed, get, type Answers } from '@/local-backend/server/router';

/** What a customer owes by the books. */
export function balanceOf(business: Kept<Business>, { accCode }: { accCode: number }): number {
  const { debit, credit } = customerLedger(business, defaultYearOf(business)._id, accCode);
  return (Math.round(debit * 100) - Math.round(credit * 100)) / 100;
}

/** What was sold to a person and bought from them, what was paid for both, and what they owe by the books. */
export const customerTotalRoutes = {
  getCustomerTotalTransactions: allowed(
    'GET_ALL_CUSTOMER',
    get('/reports/total-transactions/:companyId/:customerId', ({ business, params }) => {
      const customer = rowOf(business, customers, params.customerId);
      const { _id } = customer;
      const totalsOf = (documents: readonly Kept<KeptDocument & { deleted?: boolean }>[]) =>
        round(sumOf(documents.filter(({ deleted }) => !deleted).map(totalOf)));
      return {
        data: {
          invoicesPriceOfCustomer: totalsOf(invoices.by('customerId', _id)),
          // Includes payments without an invoice.
          invoicesAllCustomerPayments: amountOf(payments.by('customerId', _id).filter(isInBooks)),
          purchaseInvoicesPriceOfCustomer: totalsOf(purchases.by('customerId', _id)),
          purchaseInvoicesAllCustomerPayments: amountOf(purchasePayments.by('customerId', _id).filter(isInBooks)),
          netBalance: balanceOf(business, customer),
        },
      };
    }),
  ),
} satisfies Partial<Answers<typeof api>>;
