import { toLatinDigits } from '@/ui/text/digits';

/** The remainder of a long number that is written in digits. */
export const remainder = (digits: string, divisor: number) =>
  Array.from(digits).reduce((rest, digit) => (rest * 10 + Number(digit)) % divisor, 0);

/** The sum of the digits of a card's number, by the rule that makes it end in 0. */
export const cardSum = (digits: string) =>
  Array.from(digits).reduce((total, digit, place) => {
    const value = Number(digit) * (place % 2 ? 1 : 2);
    return total + (value > 9 ? value - 9 : value);
  }, 0);

/** Cards begin with these digits, and neither years nor most prices do. */
const isCard = (number: string) => /^[4-69]/.test(number) && cardSum(number) % 10 === 0;

/** Whether the check digits of an IBAN are right, of whatever country it is. */
export function isIban(iban: string): boolean {
  const signs = Array.from(iban.slice(4) + iban.slice(0, 4), (sign) => Number.parseInt(sign, 36));
  return remainder(signs.join(''), 97) === 1;
}

/** However wide it is: pages show many blanks as one. Persian keyboards have a letter that looks like a dash. */
const gap = String.raw`(?:ـ|[^\p{L}\d])*`;

const card = new RegExp(String.raw`(?<!\d)(?=((?:\d{4}${gap}){3}\d{4})(?!\d))`, 'gu');
/** Many write it without its "IR". */
const iranianIban = new RegExp(String.raw`(?<!\d)\d{2}${gap}(?:\d{4}${gap}){5}\d{2}(?!\d)`, 'gu');
const anyIban = new RegExp(
  String.raw`(?<![A-Z\d])[A-Z]{2}\d{2}(?:${gap}[A-Z\d]{4}){2,7}(?:${gap}[A-Z\d]{1,3})?(?![A-Z\d])`,
  'gu',
);
/** As the partner bank writes the number of a deposit. */
const deposit = /(?<!\d)\d{3}[ .-]+\d{3}[ .-]+\d{7}[ .-]+\d(?!\d)/g;

const plain = (number: string) => number.replaceAll(/[^A-Z\d]/g, '');

/**
 * The cards, IBANs and deposits in a text. Their check digits tell them from other long numbers, such as those of SIM cards,
 * from phone numbers side by side, opening hours and rows of sizes.
 */
export function accountsIn(text: string): string[] {
  const latin = toLatinDigits(text);
  const found = [
    ...Array.from(latin.matchAll(card), ([, number]) => plain(number)).filter(isCard),
    ...Array.from(latin.matchAll(iranianIban), ([number]) => `IR${plain(number)}`).filter(isIban),
    ...Array.from(latin.matchAll(anyIban), ([number]) => plain(number)).filter(isIban),
    ...Array.from(latin.matchAll(deposit), ([number]) => plain(number)),
  ];
  return [...new Set(found)];
}
