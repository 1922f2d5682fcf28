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
