import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { DateField } from '@/ui/dates/DateField';
import { today } from '@/ui/dates/dates';

interface DateWithTodayProps {
  title: string;
  value: number | null;
  onChange: (date: number | null) => void;
}

/** A date that must be given, which as a rule is today's. */
export function DateWithToday({ title, value, onChange }: DateWithTodayProps) {
  const { t } = useTranslation();
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 8 }}>
      <DateField required title={title} value={value} setDatePicked={onChange} style={{ width: undefined, flex: 1 }} />
      <TextButton title={t('today')} onPress={() => onChange(today())} />
    </View>
  );
}
