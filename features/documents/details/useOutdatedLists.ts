import { useEffect } from 'react';
import { useQueryClient } from '@tanstack/react-query';

/** What the lists say of a document and others change: payments, returns, a new version, the archive. */
const listed = ['state', 'amountDue', 'totalInvoicePrice', 'totalEstimatePrice', 'deleted', 'isArchived'] as const;

type Listed = { readonly [Field in (typeof listed)[number]]?: unknown };

const describe = (document: Listed | undefined) =>
  document?.state === undefined ? undefined : JSON.stringify(listed.map((field) => document[field] ?? null));

/**
 * Lists stay as they are for some minutes. When a document that was opened from one turns out to have changed meanwhile,
 * or to be gone, they are read again, so that nobody comes back to other figures than the page has just shown.
 */
export function useOutdatedLists(
  kind: 'invoices' | 'purchases' | 'estimates',
  opened: Listed,
  newest: Listed | undefined,
  failure: string | undefined,
): void {
  const queryClient = useQueryClient();
  const before = describe(opened);
  const now = failure === 'SERVER_RECORD_GONE' ? failure : describe(newest);
  useEffect(() => {
    if (before && now && now !== before) void queryClient.invalidateQueries({ queryKey: [kind, 'list'] });
  }, [queryClient, kind, before, now]);
}
