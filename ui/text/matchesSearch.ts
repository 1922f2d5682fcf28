import { convertPersianToEnglishDigits } from './digits';

/** One spelling for what keyboards write in several ways: capitals, Arabic letters, digits, joined words. */
function simplify(text: string): string {
  return convertPersianToEnglishDigits(text)
    .toLowerCase()
    .replaceAll('ي', 'ی')
    .replaceAll('ك', 'ک')
    .replaceAll(/[\s\u200c]+/g, '');
}

/** Whether a text holds what was typed into a search box, however it was typed. */
export function matchesSearch(text: string, term: string): boolean {
  return simplify(text).includes(simplify(term));
}
