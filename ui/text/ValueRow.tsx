/*
 * Draws a label and, unless it is empty or left out, its value: side by side with the value
 * aligned to the end, or stacked when `isBelow` is set.
 */
import { View } from 'react-native';
import type { ChangeFact } from '@/core/request/openChanges';
import { alignEnd } from '@/ui/look/alignment';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

/** One fact of a transaction. */
export function ValueRow({ label, value = '', isNumber, isBelow }: ChangeFact) {
  // A value of '0' is still drawn, since among strings only the empty one is falsy.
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
