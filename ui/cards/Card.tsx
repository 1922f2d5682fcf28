/*
 * Draws its children on a panel in theme colours, as a plain view or, given `onPress`, as one
 * large button.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

interface CardProps {
  style?: StyleProp<ViewStyle>;
  /** Makes the whole card pressable. */
  onPress?: () => void;
  children?: ReactNode;
}

/** A raised panel. */
export const Card = observer(function Card({ style, onPress, children }: CardProps) {
  const { major, minor } = preferencesStore.NEWCOLORS;
  // The 33 appended to `minor` is a hex alpha, 51 of 255 or 20%, so `minor` has to be a six-digit
  // hex colour.
  const panel: ViewStyle = {
    width: '100%',
    borderRadius: 5,
    backgroundColor: major,
    boxShadow: `0 1px 3px ${minor}33`,
  };
  if (!onPress) return <View style={[panel, style]}>{children}</View>;
  // The pressed opacity comes last, so it wins over one in the caller's `style`.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [panel, style, pressed && { opacity: 0.7 }]}
    >
      {children}
    </Pressable>
  );
});
