import { useTranslation } from '@/core/translations/LanguageProvider';
import { ChoiceDialog, type ChooserProps } from '@/ui/dialogs/ChoiceDialog';
import type { CalendarSystem } from './calendars';

const YEARS_EACH_WAY = 20;

/** Chooses one of the years around the present one. */
export function YearPickerModal({
  calendar,
  currentYear,
  ...props
}: ChooserProps & { calendar: CalendarSystem; currentYear: number }) {
  const { t } = useTranslation();
  const choices = Array.from({ length: 2 * YEARS_EACH_WAY + 1 }, (_, index) => {
    const year = currentYear - YEARS_EACH_WAY + index;
    return { label: String(year), day: calendar.dayOf(year, 0, 1) };
  });
  return <ChoiceDialog {...props} title={t('SELECT_YEAR')} choices={choices} columns={5} />;
}
