import { useTranslation } from '@/core/translations/LanguageProvider';
import { ChoiceDialog, type ChooserProps } from '@/ui/dialogs/ChoiceDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import type { CalendarSystem } from './calendars';

/** As far back as somebody's birthday can lie, and as far ahead as anything is planned. */
const [YEARS_BACK, YEARS_AHEAD] = [100, 20];

/** Chooses a year, and stays in the month on show. */
export const YearPickerModal = whileOpen(function YearPickerModal({
  calendar,
  currentYear,
  shown,
  ...props
}: ChooserProps & { calendar: CalendarSystem; currentYear: number; shown: { year: number; month: number } }) {
  const { t } = useTranslation();
  const choices = Array.from({ length: YEARS_BACK + 1 + YEARS_AHEAD }, (_, index) => {
    const year = currentYear - YEARS_BACK + index;
    return { label: String(year), day: calendar.dayOf(year, shown.month, 1) };
  });
  return (
    <ChoiceDialog
      {...props}
      title={t('SELECT_YEAR')}
      choices={choices}
      columns={5}
      nearest={shown.year - currentYear + YEARS_BACK}
    />
  );
});
