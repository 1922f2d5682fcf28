import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';

/** Mirrors the layout of what it holds in a browser; on Android the platform does it. */
export function DirectionView({ children }: { children: ReactNode }) {
  const direction = Platform.OS === 'web' ? { dir: isRtl() ? 'rtl' : 'ltr' } : undefined;
  return (
    <View {...direction} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
