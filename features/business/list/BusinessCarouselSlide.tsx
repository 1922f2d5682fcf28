import { CarouselSlide, type SlidePosition } from '@/ui/lists/carousels/CarouselSlide';
import { Palette } from '@/ui/look/Palette';
import { BusinessCarouselCard, type BusinessCardItem, type InvitationAnswers } from './BusinessCarouselCard';

interface BusinessCarouselSlideProps extends InvitationAnswers, SlidePosition {
  businessData: BusinessCardItem;
}

/** A card that fades with its way from the middle. */
export function BusinessCarouselSlide({ animationValue, isInFront, ...card }: BusinessCarouselSlideProps) {
  return (
    <CarouselSlide
      animationValue={animationValue}
      isInFront={isInFront}
      style={{
        borderWidth: 1,
        borderColor: Palette.neutralDarker,
        borderRadius: 16,
        overflow: 'hidden',
        backgroundColor: Palette.neutralDarkest,
      }}
    >
      <BusinessCarouselCard {...card} />
    </CarouselSlide>
  );
}
