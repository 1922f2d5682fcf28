import { checkTolvar, enableTolvar } from '@/api/bankServices';
import { businessStore } from '@/core/stores/business';
import { logEvent } from '@/core/telemetry';
import { useOrderOnce } from '@/features/banking/shared/orders/useOrderOnce';
import { selectedBankProperties } from '@/session/BankContext';

const { id } = selectedBankProperties;

/** Has an SMS sent at each transaction. The deposit pays for it, once: the bank tells whether they are on already. */
export function useEnableNotices() {
  const orderOnce = useOrderOnce('notices');
  return async (depositNumber: string) => {
    const reply = await orderOnce(
      () => enableTolvar(id, depositNumber),
      () => checkTolvar(id),
      ({ data }) => data?.result?.subscriptionActivated,
    );
    if (reply?.success) logEvent('sms_receive_enabled');
    // The bank tab then checks again whether to offer the service.
    if (!reply || reply.success) businessStore.updateHasFetchedTolvarDataBefore(false);
    return reply;
  };
}
