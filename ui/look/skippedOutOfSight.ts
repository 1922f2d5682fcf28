import { Platform, type ViewStyle } from 'react-native';

/**
 * Lets a browser leave out what a tall part of a long page holds as long as it is out of sight: otherwise each letter that
 * is typed lays out the whole page. `height` is what the part takes until it has been seen.
 */
export const skippedOutOfSight = (height: number): ViewStyle =>
  Platform.OS === 'web' ? ({ contentVisibility: 'auto', containIntrinsicSize: `auto ${height}px` } as ViewStyle) : {};
