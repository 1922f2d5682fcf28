import { observer } from 'mobx-react-lite';
import { Platform, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { alignStart } from '@/ui/look/alignment';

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

const LONG_WORD = /\S{20}/;
/** Lets a browser break an address or a link at any letter, to keep it in its row. Android does so by itself. */
const breaking = { wordWrap: 'anywhere' } as TextStyle;
const isBreaking = (children: TextProps['children']) =>
  Platform.OS === 'web' && typeof children === 'string' && LONG_WORD.test(children);

/** The base of every text: the theme's colour, start-aligned, and in Persian the cut of the Persian font by weight. */
export const AppText = observer(function AppText({ style, showText, ...props }: AppTextProps) {
  const { isPersian } = userAccountStore;
  return (
    <Text
      {...props}
      testID={showText ? 'maskedText' : 'unmaskedText'}
      style={[
        { textAlign: alignStart, color: preferencesStore.NEWCOLORS.minor },
        isPersian && { fontSize: 12 },
        isBreaking(props.children) && breaking,
        style,
        isPersian && { fontFamily: persianFontFamily(checkFontWeight(style)), fontWeight: 'normal' },
      ]}
    />
  );
});
