import { Animated, View } from 'react-native';
import { Palette } from '@/ui/look/Palette';
import { useInert } from '@/ui/look/useInert';
import { BusinessCarouselCard, type BusinessCardItem, type InvitationAnswers } from './BusinessCarouselCard';

interface BusinessCarouselSlideProps extends InvitationAnswers {
  businessData: BusinessCardItem;
  /** -1, 0 and 1: before, in and after the middle. */
  animationValue: Animated.AnimatedInterpolation<number>;
  /** The others are only seen: neither the keyboard nor a screen reader gets there. */
  isInFront: boolean;
}

/** A card that fades with its way from the middle. */
export function BusinessCarouselSlide({ animationValue, isInFront, ...card }: BusinessCarouselSlideProps) {
  const inert = useInert(!isInFront);
  const opacity = animationValue.interpolate({
    inputRange: [-1, 0, 1],
    outputRange: [0.8, 1, 0.8],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={{ flex: 1, paddingHorizontal: 16, opacity }}>
      <View
        {...inert}
        style={{
          flex: 1,
          borderWidth: 1,
          borderColor: Palette.neutralDarker,
          borderRadius: 16,
          overflow: 'hidden',
          backgroundColor: Palette.neutralDarkest,
        }}
      >
        <BusinessCarouselCard {...card} />
      </View>
    </Animated.View>
  );
}
