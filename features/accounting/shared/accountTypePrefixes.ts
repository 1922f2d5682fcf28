import { useQuery } from '@tanstack/react-query';
import { getAccountTypePrefixes } from '@/api/chartOfAccounts';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import type { AccountType } from '@/core/stores/types';

/**
 * The path of the account below which a type's records stand, such as "1/1000/1100/1102"; empty when it isn't known. The
 * record's own path is this with "/" and its code behind. Read it when it is needed: the list may have come since.
 */
export const accountTypePath = (type: AccountType): string =>
  businessStore.accountTypePrefixes.find(({ name }) => name === type)?.value ?? '';

/**
 * Asks for the types and their paths, unless they are there already: they are the same for all businesses. Who opens the
 * next screen after a failure asks again. Call it inside an observer.
 */
export function useAccountTypePrefixes() {
  const { accountTypePrefixes } = businessStore;
  const { isLoading, error, refetch } = useQuery({
    queryKey: ['accountTypePrefixes'],
    enabled: accountTypePrefixes.length === 0,
    queryFn: async () => {
      const { itemInfo = [] } = await expectSuccess(getAccountTypePrefixes());
      businessStore.updateAccountTypePrefixes(itemInfo);
      return true;
    },
    staleTime: 0,
    refetchOnWindowFocus: false,
  });
  return { accountTypePrefixes, isLoading, error, refetch };
}
