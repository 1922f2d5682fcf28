import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { labelsQuery } from '@/features/expenses/entry/labelQueries';
import type { Chip } from '@/ui/lists/ChipRow';

/** The labels that a list can be narrowed down to, after one for all; read again each time the user comes to the list. */
export function useLabelChips() {
  const { t } = useTranslation();
  const { data, isFetching, isError, failureCount, refetch } = useQuery({
    ...labelsQuery(businessStore.selectedBusinessId),
    staleTime: 0,
  });
  const chips: Chip<string>[] = [
    { id: '', label: t('ALL') },
    ...(data ?? []).map(({ _id, name }) => ({ id: _id, label: t(name) })),
  ];
  // The list doesn't wait for labels that can't be had.
  return {
    /** Undefined until they are known. */
    ids: data?.map(({ _id }) => _id),
    chips,
    isLoading: !data && isFetching && failureCount === 0,
    hasFailed: !data && isError,
    loadMissing: () => {
      if (!data) void refetch();
    },
  };
}
