import { preferencesStore } from '@/core/stores/preferences';

/** The picture of an empty list in the theme at hand. */
export const noItemsPicture = (): number =>
  preferencesStore.isDarkmode ? require('@/assets/images/no-items-dark.svg') : require('@/assets/images/no-items.svg');
