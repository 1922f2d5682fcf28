import type { ItemBody } from '@/api/items';
import { toLatinDigits } from '@/ui/text/digits';
import { bankNumbersIn } from './bankNumbers';

/** The fields whose texts all customers read. The notes for new documents are `noteFields`. */
export const readByAll = {
  /** They stand on each document, also on those that are open. */
  business: ['name', 'address', 'phone', 'taxId'],
  catalogue: ['name', 'businessSummary', 'buyDescription', 'shippingAndDeliveryRules', 'returnPolicy', 'businessHours'],
  slideLink: ['link'],
  deliveryMethod: ['title', 'description'],
  terminal: ['title', 'description'],
  paymentLink: ['title', 'description', 'properties', 'requiredData', 'redirectLink'],
} as const;

/** What parts dates, hours, prices, lines and foreign phone numbers doesn't part the digits of an account. */
const longNumber = /\d(?:(?:ـ|[^\p{L}\d\n:/,،+]){0,3}\d){12,}/gu;
const phone = /(?<!\d)0(?:[- ]?\d){10}(?!\d)/g;

/** The cards and accounts in a text, however their digits are parted. No phone number has 13 digits, but two side by side. */
export function accountsIn(text: string): string[] {
  const latin = toLatinDigits(text);
  const found = latin.replaceAll(phone, 'phone').match(longNumber) ?? [];
  const numbers = found.map((number) => number.replaceAll(/\D/g, ''));
  // Those with letters, such as the IBANs of other countries.
  const others = bankNumbersIn(latin).filter((bankNumber) => !numbers.some((number) => bankNumber.includes(number)));
  return [...numbers, ...others];
}

/** Nobody pays to an e-mail address. */
const pagesIn = (text: string) =>
  text.split(/\s+/).filter((word) => /\.[a-z]{2}/i.test(word) && !/^[^/@]+@[^/@]+$/.test(word));

/** Where a text may have its readers pay. */
export const payeesIn = (text: string): string[] => [...accountsIn(text), ...pagesIn(text)];

/** A field may hold a list of records with texts, such as the questions to payers. */
const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(value ?? {}).flatMap(textsIn);

type Texts<Field extends string> = Partial<Record<Field, unknown>>;

type Change<Field extends string> = [before: Texts<Field> | undefined, after: Texts<Field>, fields: readonly Field[]];

const newIn =
  (find: (text: string) => string[]) =>
  <Field extends string>(...[before, after, fields]: Change<Field>): string[] => {
    const foundIn = (texts?: Texts<Field>) => fields.flatMap((field) => textsIn(texts?.[field]).flatMap(find));
    const known = new Set(foundIn(before));
    return [...new Set(foundIn(after))].filter((payee) => !known.has(payee));
  };

/** The cards, accounts and pages that such texts name since a change. */
export const newPayeesIn = newIn(payeesIn);

/**
 * Whether one of these texts, which all customers read, tells them of another card, account or page: whoever found the phone
 * may have them pay there. Any other change needs no proof.
 */
export const namesNewPayee = <Field extends string>(...texts: Change<Field>) => newPayeesIn(...texts).length > 0;

const newAccountsIn = newIn(accountsIn);

/** The same without pages. */
export const namesNewAccount = <Field extends string>(...texts: Change<Field>) => newAccountsIn(...texts).length > 0;

/** Only what is surely a card or an IBAN. */
export const cardsIn = (text: string) => bankNumbersIn(toLatinDigits(text));

const newCardsIn = newIn(cardsIn);

type ItemTexts = Pick<ItemBody, 'name' | 'unit' | 'itemCategory' | 'catalogDescription' | 'availableVariants'>;

const namesOfVariants = ({ availableVariants = [], ...item }: ItemTexts) => ({
  ...item,
  variants: availableVariants.map(({ variantInfo }) => variantInfo),
});

/**
 * The cards that an item names since a change: its texts stand in the catalogue and on invoices. They may name the long
 * numbers of books, phones and SIM cards, and brands with a dot.
 */
export const newCardsOnItem = (before: ItemTexts | undefined, after: ItemTexts): string[] =>
  newCardsIn(before && namesOfVariants(before), namesOfVariants(after), [
    'name',
    'unit',
    'itemCategory',
    'catalogDescription',
    'variants',
  ]);

export const namesCardOnItem = (...items: Parameters<typeof newCardsOnItem>) => newCardsOnItem(...items).length > 0;
