import { Dimensions, Platform, type ViewStyle } from 'react-native';

const window = Dimensions.get('window');

/** The width from which dialogs and grids take their sizes: the window's when the app started, from 400 to 720. */
export const MAX_WIDTH = Math.min(Math.max(window.width, 400), 720);

/**
 * For pages that scroll behind the tab bar: a browser scrolls a focused element only just into view, where the bar
 * would hide it.
 */
export const scrollsBehindTabBar = (Platform.OS === 'web' ? { scrollPaddingBottom: 80 } : {}) as ViewStyle;
