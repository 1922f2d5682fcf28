/*
 * Draws a bar of height 1 in the store's border colour; `style` comes last, so it can override
 * both.
 */
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

/** Parts what belongs together from what follows. */
export const Line = observer(function Line({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[{ height: 1, backgroundColor: preferencesStore.NEWCOLORS.border }, style]} />;
});
