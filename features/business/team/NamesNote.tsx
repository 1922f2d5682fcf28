import { View } from 'react-native';
import { ownDirection } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

/** What somebody has set up in a business, with what becomes of it once they leave; nothing without any. */
export function NamesNote({ before, names, after }: { before: string; names: readonly string[]; after?: string }) {
  if (!names.length) return null;
  return (
    <View role="note" style={{ gap: 4, marginTop: 12 }}>
      <AppText style={{ fontSize: 12 }}>{before}</AppText>
      {names.map((name, index) => (
        <AppText key={index} style={{ fontSize: 14, fontWeight: '700' }}>
          {ownDirection(name)}
        </AppText>
      ))}
      {after ? <AppText style={{ fontSize: 12 }}>{after}</AppText> : null}
    </View>
  );
}
