/** The remainder of a long number that is written in digits. */
export const remainder = (digits: string, divisor: number) =>
  Array.from(digits).reduce((rest, digit) => (rest * 10 + Number(digit)) % divisor, 0);

/** The sum of the digits of a card's number, by the rule that makes it end in 0. */
export const cardSum = (digits: string) =>
  Array.from(digits).reduce((total, digit, place) => {
    const value = Number(digit) * (place % 2 ? 1 : 2);
    return total + (value > 9 ? value - 9 : value);
  }, 0);

const isCard = (number: string) => cardSum(number) % 10 === 0;

/** Whether the check digits of an IBAN are right, of whatever country it is. */
export function isIban(iban: string): boolean {
  const signs = Array.from(iban.slice(4) + iban.slice(0, 4), (sign) => Number.parseInt(sign, 36));
  return remainder(signs.join(''), 97) === 1;
}

/** Persian keyboards have a letter that looks like a dash. */
const gap = String.raw`(?:ـ|[^\p{L}\d]){0,3}`;

const card = new RegExp(String.raw`(?<!\d)(?=((?:\d{4}${gap}){3}\d{4})(?!\d))`, 'gu');
/** Many write it without its "IR". */
const iranianIban = new RegExp(String.raw`(?<!\d)\d{2}${gap}(?:\d{4}${gap}){5}\d{2}(?!\d)`, 'gu');
const anyIban = /(?<![A-Z\d])[A-Z]{2}\d{2}(?:[ -]?[A-Z\d]{4}){2,7}(?:[ -]?[A-Z\d]{1,3})?(?![A-Z\d])/g;

/**
 * The cards and IBANs in a text with Latin digits. Their check digits tell them from other long numbers, such as those of
 * SIM cards, and from rows of sizes.
 */
export const bankNumbersIn = (text: string): string[] => [
  ...Array.from(text.matchAll(card), ([, number]) => number.replaceAll(/\D/g, '')).filter(isCard),
  ...Array.from(text.matchAll(iranianIban), ([number]) => `IR${number.replaceAll(/\D/g, '')}`).filter(isIban),
  ...Array.from(text.matchAll(anyIban), ([number]) => number.replaceAll(/[ -]/g, '')).filter(isIban),
];
