/*
 * Turns one row of the calendar's list into its element. CalendarScreen builds the rows, and the
 * kind of each decides which card draws it: invoices, estimates and cheques have cards of their
 * own, while tasks and appointments share a plain one with a title and a short note. The
 * navigation is passed on to the cards that lead to another screen.
 */
import { observer } from 'mobx-react-lite';
import type { Check } from '@/api/checks';
import type { Estimate } from '@/api/estimates';
import type { Invoice } from '@/api/invoices';
import type { Task } from '@/api/tasks';
import { preferencesStore } from '@/core/stores/preferences';
import { RecordCard } from '@/ui/cards/RecordCard';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Skeleton } from '@/ui/waiting/Skeleton';
import type { AppointmentEntry } from './appointmentEntries';
import { DueCheckCard } from './DueCheckCard';
import { EstimateCard } from './EstimateCard';
import { InvoiceCard } from './InvoiceCard';

/** A row of the calendar's list: a kind's heading, or one record of it. */
export type DueRowData =
  | { kind: 'heading'; key: string; title: string }
  | { kind: 'invoice'; key: string; record: Invoice }
  | { kind: 'estimate'; key: string; record: Estimate }
  | { kind: 'check'; key: string; record: Check }
  | { kind: 'task'; key: string; record: Task; label?: string }
  | { kind: 'appointment'; key: string; record: AppointmentEntry }
  | { kind: 'loading'; key: string };

/**
 * Not an observer itself: the due cards it returns watch the stores on their own.
 */
export function DueRow({ row, navigation }: { row: DueRowData; navigation: AppNavigation }) {
  // The kind tells the compiler which record the row carries. There is no default, so a kind added
  // to DueRowData needs a case here to be drawn.
  switch (row.kind) {
    case 'heading':
      return (
        <Heading size={14} style={{ marginTop: 8 }}>
          {row.title}
        </Heading>
      );
    case 'invoice':
      return <InvoiceCard invoiceData={row.record} navigation={navigation} />;
    case 'estimate':
      return <EstimateCard estimateData={row.record} navigation={navigation} />;
    case 'check':
      return <DueCheckCard checkData={row.record} navigation={navigation} />;
    case 'task':
      // The label was looked up by the screen and is undefined for a task without a known one; the
      // note is then left out.
      return <PlainDue icon="tasks" title={row.record.title} note={row.label} />;
    case 'appointment': {
      const { name, startTime, endTime } = row.record;
      // Missing times drop out: 09:00 and 10:00 give "09:00 – 10:00", a start alone gives "09:00",
      // and with neither the text is empty and no note is drawn.
      const times = [startTime, endTime].filter(Boolean).join(' – ');
      return <PlainDue icon="reserve-date-time" title={name} note={times && leftToRightText(times)} />;
    }
    case 'loading':
      // As high as the least height of a plain due, so the list moves little when the appointments
      // take its place.
      return <Skeleton width="100%" height={56} style={{ borderRadius: 12 }} />;
  }
}

/** What has no more to say than its title and a word about it. */
const PlainDue = observer(function PlainDue({ icon, title, note }: { icon: IconName; title: string; note?: string }) {
  // Read from the store while rendering, so the note's background follows a change of the colours.
  const { NEWCOLORS } = preferencesStore;
  return (
    <RecordCard style={{ minHeight: 56 }}>
      <AppIcon name={icon} size={20} />
      <AppText style={{ flex: 1, fontWeight: '500' }}>{title}</AppText>
      {note ? (
        <AppText
          style={{
            flexShrink: 0,
            maxWidth: '45%',
            paddingVertical: 4,
            paddingHorizontal: 10,
            borderRadius: 12,
            overflow: 'hidden',
            fontSize: 11,
            backgroundColor: NEWCOLORS.backgroundGray,
          }}
        >
          {note}
        </AppText>
      ) : null}
    </RecordCard>
  );
});
