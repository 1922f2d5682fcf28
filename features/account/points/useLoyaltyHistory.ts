import { getLoyaltyPointHistory, type LoyaltyHistoryEntry } from '@/api/account';
import { userAccountStore } from '@/core/stores/userAccount';
import { usePagedList } from '@/ui/lists/usePagedList';

/** The movements of the user's loyalty points, read anew from the first page whenever the screen opens. */
export function useLoyaltyHistory() {
  return usePagedList<LoyaltyHistoryEntry>({
    queryKey: ['loyalty-history', 'list', userAccountStore.id],
    loadPage: async (page) => {
      const reply = await getLoyaltyPointHistory(page);
      return reply && { ...reply, ...reply.data, data: undefined };
    },
    retries: 0,
    gcTime: 0,
  });
}
