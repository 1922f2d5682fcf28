import { getTranslationFile, type TextKey } from '@/core/texts/tables';

/* Links keep their questions and their kind of event as the texts that their owner saw, in either language. */

const tables = { fa: getTranslationFile('fa'), en: getTranslationFile('en') };

/** Which of the keys a stored text stands for. */
export const keyOfStored = <Key extends TextKey>(stored: string, keys: readonly Key[]): Key | undefined =>
  keys.find((key) => tables.fa[key] === stored || tables.en[key] === stored);

/** What an event's kind is called in a language. */
export function eventKindIn(language: 'fa' | 'en', stored: string): string {
  const key = keyOfStored(stored, ['OFFLINE', 'ONLINE', 'OFFLINE_N_ONLINE']);
  return key ? tables[language][key] : stored;
}
