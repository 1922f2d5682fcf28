import { BuildFlags } from '@/core/buildFlags';
import { businessStore, type CompanyLanguage } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';

const standard = BuildFlags.isPersianVersion
  ? ({ lang: 'fa', dir: 'rtl' } as const)
  : ({ lang: 'en', dir: 'ltr' } as const);

/** The language in which the selected business writes its documents. `useCompanyLanguages` loads those there are. */
export function getSelectedLangProps(): Pick<CompanyLanguage, 'lang' | 'dir'> & Partial<CompanyLanguage> {
  const { availableLanguages, selectedBusinessSettings } = businessStore;
  const find = (code: string) => availableLanguages.find(({ lang }) => lang === code);
  return find(selectedBusinessSettings.lang) ?? find(userAccountStore.selectedLang) ?? standard;
}
