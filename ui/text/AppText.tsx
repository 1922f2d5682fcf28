import { observer } from 'mobx-react-lite';
import { Platform, StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { alignStart } from '@/ui/look/alignment';
import { themedStyles } from '@/ui/look/themedStyles';

type Styles = StyleProp<TextStyle>;

export interface AppTextProps extends TextProps {
  /** Text that a session recording must hide is marked so by its test identifier. */
  showText?: boolean;
}

const PERSIAN_FAMILIES: Record<string, string> = { 500: 'iranSans500', 700: 'iranSans700', 900: 'iranSans900' };

/** The family that carries a weight in the Persian interface. */
export function persianFontFamily(weight?: TextStyle['fontWeight']): string {
  return (typeof weight === 'string' && PERSIAN_FAMILIES[weight]) || 'iranSans400';
}

/** A list's first entry that names a weight decides, whatever comes after it. */
function checkFontWeight(style: Styles): TextStyle['fontWeight'] {
  const entries = Array.isArray(style) ? (style as (TextStyle | undefined)[]) : [style as TextStyle | undefined];
  return entries.find((entry) => entry && typeof entry === 'object' && entry.fontWeight)?.fontWeight;
}

const themed = themedStyles(({ minor }) => ({ text: { textAlign: alignStart, color: minor } }));
const styles = StyleSheet.create({
  persian: { fontSize: 12 },
  /** Lets a browser break long addresses and links anywhere, as Android does by itself. */
  breaking: { wordWrap: 'anywhere' },
  /**
   * A browser cuts one-lined texts at all sides. Below the line that takes dots and tails away from Persian letters which
   * another font draws, as names in the English interface.
   */
  oneLined: { minWidth: 0, overflowX: 'clip', overflowY: 'visible' },
});
const families = StyleSheet.create(
  Object.fromEntries(
    ['iranSans400', ...Object.values(PERSIAN_FAMILIES)].map((fontFamily) => [
      fontFamily,
      { fontFamily, fontWeight: 'normal' as const },
    ]),
  ),
);

const LONG_WORD = /\S{20}/;
const isBreaking = (children: TextProps['children']) =>
  Platform.OS === 'web' && typeof children === 'string' && LONG_WORD.test(children);

/** Draws an `AppText` within an observer, which spares the text one of its own. */
export function drawText({ style, showText, ...props }: AppTextProps) {
  const { isPersian } = userAccountStore;
  return (
    <Text
      {...props}
      testID={showText ? 'maskedText' : 'unmaskedText'}
      style={[
        themed().text,
        isPersian && styles.persian,
        isBreaking(props.children) && styles.breaking,
        Platform.OS === 'web' && props.numberOfLines === 1 && styles.oneLined,
        style,
        isPersian && families[persianFontFamily(checkFontWeight(style))],
      ]}
    />
  );
}

/** The base of every text: the theme's colour, start-aligned, and in Persian the cut of the Persian font by weight. */
export const AppText = observer(function AppText(props: AppTextProps) {
  return drawText(props);
});
