import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { GreyRow } from '@/ui/cards/GreyRow';
import { Panel } from '@/ui/cards/Panel';
import { displayDate, withinEdgeDay } from '@/ui/dates/dates';
import { PageTabs } from '@/ui/tabs/PageTabs';
import { AppText } from '@/ui/text/AppText';
import { convertTimesArray, type AppointmentDay } from './convertTimesArray';

/** The days on which an appointment can be booked, one of them with its times. */
export const AppointmentPlansSection = observer(function AppointmentPlansSection({
  itemData,
}: {
  itemData: ItemRecord;
}) {
  const { width } = useWindowDimensions();
  const days = convertTimesArray(itemData.appointmentPlans);
  const [selectedDay, setSelectedDay] = useState(days.at(0)?.ms);
  const selected = days.find(({ ms }) => ms === selectedDay) ?? days.at(0);
  if (!selected) return null;
  return (
    <>
      <PageTabs
        minTabWidth={width / 3}
        tabs={days.map(({ ms }) => ({
          name: String(ms),
          label: displayDate(withinEdgeDay(ms), userAccountStore.language),
        }))}
        activeName={String(selected.ms)}
        onSelect={(name) => setSelectedDay(Number(name))}
      />
      <PlanDetails selectedPlan={selected} />
    </>
  );
});

const PlanDetails = observer(function PlanDetails({ selectedPlan }: { selectedPlan: AppointmentDay }) {
  const { t } = useTranslation();
  return selectedPlan.workingHours.map(({ startTime, endTime, price, capacity, sessionDuration }, index) => (
    // Keyed by index, as two times may begin at the same moment.
    <Panel key={index} style={{ gap: 8 }}>
      <AppText style={{ fontSize: 14, fontWeight: '700' }}>
        {`${startTime ?? ''} ${t('TILL').toLowerCase()} ${endTime ?? ''}`}
      </AppText>
      {price ? <GreyRow title={t('price')} value={price} valueType="currency" /> : null}
      {capacity ? (
        <GreyRow title={t('SESSION_CAPACITY')} value={`${capacity} ${t(capacity === 1 ? 'PERSON' : 'PERSONS')}`} />
      ) : null}
      {sessionDuration ? <GreyRow title={t('SESSION_DURATION')} value={`${sessionDuration} ${t('MINS')}`} /> : null}
    </Panel>
  ));
});
