const PERSIAN_DIGITS = /[۰-۹]/g;
const PERSIAN_ZERO = 0x06f0;

/** Persian digits as Latin ones; every other character, Arabic digits too, stays as it is. */
export function convertPersianToEnglishDigits<T extends string | null | undefined>(text: T): T {
  if (!text) return text;
  return text.replace(PERSIAN_DIGITS, (digit) => String(digit.charCodeAt(0) - PERSIAN_ZERO)) as T;
}

/** A number whose thousands are kept apart, as the app itself writes amounts. */
const GROUPED = /^[+-]?\d+(,\d{3})+(\.\d*)?$/;

/** Signs that nobody sees: they keep a number in its order inside a Persian text, and are copied with it. */
const DIRECTION_MARKS = /[\u200E\u200F\u202A-\u202E\u2066-\u2069]/g;

/** What a person types or pastes as a number, with Latin digits, a point before decimals, and nothing between thousands. */
export function convertTypedAmount(text: string): string {
  const amount = convertPersianToEnglishDigits(text)
    .replaceAll(DIRECTION_MARKS, '')
    .replaceAll('٫', '.')
    .replaceAll('٬', ',');
  return GROUPED.test(amount) ? amount.replaceAll(',', '') : amount;
}
