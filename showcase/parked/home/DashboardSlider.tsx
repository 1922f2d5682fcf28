/*
 * Draws a dashboard entry's pictures as a carousel with an optional translated heading. Slides
 * that lead somewhere get a press handler that opens them with the page's navigation, and the
 * others get none.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { DashboardWidgetProps } from '@/features/home/slides/GeneralDashboardSlider';
import { leadsSomewhere, openSlide } from '@/features/home/slides/openSlide';
import { SlidePicture } from '@/features/home/slides/SlidePicture';
import { SlideCarousel } from '@/ui/lists/carousels/SlideCarousel';
import { Heading } from '@/ui/text/Heading';

/** Picture slides under a heading. */
export const DashboardSlider = observer(function DashboardSlider({ item, navigation }: DashboardWidgetProps) {
  const { t } = useTranslation();
  const slides = item.data ?? [];
  // Returns before the heading is drawn, so an entry without slides leaves no lone title. The
  // labels count from 1, so the slide at index 0 is read out as number 1.
  if (slides.length === 0) return null;
  return (
    <View>
      {item.title ? <Heading style={{ padding: 16 }}>{t(item.title)}</Heading> : null}
      <SlideCarousel
        dots="over"
        navigation={navigation}
        slides={slides.map((slide, index) => (
          <SlidePicture
            key={index}
            address={slide.imageUrl}
            label={`${t('OPEN_SLIDE')} ${index + 1}`}
            onPress={leadsSomewhere(slide) ? () => openSlide(slide, navigation) : undefined}
          />
        ))}
      />
    </View>
  );
});
