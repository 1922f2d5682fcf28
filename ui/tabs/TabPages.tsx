import { useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import {
  Platform,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { useLatestCallback } from '@/core/useLatestCallback';
import { ReloadsOfTab } from '@/ui/buttons/reloads';
import { SideScroller } from '@/ui/lists/SideScroller';
import { useInert } from '@/ui/look/useInert';

interface TabPagesProps {
  pages: { name: string; content: ReactNode }[];
  activeIndex: number;
  onSwipe: (index: number) => void;
  /** Draws each page when it is first shown, not all of them at once. */
  isLazy?: boolean;
}

/** Pages side by side, to be swiped through. Neither keys nor screen readers get into those out of sight. */
export function TabPages({ pages, activeIndex, onSwipe, isLazy }: TabPagesProps) {
  const window = useWindowDimensions();
  const [{ width, height }, setSize] = useState({ width: window.width, height: 0 });
  const scroller = useRef<ScrollView>(null);
  /** The page to which a press on the strip scrolls, until it is reached. */
  const target = useRef<number>(undefined);
  const shownIndex = useRef(activeIndex);
  const [visited, setVisited] = useState([activeIndex]);
  if (!visited.includes(activeIndex)) setVisited([...visited, activeIndex]);

  /** The offset counts from the left, where from right to left the last page lies. */
  const toPlace = (index: number) => (isRtl() ? pages.length - 1 - index : index);
  const scroll = useLatestCallback((isAnimated: boolean) =>
    scroller.current?.scrollTo({ x: toPlace(activeIndex) * width, animated: isAnimated }),
  );
  useLayoutEffect(() => scroll(false), [scroll]);
  useEffect(() => {
    if (activeIndex === shownIndex.current) return;
    shownIndex.current = activeIndex;
    target.current = activeIndex;
    scroll(true);
  }, [scroll, activeIndex]);

  /** A browser doesn't tell when a swipe ends: a page counts as soon as it fills the width. */
  const followSwipe = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Under another screen the pages have no size and an offset of 0, which isn't a swipe.
    if (nativeEvent.layoutMeasurement.width === 0) return;
    const place = nativeEvent.contentOffset.x / width;
    if (!height || Math.abs(place - Math.round(place)) * width > 1) return;
    const index = toPlace(Math.round(place));
    if (target.current !== undefined && target.current !== index) return;
    target.current = undefined;
    if (index === shownIndex.current || !pages[index]) return;
    shownIndex.current = index;
    onSwipe(index);
  };
  const takeOver = () => {
    target.current = undefined;
  };

  const drawn = pages.map(({ name, content }, index) => (
    <Page key={name} isHidden={index !== activeIndex} style={{ width, height }}>
      {isLazy && !visited.includes(index) ? null : content}
    </Page>
  ));
  return (
    <View
      style={{ flex: 1 }}
      onLayout={({ nativeEvent }) => {
        // Under another screen the pages have no size, so they keep the last one.
        if (nativeEvent.layout.width > 0) setSize(nativeEvent.layout);
      }}
    >
      <SideScroller
        ref={scroller}
        pagingEnabled
        scrollEventThrottle={16}
        onScroll={followSwipe}
        onTouchStart={takeOver}
        onContentSizeChange={() => scroll(false)}
      >
        {isRtl() ? [...drawn].reverse() : drawn}
      </SideScroller>
    </View>
  );
}

/** One swipe turns one page. */
const snapping = Platform.OS === 'web' ? ({ scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object) : null;

interface PageProps {
  isHidden: boolean;
  style: { width: number; height: number };
  children: ReactNode;
}

function Page({ isHidden, style, children }: PageProps) {
  const inert = useInert(isHidden);
  return (
    <View {...inert} style={[style, snapping]}>
      <ReloadsOfTab isActive={!isHidden}>{children}</ReloadsOfTab>
    </View>
  );
}
