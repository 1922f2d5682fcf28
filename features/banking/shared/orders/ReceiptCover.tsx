import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { AccessibilityInfo, Animated, AppState, StyleSheet, useWindowDimensions } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { animate } from '@/ui/look/animate';

const DELAY_MS = 200;
const SLIDE_MS = 3500;

/** Lies over a new receipt and slides down from it. It takes no touches, and is gone as soon as the app is left. */
export const ReceiptCover = observer(function ReceiptCover() {
  const { height } = useWindowDimensions();
  const [isOver, setIsOver] = useState(false);
  const offset = useRef(new Animated.Value(0)).current;
  const distance = useRef(height + 500).current;

  useEffect(() => {
    const end = () => setIsOver(true);
    void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => isReduced && end(), end);
    animate(offset, distance, SLIDE_MS, DELAY_MS);
    const timer = setTimeout(end, DELAY_MS + SLIDE_MS);
    const subscription = AppState.addEventListener('change', end);
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [offset, distance]);

  if (isOver) return null;
  return (
    <Animated.View
      aria-hidden
      style={[
        StyleSheet.absoluteFill,
        {
          pointerEvents: 'none',
          backgroundColor: preferencesStore.NEWCOLORS.major,
          transform: [{ translateY: offset }],
        },
      ]}
    />
  );
});
