/*
 * Shows date fields above a list of formatted dates and amounts. The fields write what is picked
 * into local state, which redraws them, while most of the texts below come from constants and so
 * stay comparable. Negative amounts appear alone and inside a Persian and an English sentence,
 * where the text direction affects the place of the minus sign.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { CurrencyText } from '@/ui/CurrencyText';
import { DateField } from '@/ui/DateField';
import { DateInput } from '@/ui/DateInput';
import { DateText } from '@/ui/DateText';
import { distanceFromNow, formatDate } from '@/ui/dates';
import { formatNumber } from '@/ui/formatNumber';
import { RialAmountText } from '@/ui/RialAmountText';
import { SpacedRow } from '@/ui/SpacedRow';
import { userAccountStore } from '@/app/stores/userAccount';

/**
 * Months count from 0 in `Date.UTC`, so 2 is March: this is 20 March 2024, 08:30 UTC, or noon in
 * Tehran. An hour near the middle of the day keeps the same calendar day in most time zones.
 */
const NEW_YEAR = Date.UTC(2024, 2, 20, 8, 30);

function Line({ name, children }: { name: string; children: ReactNode }) {
  return (
    <SpacedRow style={{ marginTop: 8, alignItems: 'center' }}>
      <AppText style={{ fontSize: 12 }}>{name}</AppText>
      {children}
    </SpacedRow>
  );
}

export function DatesSection() {
  // Shared by the fields "Empty" and "From today on": a date picked in one shows up in the other.
  // "Off" gets the same setter, but its value is fixed at null.
  const [date, setDate] = useState<number | null>(null);
  // Starts filled, so that `shouldNotNull` has a date to keep.
  const [dueDate, setDueDate] = useState<number | null>(NEW_YEAR);
  // Kept as text, not as a timestamp like the others; the line "typed" repeats exactly what
  // `DateInput` handed over.
  const [typed, setTyped] = useState('1402-07-15');
  // The initializer runs once, on the first render. With a plain `Date.now()` in the markup, the
  // limit of "From today on" would move with each redraw. The sample of `distanceFromNow` adds 3 ×
  // 86,400,000 ms to it, which is three days.
  const [openedAt] = useState(() => Date.now());
  const { language } = userAccountStore;
  return (
    <ScrollView contentContainerStyle={{ padding: 16, paddingBottom: 60 }}>
      <DateField title="Empty" required value={date} setDatePicked={setDate} />
      <DateField title="Filled, keeps its date" value={dueDate} setDatePicked={setDueDate} shouldNotNull />
      <DateField title="From today on" value={date} setDatePicked={setDate} notActiveBefore={openedAt} hideNextDays />
      <DateField title="Off" deactive value={null} setDatePicked={setDate} />
      <DateInput title="Birth date" value={typed} onDateChange={setTyped} containerStyle={{ marginTop: 24 }} />
      <Line name="typed">
        <AppText>{typed}</AppText>
      </Line>
      <Line name="DateText">
        <DateText value={NEW_YEAR} />
      </Line>
      <Line name="showTime">
        <DateText value={NEW_YEAR} showTime />
      </Line>
      <Line name="formatDate">
        <AppText>{formatDate(NEW_YEAR, 'dddd D MMMM YYYY', { language })}</AppText>
      </Line>
      <Line name="distanceFromNow">
        <AppText>{distanceFromNow(openedAt + 3 * 86_400_000, language)}</AppText>
      </Line>
      <Line name="CurrencyText">
        <CurrencyText>{1_250_000}</CurrencyText>
      </Line>
      <Line name="negative, USD">
        <CurrencyText currency="USD">{-1_234.5}</CurrencyText>
      </Line>
      <Line name="noCurrency">
        <CurrencyText noCurrency>{-120_000}</CurrencyText>
      </Line>
      <Line name="RialAmountText">
        <RialAmountText style={{ fontSize: 18, fontWeight: '700' }}>{-120_000}</RialAmountText>
      </Line>
      <Line name="formatNumber, blank">
        <AppText>{formatNumber(-1_234_567.891, 2, ' .')}</AppText>
      </Line>
      <View style={{ marginTop: 8 }}>
        <AppText>{`مانده حساب علی ${formatNumber(-1_234_567, 0, ' ,')} ریال است`}</AppText>
        <AppText>{`Balance of Ali: ${formatNumber(-1_234_567, 0, ' ,')} IRR`}</AppText>
      </View>
    </ScrollView>
  );
}
