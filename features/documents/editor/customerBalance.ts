import { useQuery } from '@tanstack/react-query';
import { getCustomerTotalTransactions, type CustomerTransactionTotals } from '@/api/customers';
import { getInvoiceById, type Invoice } from '@/api/invoices';
import { readAtOpening } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { remainingOf } from '@/features/figures/amountDue';
import { numberOf, round } from '@/features/figures/documentFigures';

/** What a customer owes the business; below 0, what the business owes them. */
export function calculateCustomerNetBalance(totals: CustomerTransactionTotals | null | undefined): number {
  if (!totals) return 0;
  if (typeof totals.netBalance === 'number') return totals.netBalance;
  return (
    numberOf(totals.invoicesPriceOfCustomer) -
    numberOf(totals.invoicesAllCustomerPayments) -
    numberOf(totals.purchaseInvoicesPriceOfCustomer) +
    numberOf(totals.purchaseInvoicesAllCustomerPayments)
  );
}

/** How much of a customer's balance is what an invoice still asks for. */
const askedBy = (invoice: Invoice | undefined, customerId: string) =>
  invoice?.customerId === customerId ? Math.max(remainingOf(invoice), 0) : 0;

/**
 * The balance of the customer whom a document is for, without the stored invoice that is being changed. One that couldn't
 * be loaded is left out.
 */
export function useCustomerBalance(businessId: string, customerId: string, invoiceId = '') {
  const { data: balance, isFetching } = useQuery({
    queryKey: ['customerBalance', businessId, customerId, invoiceId],
    enabled: customerId !== '',
    queryFn: async () => {
      const [{ data: totals }, stored] = await Promise.all([
        expectSuccess(getCustomerTotalTransactions(businessId, customerId)),
        invoiceId ? expectSuccess(getInvoiceById(businessId, invoiceId)) : undefined,
      ]);
      return round(calculateCustomerNetBalance(totals) - askedBy(stored?.data, customerId));
    },
    ...readAtOpening,
    gcTime: 0,
  });
  return { balance, isLoading: isFetching };
}
