import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar, StyleSheet, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useInsets } from '@/ui/look/useInsets';

/** The brand's green under the screens that a signed-out user sees, the same in both themes. */
export const GreenGround = observer(function GreenGround({ children }: { children: ReactNode }) {
  const { landingGreen, bottomGreen } = preferencesStore.NEWCOLORS;
  const { top } = useInsets();
  return (
    <View style={{ flex: 1, backgroundColor: landingGreen, paddingTop: top }}>
      <StatusBar barStyle="dark-content" />
      <LinearGradient colors={[landingGreen, bottomGreen]} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
});
