/*
 * Draws the fields of an event and reports each accepted change as a whole new event. It keeps no
 * state, so the caller must hand the changed event back for the fields to show it. Two check boxes
 * are folded into the one type of the event. Dates have to pass eventDateProblem before they are
 * taken, while times go straight through.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { EventDetail } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { eventKindOf } from '@/features/gateway/shared/eventKind';
import { CheckRow } from '@/ui/choices/CheckRow';
import { DateField } from '@/ui/dates/DateField';
import { addDays, readDate } from '@/ui/dates/dates';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { eventDateProblem } from './eventRules';
import { TimeField } from './TimeField';
import { Heading } from '@/ui/text/Heading';

interface EventFieldsProps {
  eventDetail: EventDetail;
  setEventDetail: (event: EventDetail) => void;
  /** Compares the two dates to the instant, not by their days. */
  comparesInstants?: boolean;
}

/** Where and when an event takes place. */
export const EventFields = observer(function EventFields({
  eventDetail,
  setEventDetail,
  comparesInstants,
}: EventFieldsProps) {
  const { t } = useTranslation();
  const { type, startDate, endDate, startTime = '', endTime = '' } = eventDetail;
  // The type holds a translated text, because setKind writes it that way. It has to be turned back
  // into a kind before it can be compared with fixed names.
  const kind = eventKindOf(type);
  // The combined kind ticks both boxes, which is why it appears in this test and in the next one.
  const isOffline = kind === 'OFFLINE' || kind === 'OFFLINE_N_ONLINE';
  const isOnline = kind === 'ONLINE' || kind === 'OFFLINE_N_ONLINE';
  // Merges into the event of the present render. Two calls in one handler would both start from
  // that event and the second would undo the first, so fields that change together belong in one
  // call.
  const change = (fields: Partial<EventDetail>) => setEventDetail({ ...eventDetail, ...fields });
  // The server keeps the text that was chosen.
  const setKind = (offline: boolean, online: boolean) => {
    // Each box passes its own new state and the other's present one. With only "offline" ticked, a
    // press on "online" calls setKind(true, true) and gives the combined type. Pressing "offline"
    // after that calls setKind(false, true) and leaves "online". Unticking the last box clears the
    // type.
    if (offline && online) change({ type: t('OFFLINE_N_ONLINE') });
    else if (offline) change({ type: t('OFFLINE') });
    else change({ type: online ? t('ONLINE') : '' });
  };
  const onChangeEventDetail = (field: 'startDate' | 'endDate', date: number | null) => {
    // The new date is handed over apart from the event, so it can be judged against the other date
    // before anything is stored. A cleared date arrives as null and takes the same way.
    const problem = eventDateProblem(eventDetail, { [field]: date }, comparesInstants);
    // A refused date changes nothing but the toast: setEventDetail isn't called, so the event
    // keeps its earlier date.
    if (problem) ToastItAlert(t(problem));
    else change({ [field]: date });
  };
  // The end date's picker takes its lower bound from this. Without a start date there is nothing
  // to count from, and no bound is worked out.
  const start = readDate(startDate);
  const row = { flexDirection: 'row', gap: 12 } as const;
  const half = { flex: 1, width: undefined };
  return (
    <>
      <Heading size={14}>{t('EVENT_TYPE')}</Heading>
      <View style={row}>
        <View style={half}>
          <CheckRow title={t('OFFLINE')} isChecked={isOffline} onPress={() => setKind(!isOffline, isOnline)} />
        </View>
        <View style={half}>
          <CheckRow title={t('ONLINE')} isChecked={isOnline} onPress={() => setKind(isOffline, !isOnline)} />
        </View>
      </View>
      <View style={row}>
        <DateField
          title={t('START_DATE')}
          value={startDate}
          setDatePicked={(date) => onChangeEventDetail('startDate', date)}
          style={half}
        />
        <DateField
          title={t('END_DATE')}
          value={endDate}
          setDatePicked={(date) => onChangeEventDetail('endDate', date)}
          notActiveBefore={start && addDays(start, -1)}
          style={half}
        />
      </View>
      <View style={row}>
        <TimeField
          title={t('START_TIME')}
          value={startTime}
          onTimePicked={(time) => change({ startTime: time })}
          style={half}
        />
        <TimeField
          title={t('END_TIME')}
          value={endTime}
          onTimePicked={(time) => change({ endTime: time })}
          style={half}
        />
      </View>
    </>
  );
});
