import { useCallback } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { getAppointmentDetailsByIDs } from '@/api/appointments';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { dateDuesQuery } from '@/features/home/shared/dateDueQueries';
import { taskLabelsQuery } from '@/features/tasks/shared/taskLabelQueries';
import { startOfDay, withinEdgeDay } from '@/ui/dates/dates';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { flattenPlans } from './appointmentEntries';

/**
 * What falls due in the selected business on the day that begins at `day`. Until that is known, the day asked for
 * before stays in view; answers that come late or fail change nothing on another day.
 */
export function useDayDues(day: number) {
  const { hasSelectedBusiness: hasBusiness, selectedBusinessId: companyId } = businessStore;
  const { data, isPlaceholderData, isFetching, isLoading, isError, refetch } = useQuery({
    ...dateDuesQuery(companyId, day),
    enabled: hasBusiness,
    placeholderData: (shown, shownQuery) => (shownQuery?.queryKey[0] === companyId ? shown : undefined),
  });
  // The user may have changed a document that was opened from here.
  useFocusEffect(
    useCallback(() => {
      if (hasBusiness) void refetch({ cancelRefetch: false });
    }, [hasBusiness, refetch]),
  );
  const isKnown = Boolean(data) && !isPlaceholderData && !isFetching;

  const { data: labels = [] } = useQuery({
    ...taskLabelsQuery(companyId),
    enabled: isKnown && Boolean(data?.tasks),
    // Loaded with each day until there are labels, which then stay as long as the screen.
    staleTime: ({ state }) => (state.data?.length ? Infinity : 0),
    gcTime: 0,
  });

  const plans = flattenPlans(data?.appointments);
  const ids = plans.map(({ _id }) => _id);
  const details = useQuery({
    queryKey: [companyId, 'appointmentsOfDues', ids],
    queryFn: async () => (await expectSuccess(getAppointmentDetailsByIDs(ids, companyId))).data ?? [],
    enabled: isKnown && ids.length > 0,
    staleTime: 0,
  });
  // If the details can't be loaded, the appointments in the day's own answer are shown.
  const shownPlans = details.data ? flattenPlans(details.data) : details.isError ? plans : [];

  const reload = async () => {
    if (!hasBusiness) return;
    const reloaded = await refetch();
    // Without any data, the list itself shows the failure.
    if (reloaded.isError && reloaded.data) ToastItAlert(t('problem'));
  };

  return {
    dues: data ?? {},
    labels,
    appointments: shownPlans.filter((plan) => startOfDay(withinEdgeDay(plan.day)) === day),
    isLoadingAppointments: details.isLoading,
    /** The data on the screen are still those of the day picked before. */
    isOutdated: isPlaceholderData,
    isFirstLoad: isLoading || isPlaceholderData,
    isReloading: isFetching && !isLoading,
    hasFailed: isError,
    reload,
  };
}
