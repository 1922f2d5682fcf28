import type { ReactNode } from 'react';
import { SlideCarousel } from '@/ui/lists/carousels/SlideCarousel';

interface CardSliderProps<T> {
  data?: readonly T[];
  /** Draws an item as wide as the window. */
  renderItem: (row: { item: T; index: number }) => ReactNode;
  /** The screen's: nothing turns while another screen covers it. */
  navigation: { isFocused: () => boolean };
}

/** Items that come one after the other by themselves, with their dots in a corner. */
export function CardSlider<T>({ data = [], renderItem, navigation }: CardSliderProps<T>) {
  if (data.length === 0) return null;
  return (
    <SlideCarousel
      dots={data.length > 1 ? 'corner' : undefined}
      navigation={navigation}
      slides={data.map((item, index) => renderItem({ item, index }))}
    />
  );
}
