import type { VatAccount } from '@/api/registers';
import { fixRounding } from '@/ui/amounts/fixRounding';

/*
 * How VAT is reckoned: the app and the local backend take it from here alone. Rates are percentages, and amounts are rounded
 * to 2 places in every currency.
 */

/** The VAT that comes on top of an amount. */
export const vatOn = (amount: number, rate: number): number => fixRounding((amount * rate) / 100, 2);

/** The VAT within an amount that includes it. What is typed comes as a text; without a rate there is none. */
export const vatWithin = (amount: number | string, rate = 0): number =>
  fixRounding((Number(amount) * rate) / (100 + rate), 2);

/** The choice "no VAT" in the list of accounts. */
const noVat: VatAccount = { _id: '', companyId: '', vatName: '', vatRate: 0, accCode: -1 };

/** The accounts to choose a rate from. No VAT needs no account, but has to be chosen like one. */
export const withNoVat = (vatList: VatAccount[]): VatAccount[] =>
  vatList.length === 0 || vatList.some(({ vatRate }) => vatRate === 0) ? vatList : [...vatList, noVat];

/** The code of a chosen account as it is sent. */
export const sentVatCode = (code: string | number) => (Number(code) === noVat.accCode ? '' : code);
