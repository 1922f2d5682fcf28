import { accountTexts } from './account';
import { businessTexts } from './business';
import { coreTexts } from './core';
import { homeTexts } from './home';
import { kitTexts } from './kit';
import { rolesTexts } from './roles';
import { serverTexts } from './server';
import { sharedTexts } from './shared';

/** One language's texts by key. */
export type TranslationTable = Record<string, string>;

/** Every text that ships with the app: one file for each area, each key with both languages side by side. */
const texts = {
  ...coreTexts,
  ...kitTexts,
  ...sharedTexts,
  ...rolesTexts,
  ...accountTexts,
  ...businessTexts,
  ...homeTexts,
  ...serverTexts,
};

export type TextKey = keyof typeof texts;

const tables: Partial<Record<'en' | 'fa', TranslationTable>> = {};

/** The built-in table of a language, made when it is first asked for; English for any language the app does not ship. */
export function getTranslationFile(language: string): TranslationTable {
  const own = language === 'fa' ? 'fa' : 'en';
  tables[own] ??= Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, text[own]]));
  return tables[own];
}
