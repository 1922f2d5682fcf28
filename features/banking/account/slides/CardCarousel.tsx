import { useContext, useMemo } from 'react';
import { observer } from 'mobx-react-lite';
import type { CardBean } from '@/api/bankCards';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';
import { BankContext } from '@/session/BankContext';
import { cardItems, type CardItem } from '../accountItems';
import { CarouselSlide, type SlidePosition } from '@/ui/lists/carousels/CarouselSlide';
import { BankCarousel } from './BankCarousel';
import { CardSlideContent } from './CardSlideContent';
import { slideBox, slideLook } from './slideLook';

interface CardCarouselProps {
  cards: readonly CardBean[];
  setSelectedDepositNumber?: (depositNumber: string) => void;
}

/** The cards of the account, and those that could still be requested. */
export function CardCarousel({ cards, setSelectedDepositNumber }: CardCarouselProps) {
  const { selectedAccountDeposits, allCards } = useContext(BankContext);
  const items = useMemo(
    () => cardItems(cards, selectedAccountDeposits, allCards),
    [cards, selectedAccountDeposits, allCards],
  );
  return (
    <BankCarousel
      items={items}
      setSelectedDepositNumber={setSelectedDepositNumber}
      renderItem={(cardData, position) => <CardCarouselSlide cardData={cardData} {...position} />}
    />
  );
}

const CardCarouselSlide = observer(function CardCarouselSlide({
  cardData,
  ...position
}: SlidePosition & { cardData: CardItem }) {
  const { ground } = slideLook(isPeloraDeposit(cardData.depositNumber));
  return (
    <CarouselSlide {...position} style={[slideBox, { backgroundColor: ground }]}>
      <CardSlideContent cardData={cardData} />
    </CarouselSlide>
  );
});
