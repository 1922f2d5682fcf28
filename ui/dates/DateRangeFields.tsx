import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { DateField } from './DateField';
import { endOfDay, startOfDay, type DateValue } from './dates';

interface DateRangeFieldsProps {
  /** What the dates are of, already translated. */
  title?: string;
  /** Other titles than "from" and "till", already translated. */
  fromTitle?: string;
  tillTitle?: string;
  /** Stands between the fields. */
  separator?: string;
  from: DateValue;
  till: DateValue;
  /** Receives the first instant of the day that was picked, or null when the field was emptied. */
  setFrom: (instant: number | null) => void;
  /** Receives the last instant of the day that was picked, or null when the field was emptied. */
  setTill: (instant: number | null) => void;
  /** There is no range without a first day. */
  isFromRequired?: boolean;
  /** Neither day can be taken away again. */
  shouldNotNull?: boolean;
  deactive?: boolean;
  /** Leaves out the buttons for today, tomorrow and next week. */
  hideNextDays?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A screen reader says the title before the field. */
const group = { role: 'group' } as const;

/** The first and the last day of a range, each picked for itself and counted on the device's clock. */
export function DateRangeFields({
  title,
  fromTitle,
  tillTitle,
  separator,
  from,
  till,
  setFrom,
  setTill,
  isFromRequired,
  style,
  ...fields
}: DateRangeFieldsProps) {
  const { t } = useTranslation();
  const field = { ...fields, style: { flex: 1, width: undefined } };
  return (
    <View {...group} aria-label={title} style={style}>
      {title ? <AppText style={{ fontSize: 14, fontWeight: '500' }}>{`${title}:`}</AppText> : null}
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <DateField
          {...field}
          title={fromTitle ?? t('from')}
          required={isFromRequired}
          value={from}
          setDatePicked={(instant) => setFrom(instant && startOfDay(instant))}
        />
        {separator ? <AppText style={{ alignSelf: 'center', marginTop: 16 }}>{separator}</AppText> : null}
        <DateField
          {...field}
          title={tillTitle ?? t('TILL')}
          value={till}
          setDatePicked={(instant) => setTill(instant && endOfDay(instant))}
        />
      </View>
    </View>
  );
}
