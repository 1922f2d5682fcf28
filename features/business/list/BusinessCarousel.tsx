import { Animated, Platform, Pressable, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLoopingPages } from '@/ui/lists/useLoopingPages';
import { Palette } from '@/ui/look/Palette';
import type { BusinessCardItem, InvitationAnswers } from './BusinessCarouselCard';
import { BusinessCarouselSlide } from './BusinessCarouselSlide';

const HEIGHT = 180;
/** The neighbours stand this much nearer than a whole page, a little smaller. */
const OFFSET = 37;
const SCALE = 0.97;

// A browser must leave sideways moves to the carousel, and must not scroll it.
const frame = (
  Platform.OS === 'web' ? { overflow: 'clip', touchAction: 'pan-y' } : { overflow: 'hidden' }
) as ViewStyle;

interface BusinessCarouselProps extends InvitationAnswers {
  data: BusinessCardItem[];
}

/** Pages through invitations and the selected business, round and round. */
export function BusinessCarousel({ data, ...answers }: BusinessCarouselProps) {
  const { width } = useWindowDimensions();
  const count = data.length;
  // The next slide comes from the side where a line begins, the way in which the dots move on.
  const step = (width - OFFSET) * (isRtl() ? 1 : -1);
  const { page, position, panHandlers, turnOn } = useLoopingPages(step, count > 1);
  const indexOf = (slide: number) => ((slide % count) + count) % count;
  const slides = count > 1 ? [page - 1, page, page + 1] : data.map(() => page);

  return (
    <View>
      <View style={[{ height: HEIGHT }, frame]} {...panHandlers}>
        {slides.map((slide) => {
          // -1, 0 and 1: before, in and after the middle.
          const place = position.interpolate({ inputRange: [slide - 1, slide + 1], outputRange: [1, -1] });
          return (
            <Animated.View
              key={slide}
              style={{
                position: 'absolute',
                start: 0,
                width,
                height: HEIGHT,
                transform: [
                  { translateX: place.interpolate({ inputRange: [-1, 1], outputRange: [-step, step] }) },
                  { scale: place.interpolate({ inputRange: [-1, 0, 1], outputRange: [SCALE, 1, SCALE] }) },
                ],
              }}
            >
              <BusinessCarouselSlide
                businessData={data[indexOf(slide)]}
                animationValue={place}
                isInFront={slide === page}
                {...answers}
              />
            </Animated.View>
          );
        })}
      </View>
      {count > 1 ? <PageDots count={count} current={indexOf(page)} onPress={turnOn} /> : null}
    </View>
  );
}

/** A dot for each slide, the first one last. A press turns the page, for those who can't swipe. */
function PageDots({ count, current, onPress }: { count: number; current: number; onPress: () => void }) {
  const { t } = useTranslation();
  const widthOf = (isCurrent: boolean) => (count <= 5 || (isCurrent && count < 13) ? 32 : 8);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${t('NEXT_CARD')} (${current + 1}/${count})`}
      onPress={onPress}
      style={{
        height: 44,
        marginTop: -2,
        marginBottom: -12,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      {Array.from({ length: count }, (_, place) => {
        const isCurrent = count - 1 - place === current;
        return (
          <View
            key={place}
            style={{
              width: widthOf(isCurrent),
              height: 8,
              marginHorizontal: 4,
              borderRadius: 4,
              backgroundColor: Palette.neutralDarkest,
              opacity: isCurrent ? 1 : 0.3,
            }}
          />
        );
      })}
    </Pressable>
  );
}
