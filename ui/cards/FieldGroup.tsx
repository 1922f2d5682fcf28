/*
 * Draws a bordered box around its children, with the border colour read from the store during the
 * render, where the observer can track it. `style` comes last and can override the spacing and the
 * frame.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

interface FieldGroupProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A frame around fields that belong together. */
export const FieldGroup = observer(function FieldGroup({ style, children }: FieldGroupProps) {
  const { border } = preferencesStore.NEWCOLORS;
  return (
    <View style={[{ marginTop: 16, padding: 12, borderWidth: 1, borderRadius: 10, borderColor: border }, style]}>
      {children}
    </View>
  );
});
