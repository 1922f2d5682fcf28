/*
 * Lays out the date fields and the date and amount texts with sample values. Dates travel as
 * milliseconds or null between the fields and the state here, except in DateInput, which works
 * with text. Some results are printed beneath their fields, so what a field hands back can be
 * compared with what it displays.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { Group, say } from '@/showcase/Group';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { formatNumber } from '@/ui/amounts/formatNumber';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { SpacedRow } from '@/showcase/parked/kit/SpacedRow';
import { DateField } from '@/ui/dates/DateField';
import { DateInput } from '@/ui/dates/DateInput';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { distanceFromNow, formatDate } from '@/ui/dates/dates';
import { DateText } from '@/ui/dates/DateText';
import { AppText } from '@/ui/text/AppText';

/**
 * Month 2 is March, as months count from zero, and 8:30 UTC is noon at UTC+3:30.
 */
const NEW_YEAR = Date.UTC(2024, 2, 20, 8, 30);
/**
 * A day has 86,400,000 milliseconds, so this is 259,200,000.
 */
const THREE_DAYS = 3 * 86_400_000;

export function DatesSection() {
  // Read once and kept, so the blocked day, the earliest day and the date three days ahead don't
  // shift between renders.
  const [openedAt] = useState(() => Date.now());
  // Null means nothing is picked yet. Once set, it is printed in UTC, so the day may differ from
  // the local one: midnight at UTC+3:30 appears as 20:30 of the day before.
  const [date, setDate] = useState<number | null>(null);
  const [dueDate, setDueDate] = useState<number | null>(NEW_YEAR);
  const [expiry, setExpiry] = useState<number | null>(null);
  // Either edge may be null while the other is set, and formatDate is called for both regardless.
  // Its pattern includes seconds, which reveals the exact moment each edge stands for.
  const [from, setFrom] = useState<number | null>(null);
  const [till, setTill] = useState<number | null>(null);
  // Text with the year first, unlike the timestamps above.
  const [typed, setTyped] = useState('1402-07-15');
  const { language } = userAccountStore;
  // The same negative amount goes into a Persian and an English sentence below, where the text
  // direction decides on which side a minus sign could land.
  const amount = formatNumber(-1_234_567, 0, ' ,');
  return (
    <ScrollView contentContainerStyle={{ padding: 16, paddingBottom: 60, gap: 20 }}>
      <Group name="DateField" style={{ gap: 0 }}>
        <DateField title={say('Date', 'تاریخ')} required value={date} setDatePicked={setDate} />
        {date ? <AppText style={{ marginTop: 4 }}>{new Date(date).toISOString()}</AppText> : null}
        <DateField
          title={say('Due date', 'تاریخ سررسید')}
          value={dueDate}
          setDatePicked={setDueDate}
          notActiveDays={[openedAt]}
          shouldNotNull
        />
        <DateField
          title={say('Valid until', 'معتبر تا')}
          value={expiry}
          setDatePicked={setExpiry}
          notActiveBefore={openedAt}
          hideNextDays
        />
        <DateField title={say('Fixed date', 'تاریخ ثابت')} deactive value={null} setDatePicked={setDate} />
      </Group>
      <Group name="DateRangeFields">
        <DateRangeFields title={say('Created on', 'تاریخ ایجاد')} {...{ from, till, setFrom, setTill }} />
        <AppText>{[from, till].map((edge) => formatDate(edge, 'D MMMM HH:mm:ss', { language })).join(' - ')}</AppText>
      </Group>
      <Group name="DateInput">
        <DateInput title={say('Birth date', 'تاریخ تولد')} value={typed} onDateChange={setTyped} />
        <AppText>{typed}</AppText>
      </Group>
      <Group name="DateText, formatDate, distanceFromNow">
        <SpacedRow style={{ marginTop: 0 }}>
          <DateText value={NEW_YEAR} />
          <DateText value={NEW_YEAR} showTime />
        </SpacedRow>
        <SpacedRow style={{ marginTop: 0 }}>
          <AppText>{formatDate(NEW_YEAR, 'dddd D MMMM YYYY', { language })}</AppText>
          <AppText>{distanceFromNow(openedAt + THREE_DAYS, language)}</AppText>
        </SpacedRow>
      </Group>
      <Group name="CurrencyText, RialAmountText, formatNumber">
        <SpacedRow style={{ marginTop: 0 }}>
          <CurrencyText>{1_250_000}</CurrencyText>
          <CurrencyText noCurrency>{-1_250_000}</CurrencyText>
          <CurrencyText currency="USD">{-1_250_000}</CurrencyText>
        </SpacedRow>
        <RialAmountText style={{ fontSize: 18, fontWeight: '700' }}>{-120_000}</RialAmountText>
        <AppText>{`مانده حساب علی ${amount} ریال است`}</AppText>
        <AppText>{`The balance of Ali is ${amount} IRR`}</AppText>
      </Group>
    </ScrollView>
  );
}
