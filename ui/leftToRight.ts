import { Platform, type ViewStyle } from 'react-native';

// A browser takes the direction from an attribute, which its styles follow; Android takes it from the style.
const isWeb = Platform.OS === 'web';

/** With `leftToRightStyle`: lays a view or an input out from left to right, whatever the interface's direction. */
export const leftToRightProps = isWeb ? { dir: 'ltr' as const } : {};
export const leftToRightStyle: Pick<ViewStyle, 'direction'> = isWeb ? {} : { direction: 'ltr' };
