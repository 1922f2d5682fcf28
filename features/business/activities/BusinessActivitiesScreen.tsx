import { useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStaffListWithStates } from '@/features/business/shared/staff';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { useRefresh } from '@/ui/lists/useRefresh';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/ScreenContainer';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { ActivityTypeChips } from './ActivityTypeChips';
import { LogCard } from './LogCard';
import { useActivityLogs, type ActivityType } from './useActivityLogs';

/** How near the end of the list the next page is asked for. */
const NEXT_PAGE_DISTANCE = 200;

/** Who did what to the records of the selected business. */
export default observer(function BusinessActivitiesScreen() {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const [selectedActivityType, setSelectedActivityType] = useState<ActivityType>('INVOICE');
  const staff = useStaffListWithStates(selectedBusinessId);
  const activity = useActivityLogs(selectedBusinessId, selectedActivityType, () =>
    ToastItAlert(t('ERROR_LOADING_ACTIVITIES')),
  );
  /** The length of the list when more was last asked for: a page that fails isn't asked for at each further scroll. */
  const askedAt = useRef(0);
  const refresh = useRefresh(() => {
    askedAt.current = 0;
    return activity.refetch();
  });

  const select = (kind: ActivityType) => {
    askedAt.current = 0;
    setSelectedActivityType(kind);
  };

  /** Only scrolling asks for more. */
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    const isNearEnd = layoutMeasurement.height + contentOffset.y >= contentSize.height - NEXT_PAGE_DISTANCE;
    if (!isNearEnd || !activity.hasNextPage || activity.isFetching || askedAt.current === activity.logs.length) return;
    askedAt.current = activity.logs.length;
    void activity.fetchNextPage();
  };

  return (
    <ScreenContainer navigation={useNavigation<AppNavigation>()} title={t('ACTIVITIES')} hasFlatlist>
      <ActivityTypeChips
        selected={selectedActivityType}
        onSelect={select}
        count={activity.isRefetching ? 0 : activity.totalCount}
      />
      <List
        // Another kind begins at the top.
        key={selectedActivityType}
        data={staff.isLoading ? [] : activity.logs}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <LogCard
            logData={item}
            selectedActivityType={selectedActivityType}
            getStaffById={(id) => staff.staffList.find(({ _id }) => _id === id)}
          />
        )}
        contentContainerStyle={{ flexGrow: 1, gap: 16, padding: 16 }}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        refreshControl={<RefreshControl {...refresh} />}
        isLoading={activity.isLoading || activity.isRefetching || staff.isLoading}
        isLoadingMore={activity.isFetchingNextPage}
        emptyState={<NoActivity hasFailed={activity.isError} onRetry={() => void refresh.onRefresh()} />}
      />
    </ScreenContainer>
  );
});

const NoActivity = observer(function NoActivity({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={{ flex: 1, minHeight: 300, alignItems: 'center', justifyContent: 'center' }}>
      <EmptyList imageSource={noItemsPicture()} title={t(hasFailed ? 'ERROR_LOADING_ACTIVITIES' : 'noActivity')} />
      {hasFailed ? <SecondaryButton title={t('RETRY')} onPress={onRetry} style={{ marginTop: 24 }} /> : null}
    </View>
  );
});
