import { Pressable, useWindowDimensions, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LoopingSlides, slideOf } from '@/ui/lists/LoopingSlides';
import { useLoopingPages } from '@/ui/lists/useLoopingPages';
import { Palette } from '@/ui/look/Palette';
import type { BusinessCardItem, InvitationAnswers } from './BusinessCarouselCard';
import { BusinessCarouselSlide } from './BusinessCarouselSlide';

const HEIGHT = 180;
/** The neighbours stand this much nearer than a whole page, a little smaller. */
const OFFSET = 37;
const SCALE = 0.97;

interface BusinessCarouselProps extends InvitationAnswers {
  data: BusinessCardItem[];
}

/** Pages through invitations and the selected business, round and round. */
export function BusinessCarousel({ data, ...answers }: BusinessCarouselProps) {
  const { width } = useWindowDimensions();
  const count = data.length;
  // The next slide comes from the side where a line begins, the way in which the dots move on.
  const step = (width - OFFSET) * (isRtl() ? 1 : -1);
  const pages = useLoopingPages(step, count > 1);

  return (
    <View>
      <LoopingSlides
        pages={pages}
        step={step}
        count={count}
        width={width}
        height={HEIGHT}
        scale={SCALE}
        renderSlide={(index, place, isInFront) => (
          <BusinessCarouselSlide businessData={data[index]} animationValue={place} isInFront={isInFront} {...answers} />
        )}
      />
      {count > 1 ? <PageDots count={count} current={slideOf(pages.page, count)} onPress={pages.turnOn} /> : null}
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
