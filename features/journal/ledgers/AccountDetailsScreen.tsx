import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { AccountHistoryRow } from '@/api/ledger';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import type { JournalRoutes } from '@/features/journal/journalRoutes';
import { Card } from '@/ui/cards/Card';
import { EmptyList } from '@/ui/lists/EmptyList';
import { RecordList } from '@/ui/lists/RecordList';
import { RetryRow } from '@/ui/lists/RetryRow';
import { usePagedList } from '@/ui/lists/usePagedList';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Loading } from '@/ui/waiting/Loading';
import { accountHistory } from './accountHistory';
import { AccountHistoryCard } from './AccountHistoryCard';
import { SummaryCard } from './SummaryCard';

/** What was posted to an account, or to one record below it, in a year. */
export default observer(function AccountDetailsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<JournalRoutes, 'AccountDetailsScreen'>>();
  const { slug, name, selectedFY: startFY, register } = params;
  const { selectedBusinessId } = businessStore;
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear({ startId: startFY?._id });
  const fyId = selectedFY?._id ?? '';
  const { loadPage, loadSummary } = accountHistory(selectedBusinessId, fyId, slug, register);

  const history = usePagedList<AccountHistoryRow>({
    queryKey: ['accountHistory', 'list', fyId && selectedBusinessId, { fyId, slug, register }],
    loadPage,
    // Any document changes it.
    staleTime: 0,
    gcTime: 0,
  });
  const summary = useQuery({
    queryKey: ['accountBalance', selectedBusinessId, fyId, slug, register],
    // Loaded after the rows, each time.
    enabled: Boolean(fyId) && !history.isReloading,
    queryFn: async () => {
      const found = await loadSummary();
      if (!found) throw new Error('problem');
      return found;
    },
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });

  let totals = null;
  if (summary.data) totals = <SummaryCard summary={summary.data} />;
  else if (summary.isError && !summary.isFetching) {
    // If the rows have failed too, their "try again" also loads the totals.
    totals = history.listProps.hasFailed ? null : (
      <RetryRow text={t(summary.error.message)} onRetry={() => void summary.refetch()} />
    );
  } else if (fyId || isLoadingYears) {
    totals = (
      <Card>
        <Loading />
      </Card>
    );
  }
  return (
    <ScreenContainer
      hasFlatlist
      navigation={navigation}
      title={name ? `${t('ACCOUNT_HISTORY')} - ${t(name)}` : t('ACCOUNT_HISTORY')}
    >
      <View style={{ gap: 12, paddingHorizontal: 16, paddingTop: 12 }}>
        {yearSelector}
        {totals}
      </View>
      {selectedFY ? (
        <RecordList
          {...history.listProps}
          question={[fyId, slug]}
          renderItem={({ item }) => <AccountHistoryCard tableData={item} selectedFY={selectedFY} />}
          emptyState={<EmptyList title={t('NO_ENTRIES')} />}
        />
      ) : null}
    </ScreenContainer>
  );
});
