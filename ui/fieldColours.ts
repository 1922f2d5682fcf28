import { preferencesStore } from '@/app/stores/preferences';
import { Palette } from './Palette';

/** The border and label of the field in use, bright enough for the theme's ground. */
export function focusColour(): string {
  return preferencesStore.isDarkmode ? Palette.primary : Palette.primaryDark;
}

/** The ground of a value that can be read but not changed. */
export function readOnlyColour(): string {
  return preferencesStore.isDarkmode ? Palette.neutralDarker : Palette.neutralBody;
}
