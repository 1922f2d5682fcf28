/*
 * Turns a `SpinnerRing` by looping `turn` from 0 to 1 while the component is mounted.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { SpinnerRing, TURN_MS, type SpinnerProps } from './SpinnerRing';

/** The turning ring that stands for waiting. */
export function Spinner({ size, colour }: SpinnerProps) {
  const turn = useState(() => new Animated.Value(0))[0];
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: TURN_MS, easing: Easing.linear, useNativeDriver: true }),
    );
    loop.start();
    return () => loop.stop();
  }, [turn]);
  // 0 and 360 degrees look the same, so the restart of the loop can't be seen; with linear easing,
  // 225 ms of the 900 give 90 degrees.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={{ width: size, height: size, transform: [{ rotate }] }}>
      <SpinnerRing size={size} colour={colour} />
    </Animated.View>
  );
}
