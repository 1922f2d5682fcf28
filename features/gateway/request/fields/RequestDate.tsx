import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DateInput } from '@/ui/dates/DateInput';

interface RequestDateProps {
  title: TextKey;
  value: string;
  onChange: (date: string) => void;
}

/** A Jalali date of the application. A field that was emptied again counts as empty. */
export function RequestDate({ title, value, onChange }: RequestDateProps) {
  const { t } = useTranslation();
  return (
    <DateInput
      title={t(title)}
      containerStyle={{ marginTop: 16 }}
      value={value}
      onDateChange={(date) => onChange(date === '--' ? '' : date)}
    />
  );
}
