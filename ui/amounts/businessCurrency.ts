import { isRtl } from '@/core/platform/direction';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { hasOwnSettings } from '@/session/useBusinessSettings';
import { BANK_FORMAT, businessFormat } from '@/ui/fields/typedAmount';
import { rialToPersianWordsToman } from './amountInWords';
import { isDecimalNumber } from './checks';
import { cutDecimals } from './cutDecimals';
import { formatNumber } from './formatNumber';

/** Shown until the business's settings are there. */
const TO_COME = '…';

/** The bank's currency, written this way in both languages, whatever the business's currency is. */
export const RIAL = 'ریال';

/** Whether the selected business uses rials, as the bank and the gateway do. Otherwise their amounts can't be combined. */
export const countsInRials = () => hasOwnSettings() && businessStore.selectedBusinessSettings.currencyCode === 'IRR';

const isRial = () => countsInRials() && userAccountStore.isPersian;

/** The selected business's currency as the interface writes it; nothing as long as the business's settings are missing. */
export function businessCurrency(): string {
  if (!hasOwnSettings()) return '';
  return isRial() ? RIAL : (businessStore.selectedBusinessSettings.currencyCode ?? '');
}

/** How an amount is typed and shown in a field: the bank's rials always alike, all others as the business has it. */
export const amountFormat = (currency?: string) => (currency === RIAL ? BANK_FORMAT : businessFormat());

/**
 * An amount with its currency after it. A browser takes the direction of a line from its first letter, which would put the
 * bank's currency before the number in an English one.
 */
export const withCurrency = (amount: number | string, currency: string) =>
  `${currency === RIAL && !isRtl() ? '\u200E' : ''}${amount} ${currency}`;

/**
 * An amount as the selected business writes it, where a text is needed; screens show a `CurrencyText`. A document that
 * leaves the app waits for `useBusinessSettings` first: without the settings this is "…", never a default currency.
 */
export function amountText(amount: number | string, currency = businessCurrency()): string {
  if (!hasOwnSettings()) return TO_COME;
  const { currencyDecimalPlaces, currencyformat } = businessStore.selectedBusinessSettings;
  // An amount that shows as 0 has no minus, such as after somebody paid half a rial too much.
  const seen = Number(amount) < 0 && !isBelowZero(Number(amount)) ? 0 : amount;
  const number = formatNumber(seen, currencyDecimalPlaces, currencyformat);
  return currency ? withCurrency(number, currency) : String(number);
}

/** A balance as the selected business writes it: below zero it stands in parentheses. Screens show a `SignedAmountText`. */
export const signedAmountText = (balance: number): string =>
  isBelowZero(balance) && hasOwnSettings()
    ? `(${amountText(Math.abs(balance), '')}) ${businessCurrency()}`
    : amountText(Math.max(balance, 0));

/** Whether a balance is negative as it is shown, without the decimals that nobody sees. */
export const isBelowZero = (balance: number): boolean =>
  cutDecimals(balance, Number(businessStore.selectedBusinessSettings.currencyDecimalPlaces) || 0) < 0;

/** An amount in toman words, for a rial business in the Persian interface; nothing elsewhere or without an amount. */
export function amountInTomans(amount: string | number | null | undefined): string {
  return amount && isDecimalNumber(amount) && isRial() ? `${rialToPersianWordsToman(amount)} تومان` : '';
}
