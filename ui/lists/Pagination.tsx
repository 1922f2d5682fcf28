import { observer } from 'mobx-react-lite';
import { Animated, useWindowDimensions, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';

interface PaginationProps {
  dataLength: number;
  /** The horizontal offset of the paged list, not run by the native driver: widths follow it. */
  scrollX: Animated.Value;
  /** The window's, when left out. */
  pageWidth?: number;
}

/** A dot for each page of a carousel, always from left to right; the one in view is a coloured bar. */
export const Pagination = observer(function Pagination({ dataLength, scrollX, pageWidth }: PaginationProps) {
  const window = useWindowDimensions();
  const width = pageWidth ?? window.width;
  const { primary } = preferencesStore.NEWCOLORS;
  return (
    <View aria-hidden style={{ flexDirection: isRtl() ? 'row-reverse' : 'row', justifyContent: 'center' }}>
      {Array.from({ length: dataLength }, (_, index) => {
        const follow = (outputRange: string[] | number[]) =>
          scrollX.interpolate({
            inputRange: [(index - 1) * width, index * width, (index + 1) * width],
            outputRange,
            extrapolate: 'clamp',
          });
        return (
          <Animated.View
            key={index}
            style={{
              width: follow([6, 20, 6]),
              height: 6,
              marginHorizontal: 2,
              borderRadius: 6,
              backgroundColor: follow(['white', primary, 'white']),
            }}
          />
        );
      })}
    </View>
  );
});
