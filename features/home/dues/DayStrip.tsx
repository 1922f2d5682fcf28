import { useCallback, useLayoutEffect, useRef, type ReactNode } from 'react';
import { View, type ScrollView } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { SideScroller } from '@/ui/lists/SideScroller';
import { STRIP_MARGIN, useDateItemWidth } from './DateItem';

interface DayStripProps {
  count: number;
  pickedIndex: number;
  children: ReactNode;
}

/** The days of a month side by side. It keeps the picked day third in view, but for the first days of a month. */
export function DayStrip({ count, pickedIndex, children }: DayStripProps) {
  const scroller = useRef<ScrollView>(null);
  const hasLaidOut = useRef(false);
  const itemWidth = useDateItemWidth();
  const firstVisible = pickedIndex > 2 ? pickedIndex - 2 : 0;
  // The offset counts from the left, where the end of the month lies from right to left.
  const x = (isRtl() ? count - 5 - firstVisible : firstVisible) * itemWidth;
  const scroll = useCallback(() => {
    scroller.current?.scrollTo({ x: Math.max(x, 0), animated: hasLaidOut.current });
  }, [x]);
  useLayoutEffect(scroll, [scroll]);
  return (
    <SideScroller
      ref={scroller}
      style={{ marginHorizontal: STRIP_MARGIN }}
      onContentSizeChange={() => {
        scroll();
        hasLaidOut.current = true;
      }}
    >
      <View accessibilityRole="radiogroup" style={{ flexDirection: 'row' }}>
        {children}
      </View>
    </SideScroller>
  );
}
