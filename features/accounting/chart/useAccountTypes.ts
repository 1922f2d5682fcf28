import { useEffect, useState } from 'react';
import { getAccountTypes } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';

/** The types an account can have, asked for once in a run. Call it inside an observer. */
export function useAccountTypes() {
  const [isLoading, setIsLoading] = useState(() => businessStore.accountTypes.length === 0);
  useEffect(() => {
    if (businessStore.accountTypes.length > 0) return;
    void getAccountTypes().then((reply) => {
      if (reply?.success && reply.itemInfo) businessStore.updateAccountTypes(reply.itemInfo);
      setIsLoading(false);
    });
  }, []);
  return { accountTypes: businessStore.accountTypes, isLoading };
}
