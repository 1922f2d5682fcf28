import { observer } from 'mobx-react-lite';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

/** The soft ground of the tab screens; a screen puts it first inside its own frame. */
export const GradientBackground = observer(function GradientBackground() {
  const { NEWCOLORS } = preferencesStore;
  return (
    <LinearGradient
      pointerEvents="none"
      colors={[NEWCOLORS.backgroundBottom, NEWCOLORS.backgroundTop]}
      style={StyleSheet.absoluteFill}
    />
  );
});
