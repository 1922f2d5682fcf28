/*
 * Draws a placeholder block whose background swings between the two colours of the current theme.
 * An effect loops `level` between 0 and 1, and each render maps that value to colours. The theme
 * is read during render, so a switch changes the colours while the loop runs on.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Animated, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { skeletonColours, SKELETON_MS } from './skeletonLook';

export interface SkeletonProps {
  width?: DimensionValue;
  height?: DimensionValue;
  style?: StyleProp<ViewStyle>;
}

/** A pulsing block in the place of what is being loaded. */
export const Skeleton = observer(function Skeleton({ width, height, style }: SkeletonProps) {
  const [level] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = (toValue: number) => Animated.timing(level, { toValue, duration: SKELETON_MS, useNativeDriver: true });
    // Going back to 0 before the loop restarts avoids a jump in colour; a full pulse takes two
    // runs, 1400 ms.
    const pulse = Animated.loop(Animated.sequence([run(1), run(0)]));
    pulse.start();
    return () => pulse.stop();
  }, [level]);
  const outputRange = skeletonColours[preferencesStore.isDarkmode ? 'dark' : 'light'];
  const backgroundColor = level.interpolate({ inputRange: [0, 1], outputRange });
  return <Animated.View aria-hidden style={[{ width, height, borderRadius: 4, backgroundColor }, style]} />;
});
