/*
 * Reads the VAT accounts of the selected business and saves new or changed ones. Both sides share
 * the query keys below, through which a save reaches the lists that are shown. Before a new
 * account is sent, the list is loaded, so that the new entry can be told from older ones.
 */
import { useQuery } from '@tanstack/react-query';
import { createVatAccount, getVatList, updateVatAccount, type VatAccount, type VatAccountBody } from '@/api/registers';
import { expectSuccess } from '@/core/request/apiRequest';
import { isWritten, sendOrLook, useSendOnce } from '@/core/request/sendOrLook';
import { useListChange } from '@/core/request/useListChange';
import { businessStore } from '@/core/stores/business';

/**
 * One array for all renders without data, so that hooks that depend on `vatList` don't see a
 * change each time.
 */
const none: VatAccount[] = [];

export const vatAccountKeys = {
  lists: () => ['vatAccounts', 'list'] as const,
  list: (companyId: string) => ['vatAccounts', 'list', companyId] as const,
};

/** The VAT accounts of the selected business. Call it inside an observer. */
export function useVatAccounts() {
  const companyId = businessStore.selectedBusinessId;
  const { data, isLoading, error, refetch } = useQuery({
    queryKey: vatAccountKeys.list(companyId),
    enabled: Boolean(companyId),
    queryFn: async () => (await expectSuccess(getVatList(companyId))).itemInfo ?? [],
    refetchOnWindowFocus: false,
  });
  // A failed reload with older data still at hand doesn't count as a failure: the old list stays.
  return { vatList: data ?? none, isLoading, hasFailed: error !== null && data === undefined, refetch };
}

/** Adds a VAT account, or writes one that is there (`_id`). Whatever shows them loads them anew. */
export function useSaveVatAccount() {
  const sendOnce = useSendOnce();
  return useListChange(
    vatAccountKeys.lists(),
    async (vatAccount: VatAccount | VatAccountBody) => {
      const { companyId, vatName, vatRate } = vatAccount;
      const load = () => getVatList(companyId);
      if ('_id' in vatAccount) {
        return sendOrLook(
          () => updateVatAccount(companyId, vatAccount._id, vatAccount),
          load,
          ({ itemInfo }) => itemInfo?.some((one) => isWritten(vatAccount, one)),
        );
      }
      const known = await load();
      if (!known?.success) return known;
      // With 3 accounts before, just those from index 3 on are compared, so an older account with
      // the same name and rate isn't taken for the new one. This relies on new accounts coming
      // last in the list.
      const before = known.itemInfo?.length;
      return sendOnce(
        () => createVatAccount(vatAccount),
        load,
        ({ itemInfo = [] }) => itemInfo.slice(before).some((one) => isWritten({ vatName, vatRate }, one)),
      );
    },
    'problem',
  );
}
