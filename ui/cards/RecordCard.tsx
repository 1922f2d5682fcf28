import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

interface RecordCardProps {
  /** Makes the whole card pressable. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The card of a record in a list: its picture, what it is, and its buttons side by side. */
export const RecordCard = observer(function RecordCard({ onPress, style, children }: RecordCardProps) {
  const { border, major } = preferencesStore.NEWCOLORS;
  const card: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: border,
    backgroundColor: major,
  };
  if (!onPress) return <View style={[card, style]}>{children}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [card, style, pressed && { opacity: 0.5 }]}
    >
      {children}
    </Pressable>
  );
});
