/*
 * Asks once after mounting for the addresses of the selected bank, keeps them in state and passes
 * the same list to the caller's callback. Leaving the page first drops the reply, so neither
 * happens.
 */
import { useEffect, useState } from 'react';
import { getUserAddresses } from '@/api/bankCustomer';
import { businessStore } from '@/core/stores/business';
import { useLatestCallback } from '@/core/useLatestCallback';

/** Where the bank has sent something before. It only saves typing: a failure means no addresses. */
export function usePreviousAddresses(onLoaded?: (addresses: string[]) => void) {
  // Undefined means no reply yet. An unsuccessful reply stores an empty list, which ends isLoading
  // as well.
  const [addresses, setAddresses] = useState<string[]>();
  const tell = useLatestCallback((found: string[]) => onLoaded?.(found));
  useEffect(() => {
    let isShown = true;
    void getUserAddresses(businessStore.selectedBankDetailsObj.bankId).then((reply) => {
      if (!isShown) return;
      const found = (reply?.success && reply.data?.result?.addressList) || [];
      const texts = found.map(({ address }) => address);
      setAddresses(texts);
      tell(texts);
    });
    return () => {
      isShown = false;
    };
  }, [tell]);
  return { addresses: addresses ?? [], isLoading: !addresses };
}
