/** Persian digits as Latin ones, and those of Arabic and Kurdish keyboards too. Every other character stays as it is. */
export function convertPersianToEnglishDigits<T extends string | null | undefined>(text: T): T {
  if (!text) return text;
  return text.replaceAll(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16)) as T;
}

/** Signs that nobody sees: they keep a number in its order inside a Persian text, and are copied with it. */
export const withoutDirectionMarks = (text: string) => text.replaceAll(/[\u200E\u200F\u202A-\u202E\u2066-\u2069]/g, '');
