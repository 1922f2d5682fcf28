import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from '@/ui/look/Palette';

/** The border and label of the field in use, bright enough for the theme's ground. */
export function focusColour(): string {
  return preferencesStore.isDarkmode ? Palette.primary : Palette.primaryDark;
}

interface FieldState {
  hasError: boolean | undefined;
  isFocused: boolean;
}

/** The border or the label of a field: red for an error, lit while in use, else as it rests. */
export function stateColour({ hasError, isFocused }: FieldState, resting: string, focused: string): string {
  if (hasError) return preferencesStore.NEWCOLORS.errorRed;
  return isFocused ? focused : resting;
}

/** The ground of a value that can be read but not changed. */
export function readOnlyColour(): string {
  return preferencesStore.isDarkmode ? Palette.neutralDarker : Palette.neutralBody;
}
