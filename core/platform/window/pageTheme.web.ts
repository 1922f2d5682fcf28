import { openKeyValueStore } from '@/core/platform/keyValueStore';

/** The page itself reads it, before any script of the app has come: a dark app doesn't begin with a bright page. */
const storage = openKeyValueStore('pelora-page');

export function setPageTheme(isDark: boolean): void {
  const theme = isDark ? 'dark' : 'light';
  document.documentElement.dataset.theme = theme;
  try {
    storage.set('theme', theme);
  } catch {
    // With a full storage the next start is bright for a moment.
  }
}
