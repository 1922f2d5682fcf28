/*
 * Draws one rounded pill with a given text and fill. It neither translates nor chooses colours,
 * apart from the text colour, which follows isStrong.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface StatePillProps {
  /** Already translated. */
  text: string;
  /**
   * The text colour isn't derived from this, so a dark fill needs isStrong with it to stay
   * readable.
   */
  fill: string;
  /** The fill is dark. */
  isStrong?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One thing that can be said about a document. */
export function StatePill({ text, fill, isStrong = false, style }: StatePillProps) {
  // The caller's style comes last and therefore wins over the pill's own.
  return (
    <View
      style={[
        {
          justifyContent: 'center',
          paddingVertical: 4,
          paddingHorizontal: 6,
          borderRadius: 100,
          backgroundColor: fill,
        },
        style,
      ]}
    >
      <AppText
        style={{
          fontSize: 10,
          textAlign: 'center',
          ...(isStrong ? { color: 'white', fontWeight: '700' } : { color: Palette.neutralDarkest }),
        }}
      >
        {text}
      </AppText>
    </View>
  );
}
