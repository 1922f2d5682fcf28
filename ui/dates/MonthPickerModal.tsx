/*
 * Offers the months of one year by name in three columns, where the choice made stands for the
 * first day of its month.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ChoiceDialog, type ChooserProps } from '@/ui/dialogs/ChoiceDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import type { CalendarSystem } from './calendars';

/** Chooses a month of the given year. */
export const MonthPickerModal = whileOpen(function MonthPickerModal({
  calendar,
  year,
  ...props
}: ChooserProps & { calendar: CalendarSystem; year: number }) {
  const { t } = useTranslation();
  // The index is the month counted from 0, so 0 in Jalali 1405 gives 1 Farvardin.
  const choices = calendar.monthNames.map((label, month) => ({ label, day: calendar.dayOf(year, month, 1) }));
  return <ChoiceDialog {...props} title={t('SELECT_MONTH')} choices={choices} columns={3} />;
});
