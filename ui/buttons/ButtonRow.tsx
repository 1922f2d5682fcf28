import { Children, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

/** Buttons side by side, each as wide as the others: the way out first, the main one last. */
export function ButtonRow({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[{ flexDirection: 'row', gap: 16 }, style]}>
      {Children.map(children, (button) => (button ? <View style={{ flex: 1 }}>{button}</View> : null))}
    </View>
  );
}
