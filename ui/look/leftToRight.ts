import { Platform, type ViewStyle } from 'react-native';
import { isRtl } from '@/core/platform/direction';

// A browser takes the direction from an attribute, which its styles follow; Android takes it from the style.
const isWeb = Platform.OS === 'web';

/** With `leftToRightStyle`: lays a view or an input out from left to right, whatever the interface's direction. */
export const leftToRightProps = isWeb ? { dir: 'ltr' as const } : {};
export const leftToRightStyle: Pick<ViewStyle, 'direction'> = isWeb ? {} : { direction: 'ltr' };

/** Keeps a number with signs in it, such as a partly hidden one, in its order inside a Persian sentence. */
export const leftToRightText = (text: string) => `\u2066${text}\u2069`;

/** Keeps the numbers in a text that have "-" in them in their order: after Persian letters their groups would turn round. */
export const numbersInOrder = (text: string) => text.replaceAll(/\d+(-\d+)+/g, (number) => leftToRightText(number));

/** Keeps such a number on one line, which a browser would end after any "-" in it. For the screen alone: it adds signs. */
export const numbersOnOneLine = (text: string) => text.replaceAll(/(\d-)(?=\d)/g, '$1\u2060');

/** Keeps a name in the direction of its own first letter inside a sentence of another one. */
export const ownDirection = (name = '') => (name ? `\u2068${name}\u2069` : '');

/**
 * A line that begins with a name, which may be in another language: the name keeps its own direction, the line has that of
 * the interface, where a browser would take the direction of the first letter for both.
 */
export const lineAfterName = (name: string, rest: string) => asInterface(`${ownDirection(name)}${rest}`);

/**
 * The phone numbers that there are, side by side. The first one stands where the interface begins to read: a browser would
 * lay out a line without letters from left to right.
 */
export const phoneNumbers = (...numbers: (string | undefined)[]) =>
  asInterface(numbers.flatMap((number) => (number ? leftToRightText(number) : [])).join(' - '));

/** Gives a line the direction of the interface, whatever its first letter says. */
const asInterface = (line: string) => line && `${isRtl() ? '\u200F' : '\u200E'}${line}`;
