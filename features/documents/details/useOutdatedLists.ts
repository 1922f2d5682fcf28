import { useEffect } from 'react';
import type { InfiniteData } from '@tanstack/react-query';
import { appQueryClient } from '@/core/queryClient';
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
 * Lists are cached for some minutes. If one shows an older state of this document than its page, or a deleted one, a colleague
 * has changed it: the user would come back to other figures.
 */
export function useOutdatedLists(
  kind: 'invoices' | 'purchases' | 'estimates',
  id: string | undefined,
  newest: Listed | undefined,
  failure: string | undefined,
): void {
  const now = failure === 'SERVER_RECORD_GONE' ? failure : describe(newest);
  useEffect(() => {
    const lists = { queryKey: [kind, 'list'] };
    const isOutdated = appQueryClient
      .getQueriesData<Rows>(lists)
      .some(([, held]) => held?.pages.some(({ rows }) => rows.some((row) => row._id === id && describe(row) !== now)));
    if (now && isOutdated) void appQueryClient.invalidateQueries(lists);
  }, [kind, id, now]);
}
