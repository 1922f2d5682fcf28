import { useQueryClient } from '@tanstack/react-query';
import type { Payment } from '@/api/payments';
import { forgetMoneyList } from '@/core/request/forgetMoneyList';
import { businessStore } from '@/core/stores/business';
import { useInvalidateAllocatedPaymentGroups } from '@/features/balances/shared/allocatedPaymentQueries';
import { useInvalidatePeopleBalances, type BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';
import { useInvalidateInvoices } from '@/features/documents/invoiceQueries';
import { useInvalidatePurchases } from '@/features/purchases/shared/purchaseQueries';

export const openInvoicesKey = 'openInvoices';

/** Whether a payment is a part of an amount for several documents: whoever deletes it deletes them all. */
export const isSpread = ({ allocationGroupLineCount = 1 }: Payment) => allocationGroupLineCount > 1;

/** For whoever makes or deletes a payment: what is shown of documents and people is out of date. */
export function usePaymentsChanged(kind: BalanceKind) {
  const queryClient = useQueryClient();
  const invalidateInvoices = useInvalidateInvoices();
  const invalidatePurchases = useInvalidatePurchases();
  const invalidatePeopleBalances = useInvalidatePeopleBalances();
  const invalidateGroups = useInvalidateAllocatedPaymentGroups();
  return () => {
    // A cheque may have come with it.
    businessStore.updateShouldFetchTodayInvoice(true);
    if (kind === 'payable') void invalidatePurchases();
    else {
      void invalidateInvoices();
      forgetMoneyList('income');
    }
    void invalidatePeopleBalances();
    void invalidateGroups();
    void queryClient.invalidateQueries({ queryKey: [openInvoicesKey] });
  };
}
