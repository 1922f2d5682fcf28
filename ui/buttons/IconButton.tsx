import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { pressOnce } from '@/ui/look/heldPresses';
import { newTry } from '@/ui/toasts/toasts';

interface IconButtonProps {
  icon: IconName;
  /** What a screen reader says. */
  label: string;
  /** The result is waited for where it takes a row away. */
  onPress: () => unknown;
  size?: number;
  color?: string;
  /** Any colour, where `color` only chooses between the dark and the light one. */
  ink?: string;
  disabled?: boolean;
  /** It shows or hides something, which shows now or doesn't. */
  isExpanded?: boolean;
  style?: StyleProp<ViewStyle>;
}

const REMOVES = /^delete|^close-circle-red$/;

/**
 * A bare icon that acts. It takes 40 × 40 of the layout and answers to touches on 44 × 44. What removes something acts
 * once: the next row moves under the finger, or what chooses another file lies there.
 */
export function IconButton({
  icon,
  label,
  onPress,
  size = 24,
  color,
  ink,
  disabled,
  isExpanded,
  style,
}: IconButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-expanded={isExpanded}
      disabled={disabled}
      onPress={newTry(REMOVES.test(icon) ? () => pressOnce(onPress) : onPress)}
      style={({ pressed }) => [
        { width: 44, height: 44, margin: -2, alignItems: 'center', justifyContent: 'center' },
        (pressed || disabled) && { opacity: 0.3 },
        style,
      ]}
    >
      <AppIcon name={icon} size={size} color={color} ink={ink} />
    </Pressable>
  );
}
