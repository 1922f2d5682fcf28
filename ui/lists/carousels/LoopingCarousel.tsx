import { useEffect, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import type { SlidePosition } from './CarouselSlide';
import { LoopingSlides, slideOf } from './LoopingSlides';
import { PageDots } from './PageDots';
import { useLoopingPages } from './useLoopingPages';

/** The neighbours stand a little nearer than a whole page, and are smaller. */
const SCALE = 0.97;

interface LoopingCarouselProps<T> {
  items: readonly T[];
  height: number;
  /** The window's, when left out. */
  width?: number;
  /** How much less than a page's width lies between neighbours. */
  offset?: number;
  /** The item in front at the beginning. */
  first?: number;
  dotColour: string;
  /** The dots run the other way, and so do the slides. */
  isReversed?: boolean;
  /** Called with the item in front, also at the start; with nothing when there are no items. */
  onFront?: (item: T | undefined) => void;
  /** Draws a `CarouselSlide`. */
  renderItem: (item: T, position: SlidePosition) => ReactNode;
}

/** Slides to be swiped round and round. */
export function LoopingCarousel<T>({
  items,
  height,
  width: ownWidth,
  offset = 37,
  first = 0,
  dotColour,
  isReversed = false,
  onFront,
  renderItem,
}: LoopingCarouselProps<T>) {
  const window = useWindowDimensions();
  const width = ownWidth ?? window.width;
  const count = items.length;
  // The slides move in the same direction as the dots.
  const step = (width - offset) * (isRtl() === isReversed ? 1 : -1);
  const pages = useLoopingPages(step, count > 1);
  const itemOf = (slide: number) => slideOf(slide + first, count);
  const current = itemOf(pages.page);
  const front: T | undefined = items[current];

  useEffect(() => onFront?.(front), [front, onFront]);

  return (
    <View>
      <LoopingSlides
        pages={pages}
        step={step}
        count={count}
        width={width}
        height={height}
        scale={SCALE}
        renderSlide={(index, animationValue, isInFront) =>
          renderItem(items[itemOf(index)], { animationValue, isInFront })
        }
      />
      {count > 1 ? (
        <PageDots count={count} current={current} colour={dotColour} onPress={pages.turnOn} isReversed={isReversed} />
      ) : null}
    </View>
  );
}
