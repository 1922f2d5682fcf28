import { StyleSheet, View, type ViewStyle } from 'react-native';
import { SpinnerRing, TURN_MS, type SpinnerProps } from './SpinnerRing';

// A browser turns it by itself; `Animated` would draw the component anew for every frame.
const styles = StyleSheet.create({
  turning: {
    animationKeyframes: [{ '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }],
    animationDuration: `${TURN_MS}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
});

export function Spinner({ size, colour }: SpinnerProps) {
  return (
    <View style={[{ width: size, height: size }, styles.turning]}>
      <SpinnerRing size={size} colour={colour} />
    </View>
  );
}
