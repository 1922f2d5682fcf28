/*
 * Shows the active campaigns as slides of a carousel, each with its picture, translated title and
 * description and, if it has one, a code chip. The slider picks which campaigns to draw, and the
 * inner component lays out one of them.
 */
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import type { PublicCampaign } from '@/api/home';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PromotionCodeChip } from '@/features/home/slides/PromotionCodeChip';
import { SlidePicture } from '@/features/home/slides/SlidePicture';
import { SlideCarousel } from '@/ui/lists/carousels/SlideCarousel';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

/**
 * Campaigns come without an id here, which is why the slides are keyed by their position.
 */
type CampaignSlide = Omit<PublicCampaign, '_id'>;

interface CampaignSliderProps {
  data?: CampaignSlide[];
  navigation: AppNavigation;
}

/** Campaigns with what they offer and their promotion code. */
export const CampaignSlider = observer(function CampaignSlider({ data = [], navigation }: CampaignSliderProps) {
  // Only an empty or missing list hides the slider. An inactive campaign becomes null in its
  // place, so the other slides keep their index and key.
  if (data.length === 0) return null;
  return (
    <SlideCarousel
      dots="below"
      navigation={navigation}
      slides={data.map((slide, index) => (slide.active ? <Campaign key={index} slide={slide} /> : null))}
    />
  );
});

const Campaign = observer(function Campaign({ slide }: { slide: CampaignSlide }) {
  const { t } = useTranslation();
  // A slide takes the full window width and follows it when the window is resized or turned.
  const { width } = useWindowDimensions();
  return (
    <View style={{ width, alignItems: 'center', gap: 8 }}>
      <SlidePicture address={slide.imageUrl} />
      <AppText style={{ fontSize: 14, fontWeight: '700', textAlign: 'center' }}>
        {slide.title && t(slide.title)}
      </AppText>
      <AppText
        style={{ fontSize: 12, textAlign: 'center', paddingHorizontal: 16, color: preferencesStore.NEWCOLORS.grey }}
      >
        {slide.description && t(slide.description)}
      </AppText>
      {slide.campaignCode ? <PromotionCodeChip code={slide.campaignCode} /> : null}
    </View>
  );
});
