import { Animated, Platform } from 'react-native';

/** Animates a value, outside the JavaScript thread where the platform can do that. */
export function animate(value: Animated.Value, toValue: number, duration: number, delay = 0): void {
  Animated.timing(value, {
    toValue,
    duration,
    delay,
    isInteraction: false,
    useNativeDriver: Platform.OS !== 'web',
  }).start();
}
