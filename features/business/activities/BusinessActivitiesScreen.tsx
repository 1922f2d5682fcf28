import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { TeamNotice } from '@/features/business/shared/TeamNotice';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { LogCard } from './LogCard';
import { ACTIVITY_TYPES, useActivityLogs, type ActivityType } from './useActivityLogs';

/** Who did what to the records of the selected business. */
export default observer(function BusinessActivitiesScreen() {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const [selectedActivityType, setSelectedActivityType] = useState<ActivityType>('INVOICE');
  const staff = useStaffListWithStates(selectedBusinessId);
  const { listProps, totalCount, isReloading } = useActivityLogs(selectedBusinessId, selectedActivityType, () =>
    ToastItAlert(t('ERROR_LOADING_ACTIVITIES')),
  );

  return (
    <ScreenContainer navigation={useNavigation<AppNavigation>()} title={t('ACTIVITIES')} hasFlatlist>
      <ChipRow
        chips={ACTIVITY_TYPES.map((kind) => ({ id: kind, label: t(kind) }))}
        selected={selectedActivityType}
        onSelect={setSelectedActivityType}
        count={isReloading || totalCount === 0 ? undefined : totalCount}
      />
      <TeamNotice />
      <List
        // Another kind of record starts at the top.
        key={selectedActivityType}
        {...listProps}
        // Without the colleagues, an entry can't say who it was.
        data={staff.isLoading ? [] : listProps.data}
        isLoading={listProps.isLoading || staff.isLoading}
        failure="ERROR_LOADING_ACTIVITIES"
        renderItem={({ item }) => (
          <LogCard logData={item} selectedActivityType={selectedActivityType} getStaffById={staff.find} />
        )}
        contentContainerStyle={{ flexGrow: 1, gap: 16, padding: 16 }}
        emptyState={<EmptyPage title={t('noActivity')} />}
      />
    </ScreenContainer>
  );
});
