/*
 * Draws a framed row with a title, an optional word and a switch mark, and reports a press
 * anywhere on it. It holds no state, so the mark moves once the caller passes the new `value`. The
 * mark is hidden from screen readers, which leaves the row as the one switch they meet.
 */
import { observer } from 'mobx-react-lite';
import { TouchableOpacity, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';
import { SwitchMark } from './SwitchMark';

interface SwitchRowProps {
  title: string;
  value: boolean;
  /** A short word before the switch, such as "yes". */
  valueText?: string;
  /**
   * Gets the state that is wanted, the opposite of the current `value`.
   */
  onValueChange: (value: boolean) => void;
  /**
   * A note below the title. With it the row gets vertical padding of 11 and grows with the text;
   * without it the title is centred in the minimum height of 48.
   */
  helperText?: string;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Comes after the row's own style, so it can replace the width, margin or border.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A setting that is on or off, switched by a tap anywhere on its row. */
export const SwitchRow = observer(function SwitchRow({
  title,
  value,
  valueText,
  onValueChange,
  helperText,
  titleStyle,
  containerStyle,
}: SwitchRowProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel={title}
      aria-checked={value}
      activeOpacity={0.7}
      onPress={() => onValueChange(!value)}
      style={[
        {
          width: '100%',
          minHeight: 48,
          marginTop: 16,
          paddingHorizontal: 16,
          paddingVertical: helperText ? 11 : 0,
          justifyContent: helperText ? 'flex-start' : 'center',
          borderWidth: 1,
          borderRadius: 10,
          borderColor: value ? NEWCOLORS.minor : NEWCOLORS.border,
        },
        containerStyle,
      ]}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <AppText style={[{ flex: 1, marginEnd: 16, fontSize: 14 }, titleStyle]}>{title}</AppText>
        {valueText ? <AppText style={{ marginEnd: 16, fontSize: 14 }}>{valueText}</AppText> : null}
        <SwitchMark isOn={value} />
      </View>
      {helperText ? (
        <AppText style={{ marginTop: 4, fontSize: 10, color: NEWCOLORS.neutralDarker }}>{helperText}</AppText>
      ) : null}
    </TouchableOpacity>
  );
});
