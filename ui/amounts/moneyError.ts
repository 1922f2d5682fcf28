import type { TextKey } from '@/core/texts/tables';
import { countsInRials, RIAL } from './businessCurrency';
import { checkErrors } from './checks';

type Amount = string | number | null | undefined;

const isUnchanged = (amount: Amount, before: Amount) =>
  before !== undefined && before !== null && before !== '' && String(amount) === String(before);

interface MoneyContext {
  /** The amount before the user's change, or the one that the app filled in. Left unchanged, it is never an error. */
  before?: Amount;
  /** The field's own currency, where it isn't the business's. */
  currency?: string;
}

/**
 * What is wrong with money that is paid or posted, as the key of its text. Rials have no decimals, all else at most two:
 * whoever typed more meant another number. Prices may have more, see `priceError`; quantities need `checkErrors` alone.
 */
export function moneyError(amount: Amount, { before, currency }: MoneyContext = {}): TextKey | undefined {
  if (isUnchanged(amount, before) || amount === undefined || amount === null || amount === '') return undefined;
  if (checkErrors(amount) || Number(amount) < 0) return 'largeNumberError';
  const [, decimals = ''] = String(amount).trim().split('.');
  const hasTooMany = decimals.length > 2;
  if (currency !== RIAL && !countsInRials()) return hasTooMany ? 'MONEY_HAS_TWO_DECIMALS' : undefined;
  // "12.00" is how other programs write 12 rials.
  return hasTooMany || Number(decimals) ? 'RIALS_HAVE_NO_DECIMALS' : undefined;
}

/**
 * What is wrong with a price, a discount or the shipping. They may have decimals in rials too, but three of them are a group
 * of thousands, as in "450.000". `before` is the price that was there already.
 */
export function priceError(price: Amount, before?: Amount): TextKey | undefined {
  if (checkErrors(price)) return 'largeNumberError';
  const hasGroup = /\.\d{3}$/.test(String(price).trim());
  return hasGroup && countsInRials() && !isUnchanged(price, before) ? 'RIALS_HAVE_NO_DECIMALS' : undefined;
}
