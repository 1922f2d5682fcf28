import { startTransition, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

const scrollerOf = (element: Element | null): Element | null =>
  element && !/auto|scroll/.test(getComputedStyle(element).overflow) ? scrollerOf(element.parentElement) : element;

/**
 * For one of many parts of a scrolled page. What is more than a screen away from what is in sight need not exist in a
 * browser, as long as its place is kept:
 *
 *   const { ref, isNear, place } = useNearness({ height: 150 }, index < 5);
 *   <View ref={ref} style={[box, place]}>{isNear ? content : null}</View>
 *
 * `size` is what the part takes until it has been seen. Where the platform can't tell, every part is near.
 */
export function useNearness(size: { height: number }, isNearAtFirst: boolean) {
  const ref = useRef<View>(null);
  const [place, setPlace] = useState(isNearAtFirst || typeof IntersectionObserver === 'undefined' ? undefined : size);
  useEffect(() => {
    const element = ref.current as unknown as Element | null;
    if (!element || typeof IntersectionObserver === 'undefined') return undefined;
    const observer = new IntersectionObserver(
      (changes) => {
        const { isIntersecting, boundingClientRect } = changes.at(-1)!;
        if (isIntersecting) startTransition(() => setPlace(undefined));
        // Keeps parts of a covered page, which have no size, and the part that has the focus.
        else if (boundingClientRect.height > 0 && !element.contains(document.activeElement)) {
          startTransition(() => setPlace((before) => before ?? { height: boundingClientRect.height }));
        }
      },
      { root: scrollerOf(element.parentElement), rootMargin: '100%' },
    );
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  return { ref, isNear: !place, place };
}
