import { Pressable, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { RadioMark } from './RadioMark';

interface RadioButtonProps {
  onPress: () => void;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  status: 'checked' | 'unchecked';
  color?: string;
  uncheckedColor?: string;
  /** Puts the circle before the label. */
  reverse?: boolean;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader says where there is no label. */
  accessibilityLabel?: string;
}

/** One option of a group; the caller knows which one is chosen. */
export function RadioButton({
  onPress,
  label,
  labelStyle,
  status,
  color,
  uncheckedColor,
  reverse,
  style,
  accessibilityLabel = label,
}: RadioButtonProps) {
  const isChecked = status === 'checked';
  const text = label ? <AppText style={[{ flexShrink: 1, fontSize: 14 }, labelStyle]}>{label}</AppText> : null;
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isChecked}
      onPress={() => onPress()}
      style={[{ minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5 }, style]}
    >
      {reverse ? null : text}
      <RadioMark isChecked={isChecked} color={color} uncheckedColor={uncheckedColor} />
      {reverse ? text : null}
    </Pressable>
  );
}
