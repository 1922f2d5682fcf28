import { useQuery } from '@tanstack/react-query';
import { getCustomerTotalTransactions, type CustomerTransactionTotals } from '@/api/customers';
import { expectSuccess } from '@/core/request/apiRequest';
import { numberOf } from '@/features/figures/documentFigures';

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

/** The balance of the customer whom a document is for. One that couldn't be loaded is left out. */
export function useCustomerBalance(businessId: string, customerId: string) {
  const { data, isFetching } = useQuery({
    queryKey: ['customerTotals', businessId, customerId],
    enabled: customerId !== '',
    queryFn: async () => (await expectSuccess(getCustomerTotalTransactions(businessId, customerId))).data ?? {},
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });
  return { balance: data && calculateCustomerNetBalance(data), isLoading: isFetching };
}
