import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { getCompanyBills } from '@/api/bills';
import { bankMoment } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import { useIsHere } from '@/ui/waiting/useIsHere';

/**
 * The saved bills of the business, for an observer. They are loaded while the screen is shown and something has changed
 * them since: whoever does clears `hasFetchedBillsBefore`. Until then there are none, as the old ones may be gone.
 */
export function useSavedBills() {
  const [state, setState] = useState<{ isLoading: boolean; failure?: string }>({ isLoading: false });
  const { bills, hasFetchedBillsBefore: isLoaded } = businessStore;
  const isHere = useIsHere();
  const load = useCallback(async () => {
    const isSame = bankMoment();
    setState({ isLoading: true });
    const reply = await getCompanyBills(businessStore.selectedBankDetailsObj.bankId);
    const loaded = reply?.success ? reply.data : undefined;
    setState({ isLoading: false, ...(!loaded && { failure: reply?.message || 'problem' }) });
    // If the user has left, the list is loaded again when they come back: they may save another bill meanwhile.
    if (!loaded || !isSame() || !isHere()) return;
    businessStore.updateBills(loaded);
    businessStore.updateHasFetchedBillsBefore(true);
  }, [isHere]);
  useFocusEffect(
    useCallback(() => {
      if (!isLoaded) void load();
    }, [isLoaded, load]),
  );
  const { failure } = state;
  const hasFailed = failure !== undefined;
  const isLoading = state.isLoading || (!isLoaded && !hasFailed);
  return { bills: isLoading ? [] : bills, isLoading, hasFailed, failure, load };
}
