import { useEffect, useRef, useState, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Animated, Platform, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from './AppText';

/** The space that the bubble keeps to the edges of the screen. */
const MARGIN = 20;

interface TooltipProps {
  children: ReactNode;
  message: string;
  maxWidth?: number;
  /** For what can be the first thing in a list: above it the hint would be cut off. */
  isBelow?: boolean;
}

/** Shows a hint above or below its children for a while when they are tapped. */
export const Tooltip = observer(function Tooltip({ children, message, maxWidth, isBelow = false }: TooltipProps) {
  const { major, minor } = preferencesStore.NEWCOLORS;
  const { width: windowWidth } = useWindowDimensions();
  const anchor = useRef<View>(null);
  // How far the bubble moves aside to stay on the screen.
  const [shift, setShift] = useState(0);
  const [isShowing, setIsShowing] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isShowing) return undefined;
    const fade = (toValue: number, duration: number) =>
      Animated.timing(opacity, { toValue, duration, isInteraction: false, useNativeDriver: Platform.OS !== 'web' });
    fade(1, 200).start();
    const leave = () => fade(0, 2000).start(({ finished }) => finished && setIsShowing(false));
    const timer = setTimeout(leave, 2200);
    return () => clearTimeout(timer);
  }, [isShowing, opacity]);

  const show = () => {
    setIsShowing(true);
    anchor.current?.measureInWindow((x, _y, width) => {
      const before = isRtl() ? windowWidth - x - width : x;
      setShift(Math.min(0, windowWidth - MARGIN - (maxWidth ?? 0) - before));
    });
  };

  return (
    <View ref={anchor} style={{ zIndex: isShowing ? 1000 : undefined }}>
      <TouchableOpacity accessibilityRole="button" accessibilityHint={message} activeOpacity={0.8} onPress={show}>
        {children}
      </TouchableOpacity>
      {isShowing ? (
        <Animated.View
          accessibilityRole="alert"
          style={{
            position: 'absolute',
            top: isBelow ? '100%' : -40,
            start: shift,
            zIndex: 1000,
            width: maxWidth,
            paddingHorizontal: 8,
            paddingVertical: 6,
            borderRadius: 5,
            backgroundColor: minor,
            opacity,
            pointerEvents: 'none',
          }}
        >
          <AppText style={{ fontSize: 10, fontWeight: '700', color: major }}>{message}</AppText>
        </Animated.View>
      ) : null}
    </View>
  );
});
