import type { ReactNode } from 'react';
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native';
import { useInert } from '@/ui/look/useInert';
import type { SlidePlace } from './LoopingSlides';

export interface SlidePosition {
  animationValue: SlidePlace;
  /** The others are only seen: neither the keyboard nor a screen reader gets there. */
  isInFront: boolean;
}

interface CarouselSlideProps extends SlidePosition {
  /** Of the box inside. */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A box that fades with its way from the middle of a `LoopingCarousel`. */
export function CarouselSlide({ animationValue, isInFront, style, children }: CarouselSlideProps) {
  const inert = useInert(!isInFront);
  const opacity = animationValue.interpolate({
    inputRange: [-1, 0, 1],
    outputRange: [0.8, 1, 0.8],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={{ flex: 1, paddingHorizontal: 16, opacity }}>
      <View {...inert} style={[{ flex: 1 }, style]}>
        {children}
      </View>
    </Animated.View>
  );
}
