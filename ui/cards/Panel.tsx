import { observer } from 'mobx-react-lite';
import { Pressable, View, type ViewProps } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

interface PanelProps extends ViewProps {
  /** Makes the whole panel pressable. */
  onPress?: () => void;
}

/** An outlined box: a record in a list, or facts that belong together. */
export const Panel = observer(function Panel({ onPress, style, ...view }: PanelProps) {
  const { border, major } = preferencesStore.NEWCOLORS;
  const box = [
    { padding: 12, borderWidth: 1, borderRadius: 16, borderColor: border, backgroundColor: major } as const,
    style,
  ];
  if (!onPress) return <View {...view} style={box} />;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      {...view}
      style={({ pressed }) => [box, pressed && { opacity: 0.5 }]}
    />
  );
});
