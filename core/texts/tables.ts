import { firstTexts } from './firstTexts';
import { laterTexts } from './laterTexts';

/** One language's texts by key. */
export type TranslationTable = Record<string, string>;

/** Every text that ships with the app, for those who need them all at once: the app itself looks up `builtInText`. */
const texts = { ...firstTexts, ...laterTexts };

export type TextKey = keyof typeof texts;

/** The whole built-in table of a language; English for any language the app does not ship. */
export function getTranslationFile(language: string): TranslationTable {
  const own = language === 'fa' ? 'fa' : 'en';
  return Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, text[own]]));
}
