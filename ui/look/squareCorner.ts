import type { ViewStyle } from 'react-native';
import { isRtl } from '@/core/platform/direction';

/** Takes the rounding off one corner, named as seen on the screen: Android would swap left and right by itself. */
export function squareCorner(edge: 'Top' | 'Bottom', side: 'left' | 'right'): ViewStyle {
  const isStart = (side === 'right') === isRtl();
  return { [`border${edge}${isStart ? 'Start' : 'End'}Radius`]: 0 };
}
