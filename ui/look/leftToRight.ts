import { Platform, type ViewStyle } from 'react-native';

// A browser takes the direction from an attribute, which its styles follow; Android takes it from the style.
const isWeb = Platform.OS === 'web';

/** With `leftToRightStyle`: lays a view or an input out from left to right, whatever the interface's direction. */
export const leftToRightProps = isWeb ? { dir: 'ltr' as const } : {};
export const leftToRightStyle: Pick<ViewStyle, 'direction'> = isWeb ? {} : { direction: 'ltr' };

/** Keeps a number with signs in it, such as a partly hidden one, in its order inside a Persian sentence. */
export const leftToRightText = (text: string) => `\u2066${text}\u2069`;

/** Keeps a name in its place inside a sentence of another language, whichever way either of them runs. */
export const isolatedText = (text: string) => `\u2068${text}\u2069`;
