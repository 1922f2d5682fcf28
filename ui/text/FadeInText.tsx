import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '@/ui/look/animate';
import { AppText, type AppTextProps } from './AppText';

/** A short line that fades in where it appears, and is read out. */
export function FadeInText(props: AppTextProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    animate(opacity, 1, 200);
  }, [opacity]);
  return (
    <Animated.View aria-live="polite" style={{ opacity }}>
      <AppText {...props} />
    </Animated.View>
  );
}
