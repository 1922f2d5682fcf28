/*
 * One looping value, `progress`, runs evenly from 0 to 3 and drives all three dots, each of which
 * derives its opacity from it. The loop starts once the dots are mounted and stops when they go.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, View } from 'react-native';
import { Palette } from '@/ui/look/Palette';

const DOTS = [0, 1, 2];
const ROUND_MS = 1200;

/** Three dots that light up one after the other, 42 by 14. */
export function ConnectingDots() {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(progress, {
        toValue: DOTS.length,
        duration: ROUND_MS,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [progress]);
  // Each dot peaks half a step after its own index and is faint a full step to either side. At 600
  // ms `progress` is 1.5: dot 1 has opacity 1, dots 0 and 2 have 0.25.
  return (
    <View
      style={{ width: 42, height: 14, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}
    >
      {DOTS.map((dot) => (
        <Animated.View
          key={dot}
          style={{
            width: 10,
            height: 10,
            borderRadius: 5,
            backgroundColor: Palette.primaryDark,
            opacity: progress.interpolate({
              inputRange: [dot - 0.5, dot + 0.5, dot + 1.5],
              outputRange: [0.25, 1, 0.25],
              extrapolate: 'clamp',
            }),
          }}
        />
      ))}
    </View>
  );
}
