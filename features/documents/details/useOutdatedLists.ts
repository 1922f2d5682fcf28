import { useEffect } from 'react';
import { useQueryClient, type InfiniteData } from '@tanstack/react-query';
import type { Page } from '@/ui/lists/usePagedList';

/** The fields shown in lists that others may change: by payments, returns, edits or archiving. */
const listed = [
  'state',
  'amountDue',
  'credit',
  'totalInvoicePrice',
  'totalEstimatePrice',
  'deleted',
  'isArchived',
] as const;

type Listed = { readonly [Field in (typeof listed)[number]]?: unknown };
type Rows = InfiniteData<Page<Listed & { _id?: string }>>;

const describe = (document: Listed | undefined) =>
  document?.state === undefined ? undefined : JSON.stringify(listed.map((field) => document[field] ?? null));

/**
 * Lists are cached for some minutes. If one shows an older state of this document than its page, or a deleted one, all
 * are loaded again, so that the user doesn't come back to other figures.
 */
export function useOutdatedLists(
  kind: 'invoices' | 'purchases' | 'estimates',
  id: string | undefined,
  newest: Listed | undefined,
  failure: string | undefined,
): void {
  const queryClient = useQueryClient();
  const now = failure === 'SERVER_RECORD_GONE' ? failure : describe(newest);
  useEffect(() => {
    if (!now) return;
    const lists = queryClient.getQueryCache().findAll({ queryKey: [kind, 'list'] });
    const isOutdated = () =>
      lists
        .flatMap(({ state }) => (state.data as Rows | undefined)?.pages ?? [])
        .some(({ rows }) => rows.some((row) => row._id === id && describe(row) !== now));
    // After a payment on this page, lists are already being loaded.
    void Promise.allSettled(lists.map(async ({ promise }) => promise)).then(() => {
      if (isOutdated()) void queryClient.invalidateQueries({ queryKey: [kind, 'list'] });
    });
  }, [queryClient, kind, id, now]);
}
