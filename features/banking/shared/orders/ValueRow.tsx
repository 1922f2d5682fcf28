import { View } from 'react-native';
import { alignEnd } from '@/ui/look/alignment';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

export interface ValueRowProps {
  /** Already translated. */
  label: string;
  /** Without one the label stands alone. */
  value?: string;
  /** It is a number of a card, an account or a transaction. */
  isNumber?: boolean;
  /** The value may be long: it has a line of its own. */
  isBelow?: boolean;
}

/** One fact of a transaction. */
export function ValueRow({ label, value = '', isNumber, isBelow }: ValueRowProps) {
  return (
    <View style={{ flexDirection: isBelow ? 'column' : 'row', justifyContent: 'space-between', gap: isBelow ? 4 : 16 }}>
      <AppText style={{ fontSize: 12 }}>{label}</AppText>
      {value ? (
        <AppText style={[{ flexShrink: 1, fontSize: 12, fontWeight: '700' }, !isBelow && { textAlign: alignEnd }]}>
          {isNumber ? leftToRightText(value) : value}
        </AppText>
      ) : null}
    </View>
  );
}
