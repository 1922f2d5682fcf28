import type { Catalog } from '@/api/catalogue';
import { BuildFlags } from '@/core/buildFlags';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';

/** The language of a new catalogue: the business's own, whatever the user speaks. */
export function getInitialLang(): Pick<Catalog, 'lang' | 'dir'> {
  const { availableLanguages, selectedBusinessSettings } = businessStore;
  const { lang, langDir } = selectedBusinessSettings;
  const dir = availableLanguages.find((language) => language.lang === lang)?.dir ?? langDir;
  if (lang && dir) return { lang, dir };
  const { selectedLang, selectedLangDir } = userAccountStore;
  if (selectedLang && selectedLangDir) return { lang: selectedLang, dir: selectedLangDir === 'rtl' ? 'rtl' : 'ltr' };
  return BuildFlags.isPersianVersion ? { lang: 'fa', dir: 'rtl' } : { lang: 'en', dir: 'ltr' };
}
