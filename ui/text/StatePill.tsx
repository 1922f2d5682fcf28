import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Palette } from '@/ui/look/Palette';
import { AppText } from './AppText';

export interface PillLook {
  fill: string;
  border?: string;
  /** The colour of the text; the border's when left out, and dark without one. */
  ink?: string;
  fontWeight?: TextStyle['fontWeight'];
}

interface StatePillProps {
  /** Already translated. */
  text: string;
  look: PillLook;
  isLarge?: boolean;
  style?: StyleProp<ViewStyle>;
}

const styles = StyleSheet.create({
  pill: { justifyContent: 'center', paddingVertical: 4, paddingHorizontal: 6, borderRadius: 100 },
  outlined: { paddingVertical: 3, paddingHorizontal: 10, borderWidth: 1 },
  large: { paddingVertical: 5, paddingHorizontal: 12 },
  text: { fontSize: 10, textAlign: 'center', color: Palette.neutralDarkest },
  largeText: { fontSize: 12 },
});

/** How a record stands, or one thing that can be said of it. */
export function StatePill({ text, look, isLarge = false, style }: StatePillProps) {
  const { fill, border, ink = border, fontWeight } = look;
  return (
    <View
      style={[
        styles.pill,
        border ? [styles.outlined, { borderColor: border }] : null,
        isLarge && styles.large,
        { backgroundColor: fill },
        style,
      ]}
    >
      <AppText style={[styles.text, isLarge && styles.largeText, ink ? { color: ink } : null, { fontWeight }]}>
        {text}
      </AppText>
    </View>
  );
}
