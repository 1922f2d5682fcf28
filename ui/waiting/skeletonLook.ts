import { Palette } from '@/ui/look/Palette';

/** How long the colour takes from one end to the other. */
export const SKELETON_MS = 700;

export const skeletonColours = {
  light: [Palette.neutralLightest, Palette.neutralLight],
  dark: [Palette.neutralDark, Palette.neutralDarker],
};
