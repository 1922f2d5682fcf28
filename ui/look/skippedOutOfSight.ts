import { Platform, type ViewStyle } from 'react-native';

/**
 * Lets a browser skip a tall part of a long page while it is out of sight: else every typed letter lays out the whole
 * page. `height` is the part's height until it has been seen.
 */
export const skippedOutOfSight = (height: number): ViewStyle =>
  Platform.OS === 'web' ? ({ contentVisibility: 'auto', containIntrinsicSize: `auto ${height}px` } as ViewStyle) : {};
