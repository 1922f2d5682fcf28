import { useDeferredValue, useMemo } from 'react';
import type { Customer } from '@/api/customers';
import type { PersonBalance } from '@/api/payments';
import { businessStore } from '@/core/stores/business';
import { usePeopleBalances, type BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';
import { useClients } from '@/features/customers/shared/clientQueries';
import type { ListSearch } from '@/ui/lists/useListSearch';
import { searchFor } from '@/ui/text/matchesSearch';

const withoutBalance = ({ _id, accCode, customerDisplayName, type, mobile, phone }: Customer): PersonBalance => ({
  ...{ _id: String(accCode), customerId: _id, customerDisplayName, type, mobile, phone },
  currentBalance: 0,
});

/**
 * Whose money it can be: who owes the business, or whom it owes. A search finds everybody, as somebody may also pay in
 * advance, and names those with a balance first. Call it inside an observer.
 */
export function useCounterparties(kind: BalanceKind, fyId: string | undefined, search: ListSearch) {
  const { term, hasTerm, isTyping } = search;
  // The server can't search these people, and small debts are hundreds of pages down.
  const owing = usePeopleBalances(kind, fyId, hasTerm);
  const named = useClients(fyId && term ? businessStore.selectedBusinessId : '', { fullName: term });
  // What is typed shows at once, and the people as soon as there is time.
  const shownText = useDeferredValue(search.text.trim());
  const found = useMemo(() => {
    const balances = new Map(owing.rows.map((person) => [person._id, person]));
    const isFound = searchFor(shownText);
    const others = isTyping ? [] : named.rows.map(withoutBalance);
    return [
      ...new Set([
        ...owing.rows.filter(({ customerDisplayName, mobile, phone }) => isFound(customerDisplayName, mobile, phone)),
        ...others.map((person) => balances.get(person._id) ?? person),
      ]),
    ];
  }, [owing.rows, named.rows, isTyping, shownText]);
  if (!hasTerm) return owing.listProps;

  const lists = [owing.listProps, named.listProps];
  const failed = lists.find(({ hasFailed }) => hasFailed);
  const isLoading = isTyping || lists.some((list) => list.isLoading);
  // Without the balances everybody would seem to owe nothing.
  const isKnown = owing.rows.length > 0 || !(owing.listProps.isLoading || owing.listProps.hasFailed);
  const data = isKnown ? found : [];
  return {
    ...named.listProps,
    data,
    isLoading,
    isLoadingMore: data.length > 0 && (isLoading || named.listProps.isLoadingMore),
    hasFailed: failed !== undefined,
    failure: failed?.failure,
    onRetry: () => {
      for (const { hasFailed, onRetry } of lists) if (hasFailed) onRetry();
    },
    keyExtractor: owing.listProps.keyExtractor,
    // Its rows stand at other places here.
    onViewableItemsChanged: undefined,
  };
}
