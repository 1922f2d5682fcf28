import { useEffect, useState } from 'react';
import { getAccountTypes } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';

/** The types an account can have, asked for until they are there once. Call it inside an observer. */
export function useAccountTypes() {
  const { accountTypes } = businessStore;
  const [isLoading, setIsLoading] = useState(accountTypes.length === 0);
  useEffect(() => {
    if (!isLoading) return;
    void getAccountTypes().then((reply) => {
      if (reply?.success && reply.itemInfo) businessStore.updateAccountTypes(reply.itemInfo);
      setIsLoading(false);
    });
  }, [isLoading]);
  return { accountTypes, isLoading, reload: () => setIsLoading(true) };
}
