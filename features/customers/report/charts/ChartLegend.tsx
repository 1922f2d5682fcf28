/*
 * Lists a chart's colours in a row that wraps, a dot and a label for each entry; labels are shown
 * as they come, so callers translate them and pass the colours that they draw with.
 */
import { View } from 'react-native';
import { AppText } from '@/ui/text/AppText';

/** What the colours of a chart stand for. */
export function ChartLegend({ entries }: { entries: readonly { colour: string; label: string | number }[] }) {
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8, paddingHorizontal: 16 }}>
      {entries.map(({ colour, label }, index) => (
        <View key={index} style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
          <View style={{ width: 12, height: 12, borderRadius: 6, backgroundColor: colour }} />
          <AppText style={{ fontSize: 12 }}>{label}</AppText>
        </View>
      ))}
    </View>
  );
}
