import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from './Palette';

/** The green of what is good, readable in both themes. */
export const successColour = () =>
  preferencesStore.isDarkmode ? preferencesStore.NEWCOLORS.primary : Palette.successDark;
