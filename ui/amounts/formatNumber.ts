import { userAccountStore } from '@/core/stores/userAccount';

/** A plain blank between groups of digits would let a right-to-left line turn the groups round. */
const NO_BREAK_SPACE = '\u00a0';

/** The digits of a number that is not negative, without an exponent. */
function writeDigits(magnitude: number): [whole: string, fraction: string] {
  // Fifteen digits are exact; the ones after them are the noise of sums like 0.1 + 0.2.
  const value = Number.isInteger(magnitude) || magnitude >= 1e13 ? magnitude : Number(magnitude.toPrecision(15));
  const [mantissa, exponent] = String(value).split('e');
  const [whole, fraction = ''] = mantissa.split('.');
  if (!exponent) return [whole, fraction];
  const shift = Number(exponent);
  return shift < 0 ? ['0', '0'.repeat(-shift - 1) + whole + fraction] : [whole + fraction.padEnd(shift, '0'), ''];
}

/**
 * A number with separators and a fraction cut, never rounded, to the given decimals. `format` holds the thousands
 * separator and the decimal separator. What cannot be formatted comes back as it is.
 *
 * Money needs more than this: the business's settings, which may not be there yet. A screen shows it by `CurrencyText`,
 * a text is written by `amountText`, and whatever else depends on the settings asks `useBusinessSettings`.
 */
export function formatNumber<T extends number | string | null | undefined>(
  value: T,
  decimals: number | string | null | undefined,
  format: string | null | undefined,
): string | T {
  const places = Number(decimals ?? Number.NaN);
  const number = typeof value === 'string' && /[^\s\d.e+-]/i.test(value) ? Number.NaN : Number(value ?? Number.NaN);
  if (Number.isNaN(places) || !format || !Number.isFinite(number)) return value;

  const [thousands, point] = format.replaceAll(' ', NO_BREAK_SPACE);
  const [whole, fraction] = writeDigits(Math.abs(number));
  let grouped = whole;
  for (let place = whole.length - 3; place > 0; place -= 3) {
    grouped = grouped.slice(0, place) + thousands + grouped.slice(place);
  }
  const text = places && fraction ? grouped + point + fraction.slice(0, places).padEnd(places, '0') : grouped;
  if (number >= 0) return text;
  // Each sign stands in an isolate of its own direction, so that every line shows it left of the digits.
  return userAccountStore.selectedLangDir === 'rtl' ? `\u2067${text}-\u2069` : `\u2066-${text}\u2069`;
}
