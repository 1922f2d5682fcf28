import { useQuery } from '@tanstack/react-query';
import { runInAction } from 'mobx';
import { paymentGatewayList, type PaymentGateway } from '@/api/payments';
import { recordsChanged } from '@/core/queryClient';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** A partner-bank deposit has four groups of digits, and these kinds. */
export const isPeloraPaymentMethod = (accountNumber: string | null | undefined): boolean =>
  /-45[56]-/.test(accountNumber ?? '');

export const gatewayIdOf = ({ id, _id }: Pick<PaymentGateway, 'id' | '_id'>): string => id ?? _id;

export const paymentGatewaysKey = (businessId: string) => ['paymentGateways', businessId] as const;

let asked = 0;
let shown = 0;

/** Puts the payment methods into the store, where all screens read them. A later answer is never overtaken by an earlier one. */
async function loadGateways(businessId: string) {
  const turn = ++asked;
  const reply = await paymentGatewayList(businessId);
  if (reply?.success && turn > shown && businessStore.selectedBusinessId === businessId) {
    shown = turn;
    runInAction(() => {
      businessStore.updatePaymentGateways((reply.data ?? []).map((gateway) => ({ ...gateway })));
      businessStore.updateHasFetchedPaymentGateways(true);
    });
  }
  return reply;
}

/** Marks the payment methods as out of date. Open screens load them again at once, others when they are opened. */
function forgetGateways(businessId: string) {
  if (businessStore.selectedBusinessId === businessId) businessStore.updateHasFetchedPaymentGateways(false);
}

/** Loads the payment methods again. On a failure the user is told, and they stay as they were. */
export async function fetchGateways(businessId: string): Promise<boolean> {
  const reply = await loadGateways(businessId);
  if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
  return Boolean(reply?.success);
}

/**
 * To be awaited after every change of a payment method, with the server's reply to it. Shows what is there now, here and in
 * home's checklist, and tells why nothing was changed; true after a success.
 */
export async function afterGatewayChange(businessId: string, reply: ApiEnvelope | undefined): Promise<boolean> {
  recordsChanged();
  if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
  // Without a success the list may be out of date too, so screens load it again.
  const isShown = reply?.success && (await fetchGateways(businessId));
  if (!isShown) forgetGateways(businessId);
  return Boolean(reply?.success);
}

interface GatewayOptions {
  isWanted?: boolean;
  /** Loads the payment methods again at each opening of the screen. */
  isRenewed?: boolean;
}

/** The ways in which customers can pay the selected business, which are loaded when they are missing. For observers. */
export function usePaymentGateways({ isWanted = true, isRenewed = false }: GatewayOptions = {}) {
  const { selectedBusinessId, hasFetchedPaymentGateways, paymentGateways } = businessStore;
  const { error, isFetching, refetch } = useQuery({
    queryKey: [...paymentGatewaysKey(selectedBusinessId), { isRenewed }],
    enabled: isWanted && Boolean(selectedBusinessId) && (isRenewed || !hasFetchedPaymentGateways),
    queryFn: async () => {
      const reply = await loadGateways(selectedBusinessId);
      if (reply?.success) return true;
      forgetGateways(selectedBusinessId);
      throw new Error(reply?.message || 'problem');
    },
    staleTime: isRenewed ? Infinity : 0,
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
  return {
    methods: paymentGateways as unknown as PaymentGateway[],
    hasFetched: hasFetchedPaymentGateways,
    isLoading: isFetching,
    // No failure if they have been loaded elsewhere since.
    failure: isFetching || hasFetchedPaymentGateways ? undefined : error?.message,
    reload: refetch,
  };
}
