import { toLatinDigits } from '@/ui/text/digits';
import { settings } from '@/core/settings';

/** Mobile numbers are typed as ten digits behind "+98", and sent and stored as "0" and those digits. */
export const isMobile = (digits: string) => /^9\d{9}$/.test(digits);

/** Whether an Iranian mobile number can begin so, without its leading zero. */
export const isMobileStart = (text: string) => /^(9\d*)?$/.test(text);

/** Whether an address may be tried: the code that is sent to it proves the rest. */
export const isEmail = (address: string) => /^[^\s@]+@([^\s@.]+\.)+[^\s@.]{2,}$/.test(address);

/** The same for a text that may still have blanks around it. Whatever passes here can sign in later. */
export const emailDraftValid = (text: string) => isEmail(text.trim());

/** The server gives accounts made without an e-mail an address that nobody reads. */
const isPlaceholderEmail = (address: string) =>
  address.trim().toLowerCase().endsWith(`@${settings.placeholderEmailDomain}`);

/** The ten digits of a mobile number, in whichever form it is stored or pasted, Persian and Arabic digits included. */
export function normalizeMobile(mobile: string | undefined): string {
  const digits = toLatinDigits(mobile ?? '').replace(/\D/g, '');
  return digits.replace(/^(00)?98(?=\d{10})/, '').replace(/^0/, '');
}

/** An address that the user can read mail at, or nothing. */
export const readableEmail = (address: string) => (isPlaceholderEmail(address) ? '' : address);
