import { useQuery } from '@tanstack/react-query';
import { checkTolvar } from '@/api/bankServices';
import { bankMoment } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import { bankQuery } from '@/features/banking/shared/connection/bankQuery';
import { selectedBankProperties } from '@/session/BankContext';

async function getTolvarStatus() {
  const isSame = bankMoment();
  const reply = await checkTolvar(selectedBankProperties.id);
  const status = reply?.success ? reply.data?.result : undefined;
  if (status && isSame()) {
    businessStore.updateHasFetchedTolvarDataBefore(true);
    businessStore.updateIsTolvarEnabled(Boolean(status.subscriptionActivated));
  }
  return reply;
}

/** Whether the bank's notices by SMS can be turned on. It is asked until the bank has answered once. For observers. */
export function useCanEnableNotices(): boolean {
  const { hasFetchedTolvarDataBefore, isTolvarEnabled } = businessStore;
  const { isFetching } = useQuery({
    ...bankQuery(['notices'], getTolvarStatus),
    enabled: !hasFetchedTolvarDataBefore,
    staleTime: 0,
  });
  return !isTolvarEnabled && !isFetching;
}
