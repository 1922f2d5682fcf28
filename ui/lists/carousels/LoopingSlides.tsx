import type { ReactNode } from 'react';
import { Animated, Platform, View, type ViewStyle } from 'react-native';
import type { useLoopingPages } from './useLoopingPages';

/** How far a slide is from the middle: -1, 0 and 1 are before, in and after it. */
export type SlidePlace = Animated.AnimatedInterpolation<number>;

interface LoopingSlidesProps {
  pages: ReturnType<typeof useLoopingPages>;
  /** The one that `pages` was made with. */
  step: number;
  count: number;
  width: number;
  height: number;
  /** The neighbours' size. */
  scale: number;
  renderSlide: (index: number, place: SlidePlace, isInFront: boolean) => ReactNode;
}

// Keeps a browser from handling sideways moves itself.
const frame = (
  Platform.OS === 'web' ? { overflow: 'clip', touchAction: 'pan-y' } : { overflow: 'hidden' }
) as ViewStyle;

/** The slide for a page number, which grows or falls without end. */
export const slideOf = (page: number, count: number) => ((page % count) + count) % count;

/** Slides that are swiped in an endless circle. The neighbours are a little smaller than the one in the middle. */
export function LoopingSlides({ pages, step, count, width, height, scale, renderSlide }: LoopingSlidesProps) {
  const { page, position, panHandlers } = pages;
  const shown = count > 1 ? [page - 1, page, page + 1] : Array.from({ length: count }, () => page);
  return (
    <View style={[{ width, height }, frame]} {...panHandlers}>
      {shown.map((slide) => {
        const place = position.interpolate({ inputRange: [slide - 1, slide + 1], outputRange: [1, -1] });
        return (
          <Animated.View
            key={slide}
            style={{
              position: 'absolute',
              start: 0,
              width,
              height,
              // The slide in front covers the others where they overlap.
              zIndex: slide === page ? 1 : 0,
              transform: [
                { translateX: place.interpolate({ inputRange: [-1, 1], outputRange: [-step, step] }) },
                { scale: place.interpolate({ inputRange: [-1, 0, 1], outputRange: [scale, 1, scale] }) },
              ],
            }}
          >
            {renderSlide(slideOf(slide, count), place, slide === page)}
          </Animated.View>
        );
      })}
    </View>
  );
}
