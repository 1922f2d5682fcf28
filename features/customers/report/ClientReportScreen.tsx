/*
 * Fetches the report of the selected business, turns it into items and draws a widget for each.
 * The query's state decides what the list shows: loading while there is no data yet, a failure
 * with a retry once no fetch is running, or else the items or the empty picture. Without any
 * business the user is asked to add one first.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { getClientReports } from '@/api/customers';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { clientKeys } from '@/features/customers/shared/clientQueries';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { toReportItems } from './reportItems';
import { ReportWidget } from './ReportWidget';

/** How the selected business's people divide up. */
export default observer(function ClientReportScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // Read inside the observer, so another selected business changes the query key and brings its
  // own report.
  const { businessData, selectedBusinessId } = businessStore;
  // The key begins with that of the customers, so invalidating all customer queries reaches the
  // report too.
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: [...clientKeys.all, 'report', selectedBusinessId],
    enabled: selectedBusinessId !== '',
    // Whatever throws in here ends up as the query's error, whose message the list shows beside
    // the retry.
    queryFn: async () => toReportItems((await expectSuccess(getClientReports(selectedBusinessId))).report),
    // Each visit counts anew.
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });
  // Stands after the hooks, which have to run in the same order on each render, whether there is a
  // business or not.
  if (!businessData.length) return <AddBusinessFirst title={t('CLIENT_REPORT')} />;
  return (
    <ScreenContainer navigation={navigation} title={t('CLIENT_REPORT')} hasFlatlist>
      <List
        // Without anything to press, the keyboard scrolls the list itself.
        tabIndex={0}
        data={data ?? []}
        keyExtractor={({ title }, index) => title ?? String(index)}
        isLoading={isFetching && !data}
        hasFailed={error !== null && !isFetching}
        failure={error?.message}
        onRetry={() => void refetch()}
        renderItem={({ item }) => <ReportWidget report={item} />}
        contentContainerStyle={{ flexGrow: 1, gap: 16, padding: 16 }}
        emptyState={
          <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
            <EmptyList imageSource={noItemsPicture()} title={t('nothingToShow')} />
          </View>
        }
      />
    </ScreenContainer>
  );
});
