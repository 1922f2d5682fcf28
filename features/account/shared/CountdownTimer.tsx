import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { formatCountdown, useCountdown } from './useCountdown';

interface CountdownTimerProps {
  seconds: number;
  /** When the countdown began, in milliseconds; otherwise it begins when it is first shown. */
  startTime?: number;
  /** Called at zero. */
  callback: () => void;
  textStyle?: StyleProp<TextStyle>;
  showOnlySeconds?: boolean;
}

/** The time left, as text. */
export function CountdownTimer({
  seconds,
  startTime,
  callback,
  textStyle,
  showOnlySeconds = false,
}: CountdownTimerProps) {
  const left = useCountdown(seconds, startTime, callback);
  return (
    <AppText
      accessibilityRole="timer"
      style={StyleSheet.flatten([
        { color: 'white', writingDirection: 'ltr', fontVariant: ['tabular-nums'] },
        textStyle,
      ])}
    >
      {showOnlySeconds ? left : formatCountdown(left)}
    </AppText>
  );
}
