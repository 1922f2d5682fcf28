import { observer } from 'mobx-react-lite';
import type { DepositBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';
import { CarouselSlide, type SlidePosition } from '@/ui/lists/carousels/CarouselSlide';
import { BankCarousel } from './BankCarousel';
import { DepositSlideContent } from './DepositSlideContent';
import { slideBox, slideLook } from './slideLook';

interface DepositCarouselProps {
  cards: readonly DepositBean[];
  setSelectedDepositNumber?: (depositNumber: string) => void;
  /** Not for those who may only look at the deposits. */
  hasTransfers?: boolean;
}

const HEIGHT_WITHOUT_TRANSFERS = 200;

/** The deposits of the account. */
export function DepositCarousel({ cards, setSelectedDepositNumber, hasTransfers = true }: DepositCarouselProps) {
  return (
    <BankCarousel
      items={cards}
      setSelectedDepositNumber={setSelectedDepositNumber}
      height={hasTransfers ? undefined : HEIGHT_WITHOUT_TRANSFERS}
      renderItem={(depositData, position) => (
        <DepositCarouselSlide depositData={depositData} hasTransfers={hasTransfers} {...position} />
      )}
    />
  );
}

interface DepositCarouselSlideProps extends SlidePosition {
  depositData: DepositBean;
  hasTransfers: boolean;
}

const DepositCarouselSlide = observer(function DepositCarouselSlide({
  depositData,
  hasTransfers,
  ...position
}: DepositCarouselSlideProps) {
  const { ground } = slideLook(isPeloraDeposit(depositData.depositNumber));
  return (
    <CarouselSlide
      {...position}
      style={[slideBox, { borderWidth: 1, borderColor: preferencesStore.NEWCOLORS.border, backgroundColor: ground }]}
    >
      <DepositSlideContent depositData={depositData} hasTransfers={hasTransfers} />
    </CarouselSlide>
  );
});
