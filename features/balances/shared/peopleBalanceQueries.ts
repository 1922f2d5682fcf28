import { getCreditorsPaginated, getDebitorsPaginated, type PersonBalance } from '@/api/payments';
import { listKinds } from '@/core/request/staleLists';
import { businessStore } from '@/core/stores/business';
import { usePagedList } from '@/ui/lists/usePagedList';

/** Who owes the business, or whom it owes. */
export type BalanceKind = 'receivable' | 'payable';

/**
 * The people with a balance in a financial year, page by page. Whatever is entered in the books changes them, so they are
 * read again each time they are shown. Call it inside an observer.
 */
export function usePeopleBalances(kind: BalanceKind, fyId = '') {
  const { selectedBusinessId: companyId } = businessStore;
  const loadPeople = kind === 'payable' ? getCreditorsPaginated : getDebitorsPaginated;
  return usePagedList<PersonBalance>({
    queryKey: [listKinds.peopleBalances, 'list', fyId && companyId, { kind, fyId }],
    loadPage: async (page) => {
      const reply = await loadPeople(companyId, fyId, page);
      return reply && { ...reply, ...reply.itemInfo };
    },
    staleTime: 0,
  });
}
