import { useCallback, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { toDepositForm } from '@/features/banking/shared/numbers/bankNumbers';
import type { SlidePosition } from '@/ui/lists/carousels/CarouselSlide';
import { LoopingCarousel } from '@/ui/lists/carousels/LoopingCarousel';

interface BankCarouselProps<T> {
  items: readonly T[];
  /** Is told of which deposit the item in front is, from the beginning. */
  setSelectedDepositNumber?: (depositNumber: string) => void;
  height?: number;
  renderItem: (item: T, position: SlidePosition) => ReactNode;
}

/** Deposits or cards, to be swiped round and round. */
export const BankCarousel = observer(function BankCarousel<T extends { depositNumber: string }>({
  setSelectedDepositNumber,
  height = 290,
  ...slides
}: BankCarouselProps<T>) {
  const handleFront = useCallback(
    (item: T | undefined) => setSelectedDepositNumber?.(toDepositForm(item?.depositNumber ?? '')),
    [setSelectedDepositNumber],
  );
  return (
    <LoopingCarousel {...slides} height={height} dotColour={preferencesStore.NEWCOLORS.minor} onFront={handleFront} />
  );
});
