import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { Pagination } from '@/ui/lists/Pagination';
import { SideScroller } from '@/ui/lists/SideScroller';

interface SlideCarouselProps {
  /** Each as wide as the carousel. A slide that draws nothing takes no room, but still has a dot and a turn. */
  slides: ReactNode[];
  /** The window's, when left out. */
  width?: number;
  /** The place of the slide that it begins with. */
  first?: number;
  /** Where the page dots stand: in the upper corner, more closely framed there, in the middle of the lower edge, or below it. */
  dots?: 'over' | 'corner' | 'edge' | 'below';
  /** The screen's own, so that the slides stop while another screen covers it. */
  navigation: { isFocused: () => boolean };
}

const TURN_MS = 10_000;

const dotPlaces = {
  over: { position: 'absolute', top: 16, start: 16 },
  corner: { position: 'absolute', top: 20, start: 20, padding: 3 },
  edge: { position: 'absolute', bottom: 8, alignSelf: 'center' },
  below: { alignSelf: 'center', marginTop: 8 },
} as const;

/** Slides to be swiped through, which turn by themselves as long as they are left alone. */
export function SlideCarousel({ slides, width: ownWidth, first = 0, dots, navigation }: SlideCarouselProps) {
  const window = useWindowDimensions();
  const width = ownWidth ?? window.width;
  const scroller = useRef<ScrollView>(null);
  const [scrollX] = useState(() => new Animated.Value(0));
  const [current, setCurrent] = useState(first);
  const [furthest, setFurthest] = useState(first);
  if (current > furthest) setFurthest(current);
  const count = slides.length;

  useEffect(() => {
    const scrollToNextSlide = () => {
      // Nobody sees hidden slides, and browsers don't scroll them.
      if (!navigation.isFocused()) return;
      const next = (current + 1) % count;
      scroller.current?.scrollTo({ x: next * width, animated: true });
      setCurrent(next);
    };
    const timer = setInterval(scrollToNextSlide, TURN_MS);
    return () => clearInterval(timer);
  }, [current, count, width, navigation]);

  /** Browsers don't report the end of a swipe, so a slide counts once it fills its place. */
  const followSwipe = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    const nearest = Math.round(x / width);
    if (Math.abs(x - nearest * width) <= 1) setCurrent(nearest);
  };

  return (
    <View>
      <SideScroller
        ref={scroller}
        pagingEnabled
        scrollEventThrottle={16}
        onLayout={() => scroller.current?.scrollTo({ x: current * width, animated: false })}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
          useNativeDriver: false,
          listener: followSwipe,
        })}
      >
        {/* The pictures of a slide are fetched when it comes next. */}
        {slides.map((slide, index) => (slide && index > furthest + 1 ? <View key={index} style={{ width }} /> : slide))}
      </SideScroller>
      {dots ? (
        <View
          style={[
            { padding: 6, borderRadius: 10, backgroundColor: '#0000004f', pointerEvents: 'none' },
            dotPlaces[dots],
          ]}
        >
          <Pagination dataLength={count} scrollX={scrollX} pageWidth={width} />
        </View>
      ) : null}
    </View>
  );
}
