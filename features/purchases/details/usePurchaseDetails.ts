import { useQuery } from '@tanstack/react-query';
import { getPurchasePaymentByInvoiceId, type Payment } from '@/api/payments';
import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useOutdatedLists } from '@/features/documents/details/useOutdatedLists';
import { getPurchase, purchaseKeys } from '@/features/purchases/shared/purchaseQueries';

interface LoadedPurchase {
  purchase: PurchaseInvoice;
  /** Missing when they could not be loaded. */
  paymentRecords?: Payment[];
}

async function loadPurchase(companyId: string, opened: PurchaseInvoice): Promise<LoadedPurchase> {
  const { purchase } = await expectSuccess(getPurchase(companyId, opened));
  if (!purchase) throw new Error('SERVER_RECORD_GONE');
  if (!(Number(purchase.payments) > 0)) return { purchase, paymentRecords: [] };
  const reply = await getPurchasePaymentByInvoiceId(companyId, purchase._id);
  return { purchase, paymentRecords: reply?.success ? reply.items : undefined };
}

/**
 * A purchase as the list has it, and then as the server does: somebody else may have changed or paid it. It is loaded
 * anew each time its page comes into view.
 */
export function usePurchaseDetails(opened: PurchaseInvoice) {
  const companyId = businessStore.selectedBusinessId;
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: purchaseKeys.details(companyId, opened._id),
    queryFn: () => loadPurchase(companyId, opened),
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });
  useOutdatedLists('purchases', opened._id, data?.purchase, error?.message);
  return {
    purchase: data?.purchase ?? opened,
    paymentRecords: data?.paymentRecords,
    isLoading: isFetching,
    failure: error?.message,
    /** Loads all of it again. */
    reload: refetch,
  };
}
