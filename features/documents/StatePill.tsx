import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface StatePillProps {
  /** Already translated. */
  text: string;
  fill: string;
  /** The fill is dark. */
  isStrong?: boolean;
  style?: StyleProp<ViewStyle>;
}

const styles = StyleSheet.create({
  pill: { justifyContent: 'center', paddingVertical: 4, paddingHorizontal: 6, borderRadius: 100 },
  text: { fontSize: 10, textAlign: 'center', color: Palette.neutralDarkest },
  strong: { color: 'white', fontWeight: '700' },
});

/** One thing that can be said about a document. */
export function StatePill({ text, fill, isStrong = false, style }: StatePillProps) {
  return (
    <View style={[styles.pill, { backgroundColor: fill }, style]}>
      <AppText style={[styles.text, isStrong && styles.strong]}>{text}</AppText>
    </View>
  );
}
