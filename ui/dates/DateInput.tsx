import { useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type TextInput, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BareInput } from '@/ui/fields/BareInput';
import { focusColour } from '@/ui/fields/fieldColours';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { convertPersianToEnglishDigits } from '@/ui/text/digits';
import { jalali } from './calendars';

interface DateInputProps {
  /** A Jalali date such as 1402-07-15, read once, when the field is made. */
  value?: string | null;
  /** Receives year, month and day joined by "-", whatever has been typed of each. */
  onDateChange: (date: string) => void;
  title?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Looks at each complete date; its error is shown under the boxes. */
  customValidator?: (date: string) => { error?: string } | null | undefined;
}

const boxes = [
  { name: 'year', length: 4, from: 1300, to: 1500, placeholder: 'YEAR', error: 'yearOutOfRange' },
  { name: 'month', length: 2, from: 1, to: 12, placeholder: 'MONTH', error: 'monthOutOfRange' },
  { name: 'day', length: 2, from: 1, to: 31, placeholder: 'DAY', error: 'dayOutOfRange' },
] as const;

type Parts = [year: string, month: string, day: string];

const isFull = (parts: Parts, index: number) => parts[index].length === boxes[index].length;
const isComplete = (parts: Parts) => parts.every((_, index) => isFull(parts, index));

function isAccepted(parts: Parts, index: number): boolean {
  const value = Number.parseInt(parts[index], 10);
  return isFull(parts, index) && value >= boxes[index].from && value <= boxes[index].to;
}

/** The box with an error, and its message: first the box that was typed in last, then a day that the month doesn't have. */
function findFault(parts: Parts, latest: number) {
  const wrong = [latest, 0, 1, 2].find((index) => isFull(parts, index) && !isAccepted(parts, index));
  if (wrong !== undefined) return boxes[wrong];
  if (!isComplete(parts)) return undefined;
  const [year, month, day] = parts.map(Number);
  const length = jalali.monthLength(year, month - 1);
  if (day <= length) return undefined;
  return { name: 'day', error: length === 30 ? 'monthHas30Days' : 'monthHas29Days' } as const;
}

/** Whether the field has nothing to say against this date, and nothing is missing of it. */
export function isTypedDate(date: string): boolean {
  const parts = date.split('-');
  return parts.length === boxes.length && isComplete(parts as Parts) && !findFault(parts as Parts, 0);
}

/** A Jalali date typed as year, month and day. Nothing typed is refused; what is wrong is told below. */
export const DateInput = observer(function DateInput({
  value,
  onDateChange,
  title = '',
  containerStyle,
  customValidator,
}: DateInputProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const [parts, setParts] = useState<Parts>(() => (value?.length === 10 ? (value.split('-') as Parts) : ['', '', '']));
  /** Newer than `parts`: a full box passes the focus on, and so loses it, before the state is drawn. */
  const latestParts = useRef(parts);
  const [latestBox, setLatestBox] = useState(0);
  const [customError, setCustomError] = useState<string>();
  const inputs = useRef<(TextInput | null)[]>([]);

  const change = (index: number, text: string) => {
    const next = latestParts.current.map((part, box) => (box === index ? text : part)) as Parts;
    latestParts.current = next;
    setParts(next);
    setLatestBox(index);
    const date = next.join('-');
    onDateChange(date);
    if (customValidator && isComplete(next)) setCustomError(customValidator(date)?.error);
  };
  const type = (index: number, typed: string) => {
    const text = convertPersianToEnglishDigits(typed);
    if (text.length > boxes[index].length) return;
    change(index, text);
    if (isAccepted(latestParts.current, index)) inputs.current[index + 1]?.focus();
  };
  const leave = (index: number) => {
    const text = latestParts.current[index];
    if (index > 0 && text.length === 1) change(index, `0${text}`);
  };

  const fault = findFault(parts, latestBox);
  const error = fault ? t(fault.error) : customError;
  return (
    <View style={containerStyle}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 }}>
        <AppText style={{ flexShrink: 1 }}>{title}</AppText>
        <View style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 6 }}>
          {boxes.map(({ name, length, placeholder }, index) => [
            index > 0 && <AppText key={`before ${name}`}>-</AppText>,
            <BareInput
              key={name}
              ref={(input) => {
                inputs.current[index] = input;
              }}
              value={parts[index]}
              onChangeText={(text) => type(index, text)}
              onBlur={() => leave(index)}
              keyboardType="number-pad"
              maxLength={length}
              selectTextOnFocus
              placeholder={t(placeholder)}
              placeholderTextColor={Palette.neutral}
              aria-label={`${title} ${t(placeholder)}`}
              style={[
                {
                  width: length === 4 ? 68 : 56,
                  height: 44,
                  padding: 0,
                  textAlign: 'center',
                  fontSize: 16,
                  borderWidth: 1,
                  borderRadius: 4,
                  borderColor: name === fault?.name ? NEWCOLORS.errorRed : NEWCOLORS.border,
                  outlineColor: name === fault?.name ? NEWCOLORS.errorRed : focusColour(),
                  color: NEWCOLORS.minor,
                },
                userAccountStore.isPersian && { fontFamily: 'iranSans500', fontWeight: 'normal' },
              ]}
            />,
          ])}
        </View>
      </View>
      {error ? (
        <AppText accessibilityRole="alert" style={{ marginTop: 6, fontSize: 12, color: NEWCOLORS.errorRed }}>
          {error}
        </AppText>
      ) : null}
    </View>
  );
});
