/*
 * Shows the records that fall due on one day as a single list under a date bar. The bar reports
 * the picked day, useDayDues loads what belongs to it, and each render flattens the result into
 * rows that DueRow draws. The kinds keep a fixed order, and a kind without records leaves no
 * trace.
 */
import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View, type FlatList } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { startOfDay } from '@/ui/dates/dates';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { DueRow, type DueRowData } from './DueRow';
import { GradientDateBar } from './GradientDateBar';
import { useDayDues } from './useDayDues';

/** Everything that falls due on a day, and the way to any other day. */
export default observer(function CalendarScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // The bar starts from the same midnight and reports it when mounted; as the value is equal, that
  // first report normally changes nothing.
  const [pickedDay, setPickedDay] = useState(() => startOfDay(Date.now()));
  const { dues, labels, appointments, reload, ...load } = useDayDues(pickedDay);
  const list = useRef<FlatList<DueRowData>>(null);
  // The list stays mounted when the day changes and would otherwise keep the scroll position of
  // the day before.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [pickedDay]);

  // Puts a heading before the records, so two invoices give three rows. Missing or empty records
  // give no row at all, which lets the list show its empty state when nothing is due. The title
  // doubles as the heading's key.
  const section = (title: string, records: DueRowData[] = []): DueRowData[] =>
    records.length > 0 ? [{ kind: 'heading', key: title, title }, ...records] : [];
  // While the appointments load, one placeholder row stands for them, so their heading is there
  // already and the list isn't taken for empty. Their keys carry the index as well, which keeps
  // entries with the same _id apart.
  const rows = [
    ...section(
      t('INVOICES'),
      dues.invoices?.map((record) => ({ kind: 'invoice', key: record._id, record })),
    ),
    ...section(
      t('ESTIMATES'),
      dues.estimates?.map((record) => ({ kind: 'estimate', key: record._id, record })),
    ),
    ...section(
      t('CHECKS'),
      dues.checks?.map((record) => ({ kind: 'check', key: record._id, record })),
    ),
    ...section(
      t('TASKS'),
      dues.tasks?.map((record) => ({
        kind: 'task',
        key: record._id,
        record,
        label: labels.find(({ _id }) => _id === record.taskLabel)?.title,
      })),
    ),
    ...section(
      t('APPOINTMENTS'),
      load.isLoadingAppointments
        ? [{ kind: 'loading', key: 'appointments' }]
        : appointments.map((record, index) => ({ kind: 'appointment', key: `${record._id} ${index}`, record })),
    ),
  ];

  return (
    <ScreenContainer navigation={navigation} title={t('DUES_CALENDAR')} hasFlatlist>
      <GradientDateBar setPickedDate={setPickedDay} />
      {/* The day before stays in view until the picked one is known, but nothing can be done with it. */}
      <View style={[{ flex: 1 }, load.isOutdated && { opacity: 0.4, pointerEvents: 'none' }]}>
        <List
          ref={list}
          data={rows}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => <DueRow row={item} navigation={navigation} />}
          isLoading={load.isFirstLoad}
          hasFailed={load.hasFailed}
          onRetry={() => void reload()}
          emptyState={<EmptyList title={t('NOTHING_DUE_ON_DAY')} />}
          refreshControl={<RefreshControl refreshing={load.isReloading} onRefresh={reload} />}
          contentContainerStyle={[
            { flexGrow: 1, gap: 12, padding: 16 },
            rows.length === 0 && { justifyContent: 'center' },
          ]}
        />
      </View>
    </ScreenContainer>
  );
});
