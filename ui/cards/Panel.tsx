import { observer } from 'mobx-react-lite';
import { Pressable, View, type ViewProps } from 'react-native';
import { themedStyles } from '@/ui/look/themedStyles';

interface PanelProps extends ViewProps {
  /** Makes the whole panel pressable. */
  onPress?: () => void;
}

const themed = themedStyles(({ border, major }) => ({
  box: { padding: 12, borderWidth: 1, borderRadius: 16, borderColor: border, backgroundColor: major },
  pressed: { opacity: 0.5 },
}));

/** An outlined box: a record in a list, or facts that belong together. */
export const Panel = observer(function Panel({ onPress, style, ...view }: PanelProps) {
  const styles = themed();
  if (!onPress) return <View {...view} style={[styles.box, style]} />;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      {...view}
      style={({ pressed }) => [styles.box, style, pressed && styles.pressed]}
    />
  );
});
