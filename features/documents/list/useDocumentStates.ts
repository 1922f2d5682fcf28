import { useEffect, useState } from 'react';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { useLatestCallback } from '@/core/useLatestCallback';

/**
 * Which states the server tells of a kind of document, for the chips above a list. They are kept in a store, and a failed
 * request leaves those at hand. For observers.
 */
export function useDocumentStates(
  states: string[],
  keep: (states: string[]) => void,
  getStates: () => Promise<ApiEnvelope<{ items: string[] }> | undefined>,
) {
  const [isLoading, setIsLoading] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  const fetchStates = useLatestCallback(async () => {
    setIsLoading(true);
    const { items } = (await getStates()) ?? {};
    if (items) keep(['ALL', ...items]);
    setIsRefused(!items);
    setIsLoading(false);
  });
  useEffect(() => void fetchStates(), [fetchStates]);
  return { states, isLoading, hasFailed: isRefused && states.length === 0, fetchStates };
}

export type DocumentStates = ReturnType<typeof useDocumentStates>;
