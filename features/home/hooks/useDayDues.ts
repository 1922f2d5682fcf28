import { useQuery } from '@tanstack/react-query';
import { getAppointmentDetailsByIDs } from '@/api/appointments';
import { getTaskLabelList } from '@/api/tasks';
import { expectSuccess } from '@/app/request/apiRequest';
import { businessStore } from '@/app/stores/business';
import { startOfDay } from '@/ui/dates';
import { flattenPlans } from '../helpers/appointmentEntries';
import { dateDuesQuery, hasSelectedBusiness } from '../shared/dateDues';

/**
 * What falls due in the selected business on the day that begins at `day`. Until that is known, the day asked for
 * before stays; answers that come late or fail change nothing on another day.
 */
export function useDayDues(day: number) {
  const companyId = businessStore.selectedBusinessId;
  const isEnabled = hasSelectedBusiness();
  const { data, isPlaceholderData, ...query } = useQuery({
    ...dateDuesQuery(companyId, day),
    enabled: isEnabled,
    placeholderData: (shown, shownQuery) => (shownQuery?.queryKey[0] === companyId ? shown : undefined),
  });
  const isKnown = Boolean(data) && !isPlaceholderData && !query.isFetching;

  const { data: labels = [] } = useQuery({
    queryKey: [companyId, 'taskLabelsOfDues'],
    queryFn: async () => (await expectSuccess(getTaskLabelList(companyId))).items ?? [],
    enabled: isKnown && Boolean(data?.tasks),
    // Asked for with every day until there are some, and then kept while the screen lives.
    staleTime: ({ state }) => (state.data?.length ? Infinity : 0),
    gcTime: 0,
    networkMode: 'always',
  });

  const plans = flattenPlans(data?.appointments);
  const ids = plans.map(({ _id }) => _id);
  const details = useQuery({
    queryKey: [companyId, 'appointmentsOfDues', ids],
    queryFn: async () => (await expectSuccess(getAppointmentDetailsByIDs(ids, companyId))).data ?? [],
    enabled: isKnown && ids.length > 0,
    staleTime: 0,
    networkMode: 'always',
  });
  // Without the details, what the day's own answer says of the appointments is shown.
  const shownPlans = details.data ? flattenPlans(details.data) : details.isError ? plans : [];

  return {
    dues: data,
    labels,
    appointments: shownPlans.filter((plan) => startOfDay(plan.day) === day),
    isLoadingAppointments: details.isLoading,
    isPlaceholderData,
    ...query,
  };
}
