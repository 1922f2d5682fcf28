import { LoopingCarousel } from '@/ui/lists/carousels/LoopingCarousel';
import { Palette } from '@/ui/look/Palette';
import type { BusinessCardItem, InvitationAnswers } from './BusinessCarouselCard';
import { BusinessCarouselSlide } from './BusinessCarouselSlide';

interface BusinessCarouselProps extends InvitationAnswers {
  data: BusinessCardItem[];
}

/** Pages through invitations and the selected business, round and round. */
export function BusinessCarousel({ data, ...answers }: BusinessCarouselProps) {
  return (
    <LoopingCarousel
      items={data}
      height={180}
      dotColour={Palette.neutralDarkest}
      isReversed
      renderItem={(businessData, position) => (
        <BusinessCarouselSlide businessData={businessData} {...position} {...answers} />
      )}
    />
  );
}
