import { useCallback, useEffect } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { DateDues } from '@/api/home';
import { businessStore } from '@/core/stores/business';
import { dateDuesQuery, invoicesToPay } from '@/features/home/shared/dateDueQueries';
import { useToday } from '@/features/home/shared/useToday';

/**
 * How many records of each kind fall due today in the selected business. They are asked for when a business or a day
 * is new, and whenever the store's flag is up; a good answer takes it down.
 */
export function useTodayDues(shouldFetchTodayInvoice: boolean) {
  const today = useToday();
  const { hasSelectedBusiness, selectedBusinessId } = businessStore;
  const { data, isFetching, isSuccess, isError, refetch } = useQuery({
    ...dateDuesQuery(selectedBusinessId, today),
    enabled: ({ state }) => hasSelectedBusiness && (shouldFetchTodayInvoice || !state.data),
  });

  // Another screen, or a gate, may have been in this one's place since the last answer.
  useEffect(() => businessStore.updateShouldFetchTodayInvoice(true), []);
  useEffect(() => {
    if (shouldFetchTodayInvoice && isSuccess && !isFetching) businessStore.updateShouldFetchTodayInvoice(false);
  }, [shouldFetchTodayInvoice, isSuccess, isFetching]);

  const retry = useCallback(() => {
    if (businessStore.shouldFetchTodayInvoice && businessStore.hasSelectedBusiness)
      void refetch({ cancelRefetch: false });
  }, [refetch]);
  useFocusEffect(retry);

  return { counts: countDues(data), isFetching, hasFailed: isError, retry };
}

const countDues = ({ estimates, checks, tasks, appointments, ...dues }: DateDues = {}) => ({
  invoices: invoicesToPay(dues).length,
  estimates: estimates?.length ?? 0,
  checks: checks?.length ?? 0,
  tasks: tasks?.length ?? 0,
  appointments: appointments?.length ?? 0,
});
