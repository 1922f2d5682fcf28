/*
 * Turns the slides of one dashboard entry into pictures in a carousel and decides what a press on
 * each does. Campaigns carry a code to copy, videos open a player, and slides and banners follow
 * their link through openSlide. Two states hold the address of the video being played, one for
 * files and one for embedded pages; a set address mounts the matching window, and closing clears
 * it.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DashboardEntry, DashboardSlide } from '@/api/home';
import { isRtl } from '@/core/platform/direction';
import { isWebAddress } from '@/core/platform/openAddress';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { lazyWindow } from '@/ui/pages/lazyWindow';
import { Badge } from '@/ui/icons/Badge';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SlideCarousel } from '@/ui/lists/carousels/SlideCarousel';
import { passThrough } from '@/ui/look/passThrough';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { leadsSomewhere, openSlide } from './openSlide';
import { PromotionCodeChip } from './PromotionCodeChip';
import { SlidePicture } from './SlidePicture';
import { embedAddressOf } from './videoAddress';

/**
 * The module is imported dynamically and exports by name, so the result is repacked as a default
 * export. The second function gives lazyWindow a way to close, which clears the address that
 * mounted the window.
 */
const VideoPlayerModal = lazyWindow(
  async () => ({ default: (await import('./VideoPlayerModal')).VideoPlayerModal }),
  ({ onModalClose }) => onModalClose(),
);
const YoutubeModal = lazyWindow(
  async () => ({ default: (await import('./YoutubeModal')).YoutubeModal }),
  ({ onModalClose }) => onModalClose(),
);

export interface DashboardWidgetProps {
  item: DashboardEntry;
  navigation: AppNavigation;
}

/** The slides of one entry of the home screen: campaigns, videos, and pictures that lead somewhere. */
export const GeneralDashboardSlider = observer(function GeneralDashboardSlider({
  item,
  navigation,
}: DashboardWidgetProps) {
  const { t } = useTranslation();
  const [fileVideo, setFileVideo] = useState<string>();
  const [webVideo, setWebVideo] = useState<string>();
  const slides = item.data ?? [];
  // Has to stay below the hooks: React needs the same hooks in each render, also when the slides
  // arrive later.
  if (slides.length === 0) return null;

  // A file plays only if its address passes isWebAddress. An address without a video id makes
  // embedAddressOf return undefined, so the web window stays closed and the press has no effect.
  const playVideo = ({ source, url = '' }: DashboardSlide) => {
    if (source === 'FILE' && isWebAddress(url)) setFileVideo(url);
    if (source === 'YOUTUBE') setWebVideo(embedAddressOf(url));
  };

  const draw = (slide: DashboardSlide, index: number) => {
    switch (slide.type) {
      case 'CAMPAIGN':
        // The chip begins further in as slides are added, which leaves room for the page dots: 3
        // slides give a start of 50 + 3 * 10 = 80.
        return (
          <SlidePicture key={index} address={slide.imageUrl}>
            {slide.campaignCode ? (
              // A long code takes two lines before it covers the page dots.
              <View
                style={[
                  { position: 'absolute', top: 3, start: 50 + slides.length * 10, end: 16, alignItems: 'flex-end' },
                  passThrough,
                ]}
              >
                <PromotionCodeChip code={slide.campaignCode} />
              </View>
            ) : null}
          </SlidePicture>
        );
      case 'VIDEO':
        return (
          <SlidePicture
            key={index}
            address={slide.posterUrl}
            label={`${t('playVideo')} ${index + 1}`}
            onPress={() => playVideo(slide)}
          >
            <PlayBadge />
          </SlidePicture>
        );
      case 'SLIDE':
      case 'BANNER':
        // Without a link onPress is undefined, and SlidePicture then draws a plain view with no
        // button role and no label.
        return (
          <SlidePicture
            key={index}
            address={slide.imageUrl}
            label={`${t('OPEN_SLIDE')} ${index + 1}`}
            onPress={leadsSomewhere(slide) ? () => openSlide(slide, navigation) : undefined}
          />
        );
      default:
        return null;
    }
  };

  // Both windows are unmounted when their address is cleared, so their loading state starts afresh
  // with the next video.
  return (
    <View>
      <SlideCarousel slides={slides.map(draw)} dots={slides.length > 1 ? 'over' : undefined} navigation={navigation} />
      {fileVideo ? <VideoPlayerModal videoUri={fileVideo} onModalClose={() => setFileVideo(undefined)} /> : null}
      {webVideo ? <YoutubeModal visible videoUrl={webVideo} onModalClose={() => setWebVideo(undefined)} /> : null}
    </View>
  );
});

/** At the bottom right in both directions. */
const PlayBadge = observer(function PlayBadge() {
  // In a right-to-left layout 'start' is the right edge, so swapping the logical sides keeps the
  // badge in the same physical corner.
  return (
    <Badge
      size={44}
      fill={preferencesStore.NEWCOLORS.primary}
      style={{ position: 'absolute', bottom: 16, [isRtl() ? 'start' : 'end']: 16 }}
    >
      <SvgIcon name="play" size={24} color="white" />
    </Badge>
  );
});
