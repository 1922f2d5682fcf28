import { useCallback } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { useInfiniteQuery, useQueryClient, type InfiniteData } from '@tanstack/react-query';
import { getLoyaltyPointHistory, type LoyaltyHistoryEntry } from '@/api/account';
import { expectSuccess } from '@/core/request/apiRequest';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

interface HistoryPage {
  items: LoyaltyHistoryEntry[];
  totalPages: number;
}

const queryKey = ['loyalty-history'];

const fetchPage = async (page: number): Promise<HistoryPage> => {
  const { data } = await expectSuccess(getLoyaltyPointHistory(page));
  return { items: data?.items ?? [], totalPages: data?.totalPages ?? 0 };
};

const tellFailure = ({ error }: { error: Error | null }) => {
  if (error) ToastItAlert(t(error.message));
};

/** The movements of the user's loyalty points, read anew from the first page whenever the screen comes into view. */
export function useLoyaltyHistory() {
  const client = useQueryClient();
  const { data, refetch, fetchNextPage, hasNextPage, isPending, isFetching, isFetchingNextPage } = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => fetchPage(pageParam),
    initialPageParam: 0,
    getNextPageParam: ({ totalPages }, _pages, page) => (page < totalPages - 1 ? page + 1 : undefined),
    // The screen says when: every failure is told once.
    enabled: false,
    retry: false,
    networkMode: 'always',
  });

  const reload = useCallback(async () => {
    client.setQueryData<InfiniteData<HistoryPage, number>>(
      queryKey,
      (loaded) => loaded && { pages: loaded.pages.slice(0, 1), pageParams: loaded.pageParams.slice(0, 1) },
    );
    tellFailure(await refetch());
  }, [client, refetch]);
  useFocusEffect(
    useCallback(() => {
      void reload();
    }, [reload]),
  );

  const loadMore = async () => {
    if (hasNextPage && !isFetching) tellFailure(await fetchNextPage());
  };
  return {
    entries: data?.pages.flatMap(({ items }) => items) ?? [],
    isLoading: isPending || isFetching,
    isFetchingNextPage,
    reload,
    loadMore,
  };
}
