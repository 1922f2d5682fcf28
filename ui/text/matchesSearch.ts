import { toLatinDigits, withoutDirectionMarks } from './digits';

/** Marks on letters, and the line that stretches them: the hamza, also where it stands alone, the madda, short vowels, accents. */
const SIGNS_ON_LETTERS = /[\u0300-\u036F\u064B-\u0655\u0670\u0640\u0621]/g;

/** The point or comma of "1.5 l", which isn't 15. The groups of a phone number are longer, more, or begin with 0. */
const DECIMAL_POINT = /(^|[^\d.])(0|[1-9]\d{0,2})[.,\u066B](\d{1,2})(?![\d.])/g;

/** What one writes and another leaves out: blanks, half-spaces and all else that can't be seen, apostrophes, hyphens, dots and brackets. */
const SIGNS_BETWEEN_LETTERS = /\(0\)|[\p{Cf}\u3164\s'`´‘’‛ʹʻʼ′＇.()\u2010-\u2015-]/gu;

/** Letters whose mark can't be taken off, as it is a part of them. */
const PLAIN_LETTERS: Record<string, string> = {
  ...{ ß: 'ss', æ: 'ae', œ: 'oe', ø: 'o', ł: 'l', đ: 'd', ð: 'd', ı: 'i' },
  ...{ ي: 'ی', ى: 'ی', ك: 'ک', ڪ: 'ک', ة: 'ه', ە: 'ه' },
};
const MARKED_LETTERS = new RegExp(`[${Object.keys(PLAIN_LETTERS).join('')}]`, 'g');

/** One spelling for what keyboards and people write in several ways. */
const simplify = (text: string): string =>
  toLatinDigits(withoutDirectionMarks(text))
    .normalize('NFD')
    .replaceAll(SIGNS_ON_LETTERS, '')
    .toLowerCase()
    .replaceAll(MARKED_LETTERS, (letter) => PLAIN_LETTERS[letter])
    .replaceAll(DECIMAL_POINT, '$1$2,$3')
    .replaceAll(SIGNS_BETWEEN_LETTERS, '');

/**
 * A phone number as it is dialled at home and from abroad: 086 200 1918 is +353 86 200 1918, which some begin with 00, and
 * others with nothing: only its length tells then that it has the code of a country.
 */
function phoneNumberIn(wanted: string): RegExp | undefined {
  const [, start, digits = ''] = /^(\+|00?|(?=\d{11}))([1-9]\d{2,})$/.exec(wanted) ?? [];
  if (!digits) return undefined;
  if (start === '0') return new RegExp(`^(?:(?:\\+|00|(?=\\d{11}))[1-9]\\d{0,2})?${digits}\\d*$`);
  // The code of a country has up to three digits. What is left must be long enough to tell numbers apart.
  const atHome = [1, 2, 3].map((length) => digits.slice(length)).filter(({ length }) => length > 3);
  return new RegExp(`^(?:(?:\\+|00)?${digits}|0?(?:${atHome.join('|')}))\\d*$`);
}

/** Tells of many texts whether they contain the search term, in whatever spelling. Each phone number is a text of its own. */
export function searchFor(term: string): (...texts: (string | undefined)[]) => boolean {
  const wanted = simplify(term);
  const phoneNumber = phoneNumberIn(wanted);
  return (...texts) =>
    texts.some((text = '') => {
      const simple = simplify(text);
      return simple.includes(wanted) || phoneNumber?.test(simple);
    });
}

/** Tells it of one. */
export const matchesSearch = (text: string, term: string): boolean => searchFor(term)(text);
