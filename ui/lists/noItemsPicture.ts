import { preferencesStore } from '@/core/stores/preferences';

/** The picture of an empty list in the theme at hand. */
export const noItemsPicture = (): number =>
  preferencesStore.isDarkmode ? require('@/assets/images/no-items-dark.svg') : require('@/assets/images/no-items.svg');

/** The picture of a list whose rows are all hidden by its filters. */
export const noItemsFoundPicture = (): number =>
  preferencesStore.isDarkmode
    ? require('@/assets/images/no-items-found-dark.svg')
    : require('@/assets/images/no-items-found.svg');
