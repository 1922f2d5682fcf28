import { t } from '@/core/translations/LanguageProvider';
import type { ItemFilters } from './itemQueries';

export type ItemUseCase = '0' | '1' | '2';

/** What each chip above a list of items adds to its filters. */
export const itemUseCases: Record<ItemUseCase, Pick<ItemFilters, 'isInternalUseOnly'>> = {
  0: {},
  1: { isInternalUseOnly: 'false' },
  2: { isInternalUseOnly: 'true' },
};

/** For a `ChipRow`: all items, what is sold, and what the business uses itself. */
export const itemUseCaseChips = (): { id: ItemUseCase; label: string }[] => [
  { id: '0', label: t('ALL') },
  { id: '1', label: t('ITEMS_FOR_SALE') },
  { id: '2', label: t('ITEMS_FOR_INTERNAL_USE') },
];

/** The chip that stands for a list's filters. */
export const itemUseCaseOf = ({ isInternalUseOnly }: Partial<ItemFilters>): ItemUseCase =>
  isInternalUseOnly === 'false' ? '1' : isInternalUseOnly === 'true' ? '2' : '0';
