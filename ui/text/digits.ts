const PERSIAN_DIGITS = /[۰-۹]/g;
const PERSIAN_ZERO = 0x06f0;

/** Persian digits as Latin ones; every other character, Arabic digits too, stays as it is. */
export function convertPersianToEnglishDigits<T extends string | null | undefined>(text: T): T {
  if (!text) return text;
  return text.replace(PERSIAN_DIGITS, (digit) => String(digit.charCodeAt(0) - PERSIAN_ZERO)) as T;
}

/** Digits of all scripts as Latin ones: Arabic and Kurdish keyboards have their own. */
export const toLatinDigits = (text: string) =>
  text.replaceAll(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16));

/** Signs that nobody sees: they keep a number in its order inside a Persian text, and are copied with it. */
export const withoutDirectionMarks = (text: string) => text.replaceAll(/[\u200E\u200F\u202A-\u202E\u2066-\u2069]/g, '');
