import { BuildFlags } from '@/core/buildFlags';

export type Language = 'fa' | 'en';

/** The chosen language, or the build's own while none is chosen. */
export function effectiveLanguage(selectedLang: string): Language {
  if (selectedLang) return selectedLang === 'fa' ? 'fa' : 'en';
  return BuildFlags.isPersianVersion ? 'fa' : 'en';
}

/** Whether the layout should run from right to left for the chosen direction. */
export function wantsRightToLeft(selectedLangDir: string): boolean {
  return selectedLangDir ? selectedLangDir === 'rtl' : BuildFlags.isPersianVersion;
}
