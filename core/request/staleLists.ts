import { useQueryClient } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { forgetMoneyList } from './forgetMoneyList';

/**
 * What the query keys of these lists begin with. Areas make their keys from it, and whoever changes what the lists of other
 * areas show marks them stale from here, below them all.
 */
export const listKinds = {
  invoices: 'invoices',
  purchases: 'purchases',
  openInvoices: 'openInvoices',
  peopleBalances: 'peopleBalances',
} as const;

export const ALLOCATED_RECEIPT_GROUPS_KEY = 'allocated-receipt-groups';
export const ALLOCATED_PURCHASE_PAYMENT_GROUPS_KEY = 'allocated-purchase-payment-groups';

function useInvalidate(...kinds: string[]) {
  const queryClient = useQueryClient();
  return () => Promise.all(kinds.map((kind) => queryClient.invalidateQueries({ queryKey: [kind] })));
}

/**
 * For whoever changes what lists and pages show of invoices: payments, deliveries, returns, estimates that become
 * invoices. An invoice's page may be open already when the answer comes.
 */
export const useInvalidateInvoices = () => useInvalidate(listKinds.invoices);

/** All lists that show purchases, that of expenses too. */
export function useInvalidatePurchases() {
  const invalidatePurchases = useInvalidate(listKinds.purchases);
  return () => {
    forgetMoneyList('expense');
    return invalidatePurchases();
  };
}

/** For whoever makes or deletes a payment that was spread over several documents. */
const useInvalidateAllocatedPaymentGroups = () =>
  useInvalidate(ALLOCATED_RECEIPT_GROUPS_KEY, ALLOCATED_PURCHASE_PAYMENT_GROUPS_KEY);

/**
 * For whoever makes or deletes a payment: what is shown of documents and people is out of date. Money that goes to a customer
 * may give an advance back, so invoices change with it too.
 */
export function usePaymentsChanged() {
  const invalidateInvoices = useInvalidateInvoices();
  const invalidatePurchases = useInvalidatePurchases();
  const invalidateGroups = useInvalidateAllocatedPaymentGroups();
  const invalidatePeople = useInvalidate(listKinds.peopleBalances, listKinds.openInvoices);
  return () => {
    // The payment may have been a cheque, which shows among today's dues.
    businessStore.updateShouldFetchTodayInvoice(true);
    void invalidatePurchases();
    void invalidateInvoices();
    forgetMoneyList('income');
    void invalidateGroups();
    void invalidatePeople();
  };
}
