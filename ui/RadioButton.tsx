import { observer } from 'mobx-react-lite';
import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/app/stores/preferences';
import { AppText } from './AppText';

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
export const RadioButton = observer(function RadioButton({
  onPress,
  label,
  labelStyle,
  status,
  color = preferencesStore.NEWCOLORS.primary,
  uncheckedColor = preferencesStore.NEWCOLORS.neutralDark,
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
      <View
        style={{
          width: 20,
          height: 20,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 2,
          borderRadius: 10,
          borderColor: isChecked ? color : uncheckedColor,
        }}
      >
        {isChecked ? <View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: color }} /> : null}
      </View>
      {reverse ? text : null}
    </Pressable>
  );
});
