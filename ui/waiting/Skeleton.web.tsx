/*
 * Draws the same placeholder block with CSS keyframes, so no effect or animated value is needed
 * here. Both themes' animations are built once, when the module loads, and a render only picks
 * one.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { SkeletonProps } from './Skeleton';
import { skeletonColours, SKELETON_MS } from './skeletonLook';

// A browser pulses it by itself; `Animated` would draw every block anew for every frame.
const pulse = ([from, to]: string[]) =>
  ({
    animationKeyframes: [{ '0%': { backgroundColor: from }, '100%': { backgroundColor: to } }],
    animationDuration: `${SKELETON_MS}ms`,
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  }) as ViewStyle;

/**
 * The keyframes name one direction only; `alternate` plays every second run backwards, so a pulse
 * takes 1400 ms, as in the `Animated` version.
 */
const styles = StyleSheet.create({ light: pulse(skeletonColours.light), dark: pulse(skeletonColours.dark) });

export const Skeleton = observer(function Skeleton({ width, height, style }: SkeletonProps) {
  const theme = preferencesStore.isDarkmode ? 'dark' : 'light';
  return <View aria-hidden style={[{ width, height, borderRadius: 4 }, styles[theme], style]} />;
});
