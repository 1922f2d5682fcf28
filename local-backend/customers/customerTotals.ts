import type * as api from '@/api/customers';
import { defaultYearOf } from '@/local-backend/books/charts';
import { round, sumOf } from '@/features/figures/documentFigures';
import { customerLedger, customers, isOf } from './customers';
import { invoicesWithFigures } from '@/local-backend/documents/invoices';
import { payments, purchasePayments } from '@/local-backend/documents/payments';
import { purchasesWithFigures } from '@/local-backend/documents/purchases';
import { rowOf, rowsOf, type Business } from '@/local-backend/server/businesses';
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
      const sumOfTheirs = <Row extends { customerId?: string }>(rows: readonly Row[], amountOf: (row: Row) => number) =>
        round(sumOf(rows.filter(isOf(customer)).map(amountOf)));
      const totalOf = ({ totalInvoicePrice }: { totalInvoicePrice: number }) => totalInvoicePrice;
      const amountOf = ({ amount }: { amount: number }) => amount;
      const sold = invoicesWithFigures(business).filter(({ invoice }) => !invoice.deleted);
      return {
        data: {
          invoicesPriceOfCustomer: sumOfTheirs(sold, totalOf),
          // Includes payments without an invoice.
          invoicesAllCustomerPayments: sumOfTheirs(rowsOf(business, payments), amountOf),
          purchaseInvoicesPriceOfCustomer: sumOfTheirs(purchasesWithFigures(business), totalOf),
          purchaseInvoicesAllCustomerPayments: sumOfTheirs(rowsOf(business, purchasePayments), amountOf),
          netBalance: balanceOf(business, customer),
        },
      };
    }),
  ),
} satisfies Partial<Answers<typeof api>>;
