import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from '@/ui/look/Palette';

export interface SlideLook {
  ground: string;
  /** Of badges and buttons upon it. */
  tile: string;
  /** Of texts and of icons that stand on the ground itself. */
  ink: string;
}

/** The app's own deposits and their cards have colours of their own. For observers. */
export function slideLook(isOwnKind: boolean): SlideLook {
  const { major, minor } = preferencesStore.NEWCOLORS;
  return isOwnKind
    ? { ground: '#21113D', tile: '#37284f', ink: Palette.neutralWhite }
    : { ground: minor, tile: Palette.neutralDarker, ink: major };
}

export const slideBox = { padding: 16, borderRadius: 20 };
