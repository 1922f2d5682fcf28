import type { BankKey } from '@/ui/icons/BankLogo';
import { convertPersianToEnglishDigits } from '@/ui/text/digits';

const CARD_DIGITS = 16;
const IBAN_DIGITS = 24;

/** By the first six digits of a card's number, as it is grouped. */
const cardBanks: Record<string, BankKey> = {
  '6063-73': 'mehr',
  '6037-99': 'melli',
  '6037-70': 'keshavarzi',
  '6037-69': 'saderat',
  '6273-53': 'tejarat',
  '6279-61': 'sanatmadan',
  '6104-33': 'mellat',
  '5894-63': 'refah',
  '6280-23': 'maskan',
  '5892-10': 'sepah',
  '6276-48': 'tosesaderat',
  '6219-86': 'saman',
  '6274-88': 'karafarin',
  '6221-06': 'parsian',
  '6299-41': 'orsana',
  '6393-47': 'pasargad',
  '5022-29': 'pasargad',
  '6393-46': 'sina',
  '5028-06': 'shahr',
  '6396-07': 'sarmaye',
  '5029-08': 'tosetaavon',
  '6362-14': 'ayande',
  '6273-81': 'mehrorsana',
  '6281-57': 'tosee',
  '6062-56': 'askariye',
  '5041-72': 'resalat',
  '6369-49': 'hekmat',
  '5054-16': 'gardeshgari',
  '5859-47': 'khavarmiane',
};

/** By the three digits behind the check digits of an IBAN. */
const ibanBanks: Record<string, BankKey> = {
  '011': 'sanatmadan',
  '012': 'mellat',
  '013': 'refah',
  '014': 'maskan',
  '015': 'sepah',
  '016': 'keshavarzi',
  '017': 'melli',
  '018': 'tejarat',
  '019': 'saderat',
  '020': 'tosesaderat',
  '021': 'post',
  '051': 'tosetaavon',
  '053': 'karafarin',
  '054': 'parsian',
  '056': 'saman',
  '057': 'pasargad',
  '058': 'sarmaye',
  '059': 'sina',
  '061': 'shahr',
  '062': 'ayande',
  '070': 'resalat',
  '078': 'khavarmiane',
  '097': 'orsana',
};

/** The bank of a card whose number is written in groups; nothing while there are too few digits to tell. */
export const getBankNameCard = (cardNumber: string | null | undefined): BankKey | null =>
  cardBanks[cardNumber?.slice(0, 7) ?? ''] ?? null;

/** The bank of an IBAN that is written with its "IR". */
export const getBankNameIban = (iban: string | null | undefined): BankKey | null =>
  ibanBanks[/^IR..(\d{3})/i.exec(iban ?? '')?.[1] ?? ''] ?? null;

const readDigits = (typed: string) => convertPersianToEnglishDigits(typed).replaceAll(/\D/g, '');

/**
 * Digits in groups of four joined by "-". A single last digit joins the group before; a text that has groups already
 * stays.
 */
export const addDashes = (digits: string) => (digits.includes('-') ? digits : digits.replaceAll(/.{4}(?=..)/g, '$&-'));

/** A card's number in groups of four joined by "-"; empty if it is too long. */
export function readCardNumber(typed: string): string | undefined {
  const digits = readDigits(typed);
  return digits.length > CARD_DIGITS ? undefined : (digits.match(/.{1,4}/g) ?? []).join('-');
}

/**
 * An IBAN with its "IR", whether that was typed or not. One of another country keeps its letters: with "IR" before its
 * digits it would name an account that doesn't exist.
 */
export function readIban(typed: string): string {
  const text = convertPersianToEnglishDigits(typed)
    .toUpperCase()
    .replaceAll(/[^A-Z\d]/g, '');
  const number = text.replace(/^[A-Z]+/, '');
  const letters = text.slice(0, text.length - number.length);
  // The "IR" of the empty field stands before what is typed or pasted next.
  const country = (number ? letters : letters.replace(/^(IR)+/, '')).slice(-2);
  return ['', 'I', 'R', 'IR'].includes(country) ? `IR${readDigits(number)}` : country + number;
}

export const isForeignIban = (text: string) => !readIban(text).startsWith('IR');

/** Whether a card's number has all its digits. */
export const isWholeCardNumber = (text: string) => readDigits(text).length === CARD_DIGITS;

/** Whether an Iranian IBAN has all its digits. */
export const isWholeIban = (text: string) => !isForeignIban(text) && readDigits(text).length === IBAN_DIGITS;
