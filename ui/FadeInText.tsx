import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { AppText, type AppTextProps } from './AppText';

/** A short line that fades in where it appears, and is read out. */
export function FadeInText(props: AppTextProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 200, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [opacity]);
  return (
    <Animated.View aria-live="polite" style={{ opacity }}>
      <AppText {...props} />
    </Animated.View>
  );
}
