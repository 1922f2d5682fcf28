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
  /** How much nearer than a whole page the neighbours stand. */
  offset?: number;
  /** The item in front at the beginning. */
  first?: number;
  dotColour: string;
  /** The first dot stands at the end of the row, and the next slide comes from the other side. */
  isReversed?: boolean;
  /** Is told which item is in front, from the beginning; nothing when there are none. */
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
  // The next one comes from the side to which the dots move on.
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
