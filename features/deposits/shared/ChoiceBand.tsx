import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { alignEnd } from '@/ui/look/alignment';
import { AppText } from '@/ui/text/AppText';

interface ChoiceBandProps {
  label: string;
  value?: string;
  /** The value may be long: it has a line of its own. */
  isBelow?: boolean;
}

/** One of the choices, in the summary of a step body with the usual inset. Without a value there is nothing to see. */
export const ChoiceBand = observer(function ChoiceBand({ label, value, isBelow }: ChoiceBandProps) {
  if (!value) return null;
  return (
    <View
      style={{
        minHeight: 48,
        flexDirection: isBelow ? 'column' : 'row',
        alignItems: isBelow ? 'stretch' : 'center',
        justifyContent: 'space-between',
        gap: isBelow ? 4 : 12,
        marginHorizontal: -16,
        paddingHorizontal: 16,
        paddingVertical: isBelow ? 8 : 4,
        backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
      }}
    >
      <AppText style={{ fontSize: 12 }}>{label}</AppText>
      <AppText style={[{ flexShrink: 1, fontSize: 14, fontWeight: '500' }, !isBelow && { textAlign: alignEnd }]}>
        {value}
      </AppText>
    </View>
  );
});
