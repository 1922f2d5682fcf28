import { I18nManager } from 'react-native';

/** Whether the layout in force runs from right to left. */
export function isRtl(): boolean {
  return I18nManager.isRTL;
}

/** Takes effect when the app starts again. */
export function forceRightToLeft(isRightToLeft: boolean): void {
  I18nManager.allowRTL(isRightToLeft);
  I18nManager.forceRTL(isRightToLeft);
}

/** Called before anything is drawn. The platform has already applied the stored direction. */
export function applyDirection(): void {}
