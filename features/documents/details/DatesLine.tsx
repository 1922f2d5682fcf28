import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { displayDate, type DateValue } from '@/ui/dates/dates';
import { AppText } from '@/ui/text/AppText';

/** The dates of a document that are set, each behind its name. */
export const DatesLine = observer(function DatesLine({
  dates,
}: {
  dates: readonly [label: string, date: DateValue][];
}) {
  const texts = dates.flatMap(([label, date]) => {
    const text = displayDate(date, userAccountStore.language);
    // A line never ends within a date.
    return text ? [`${label}: ${text}`.replaceAll(' ', '\u00A0')] : [];
  });
  if (!texts.length) return null;
  return <AppText style={{ color: preferencesStore.NEWCOLORS.neutralDarker }}>{texts.join(' - ')}</AppText>;
});
