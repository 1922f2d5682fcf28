import { I18nManager } from 'react-native';
import { wantsRightToLeft } from '@/core/texts/language';
import { openKeyValueStore } from './keyValueStore';

// A browser doesn't remember the layout direction: it is kept in storage, and applies from the next page load.
const storage = openKeyValueStore('pelora-direction');
const rightToLeft = wantsRightToLeft(storage.get('dir') ?? '');

export function isRtl(): boolean {
  return rightToLeft;
}

export function forceRightToLeft(isRightToLeft: boolean): void {
  storage.set('dir', isRightToLeft ? 'rtl' : 'ltr');
}

/** Tells the page and the libraries that ask the platform, which in a browser always answers left to right. */
export function applyDirection(): void {
  document.documentElement.dir = rightToLeft ? 'rtl' : 'ltr';
  Object.assign(I18nManager, { isRTL: rightToLeft, getConstants: () => ({ isRTL: rightToLeft }) });
}
