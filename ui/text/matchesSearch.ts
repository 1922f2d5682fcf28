import { toLatinDigits, withoutDirectionMarks } from './digits';

/** Marks on letters: the hamza and the madda, short vowels, accents. */
const SIGNS_ON_LETTERS = /[\u0300-\u036F\u064B-\u0655\u0670]/g;

/** One spelling for what keyboards write in several ways: capitals, Arabic letters, digits, joined words. */
function simplify(text: string): string {
  return toLatinDigits(withoutDirectionMarks(text))
    .normalize('NFD')
    .replaceAll(SIGNS_ON_LETTERS, '')
    .toLowerCase()
    .replaceAll(/[يى]/g, 'ی')
    .replaceAll('ك', 'ک')
    .replaceAll(/[ةە]/g, 'ه')
    .replaceAll(/[\s\u200c]+/g, '');
}

/** Tells of many texts whether they contain the search term, in whatever spelling. */
export function searchFor(term: string): (text: string) => boolean {
  const wanted = simplify(term);
  return (text) => simplify(text).includes(wanted);
}

/** Tells it of one. */
export const matchesSearch = (text: string, term: string): boolean => searchFor(term)(text);
