/*
 * Puts its children on a gradient that fills the whole panel and takes its colours from the
 * preferences store.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

interface GradientCardProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A flat panel on a soft gradient. */
export const GradientCard = observer(function GradientCard({ style, children }: GradientCardProps) {
  // The gradient is positioned absolutely and comes first, so it takes no room and lies behind the
  // children. The hidden overflow cuts it to the rounded corners.
  const { major, cardBackgroundTop, cardBackgroundBottom } = preferencesStore.NEWCOLORS;
  return (
    <View style={[{ width: '100%', borderRadius: 5, overflow: 'hidden', backgroundColor: major }, style]}>
      <LinearGradient colors={[cardBackgroundTop, cardBackgroundBottom]} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
});
