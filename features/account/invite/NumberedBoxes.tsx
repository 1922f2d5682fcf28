import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface NumberedBoxesProps {
  /** Already translated, like the texts. */
  title: string;
  texts: string[];
}

/** A heading, and under it short texts that are counted. */
export const NumberedBoxes = observer(function NumberedBoxes({ title, texts }: NumberedBoxesProps) {
  return (
    <View style={{ gap: 8 }}>
      <AppText accessibilityRole="header" style={{ marginBottom: 4, fontSize: 16, fontWeight: '900' }}>
        {title}
      </AppText>
      {texts.map((text, index) => (
        <View
          key={text}
          style={{
            minHeight: 56,
            flexDirection: 'row',
            alignItems: 'center',
            gap: 12,
            padding: 12,
            borderRadius: 16,
            backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
          }}
        >
          <Badge size={32} radius={10} fill={Palette.primary}>
            <AppText style={{ fontSize: 14, fontWeight: '900', color: Palette.neutralDarkest }}>{index + 1}</AppText>
          </Badge>
          <AppText style={{ flex: 1, fontSize: 14, lineHeight: 22 }}>{text}</AppText>
        </View>
      ))}
    </View>
  );
});
