const PERSIAN_DIGITS = /[۰-۹]/g;
const PERSIAN_ZERO = 0x06f0;

/** Persian digits as Latin ones; every other character, Arabic digits too, stays as it is. */
export function convertPersianToEnglishDigits<T extends string | null | undefined>(text: T): T {
  if (!text) return text;
  return text.replace(PERSIAN_DIGITS, (digit) => String(digit.charCodeAt(0) - PERSIAN_ZERO)) as T;
}

/** What a person types as a number, with Latin digits and a point for the Persian decimal mark. */
export function convertTypedAmount(text: string): string {
  return convertPersianToEnglishDigits(text).replaceAll('٫', '.');
}
