import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { getCompanyBills } from '@/api/bills';
import { bankMoment } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import { useIsHere } from '@/ui/waiting/useIsHere';

/**
 * The saved bills of the business, for an observer. They are loaded when the screen is shown and something has changed
 * them since: whoever does clears `hasFetchedBillsBefore`.
 */
export function useSavedBills() {
  const [state, setState] = useState<{ isLoading: boolean; failure?: string }>({ isLoading: false });
  const isHere = useIsHere();
  const load = useCallback(async () => {
    const isSame = bankMoment();
    setState({ isLoading: true });
    const reply = await getCompanyBills(businessStore.selectedBankDetailsObj.bankId);
    const bills = reply?.success ? reply.data : undefined;
    setState({ isLoading: false, ...(!bills && { failure: reply?.message || 'problem' }) });
    // Bills may be saved on the screens that are opened from here: the list is loaded again on the way back.
    if (!bills || !isSame() || !isHere()) return;
    businessStore.updateBills(bills);
    businessStore.updateHasFetchedBillsBefore(true);
  }, [isHere]);
  useFocusEffect(
    useCallback(() => {
      if (!businessStore.hasFetchedBillsBefore) void load();
    }, [load]),
  );
  return { bills: businessStore.bills, hasFailed: state.failure !== undefined, ...state, load };
}
