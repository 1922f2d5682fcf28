import { useEffect } from 'react';
import { useQueryClient, type InfiniteData } from '@tanstack/react-query';
import type { Page } from '@/ui/lists/usePagedList';

/** What the lists say of a document and others change: payments, returns, a new version, the archive. */
const listed = ['state', 'amountDue', 'totalInvoicePrice', 'totalEstimatePrice', 'deleted', 'isArchived'] as const;

type Listed = { readonly [Field in (typeof listed)[number]]?: unknown };
type Rows = InfiniteData<Page<Listed & { _id?: string }>>;

const describe = (document: Listed | undefined) =>
  document?.state === undefined ? undefined : JSON.stringify(listed.map((field) => document[field] ?? null));

/**
 * Lists stay as they are for some minutes. When one shows another version of a document than its page has just loaded, or
 * one that is gone, the lists are read again, so that nobody comes back to other figures than the page has shown.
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
    // After a payment on this page they are on their way already.
    void Promise.allSettled(lists.map(async ({ promise }) => promise)).then(() => {
      if (isOutdated()) void queryClient.invalidateQueries({ queryKey: [kind, 'list'] });
    });
  }, [queryClient, kind, id, now]);
}
