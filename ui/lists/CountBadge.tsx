/*
 * Draws a number on a rounded ground, with both colours read during render so that the observer
 * can track them. Zero is drawn like any other number.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';

/** A number in a pill, on a chip or a button. */
export const CountBadge = observer(function CountBadge({ count, size = 28 }: { count: number; size?: number }) {
  const { major, minor } = preferencesStore.NEWCOLORS;
  // Size 28 gives a radius of 14, and longer numbers widen the pill.
  return (
    <View
      style={{
        minWidth: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: 6,
        borderRadius: size / 2,
        backgroundColor: minor,
      }}
    >
      <AppText style={{ fontSize: 12, fontWeight: '500', color: major }}>{count}</AppText>
    </View>
  );
});
