import type { CompanyLanguage } from '@/core/stores/business';

/** The languages that documents can speak. */
export const languages: CompanyLanguage[] = [
  { name: 'فارسی', lang: 'fa', dir: 'rtl' },
  { name: 'English', lang: 'en', dir: 'ltr' },
];
