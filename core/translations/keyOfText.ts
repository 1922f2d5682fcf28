import { builtInText } from '@/core/texts/builtInText';
import type { TextKey } from '@/core/texts/tables';
import { t } from './LanguageProvider';

/**
 * Which of the keys a text stands for, in whatever language it was stored: the server keeps some choices as the text that
 * was shown to the user who made them.
 */
export function keyOfText<Key extends TextKey>(text: string | undefined, keys: readonly Key[]): Key | undefined {
  const textsOf = (key: Key) => [t<string>(key), builtInText(key, 'fa'), builtInText(key, 'en')];
  return text ? keys.find((key) => textsOf(key).includes(text)) : undefined;
}
