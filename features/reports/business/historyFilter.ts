/** Whether customers have paid all that they bought. */
export const SETTLEMENTS = ['ALL', 'SETTLED', 'NOT_SETTLED'] as const;

/** What a history is about. Without a first day nothing is asked. */
export interface HistoryFilter {
  fromDate: number | null;
  toDate: number | null;
  /** Of the history of customers. */
  type: (typeof SETTLEMENTS)[number];
  /** Of the histories of invoices and sales; empty for everybody. */
  customerId: string;
}

export const WHOLE_HISTORY: HistoryFilter = { fromDate: null, toDate: null, type: 'ALL', customerId: '' };

/** A filter as the server takes it, which wants nothing of what doesn't narrow the history. */
export const questionOf = ({ fromDate, toDate, type, customerId }: HistoryFilter) => ({
  fromDate: fromDate ?? undefined,
  toDate: toDate ?? undefined,
  settled: type === 'SETTLED' || undefined,
  notSettled: type === 'NOT_SETTLED' || undefined,
  customerId: customerId || undefined,
});
