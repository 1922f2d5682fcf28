import { toLatinDigits } from '@/ui/text/digits';

/** The fields whose texts all customers read. The notes for new documents are `noteFields`. */
export const readByAll = {
  /** They stand on each document, also on those that are open. */
  business: ['name', 'address', 'phone', 'taxId'],
  catalogue: ['name', 'businessSummary', 'buyDescription', 'shippingAndDeliveryRules', 'returnPolicy', 'businessHours'],
  slideLink: ['link'],
  deliveryMethod: ['title', 'description'],
  terminal: ['title', 'description'],
  /** For `namesNewCard`. */
  item: ['name', 'itemCategory', 'catalogDescription'],
  paymentLink: ['title', 'description', 'properties', 'requiredData', 'redirectLink'],
} as const;

/**
 * The cards and accounts in a text, however their digits are parted. Persian keyboards have a letter that looks like a dash.
 * No phone number has 13 digits, but two of them have, side by side.
 */
function numbersIn(text: string): string[] {
  const withoutPhones = toLatinDigits(text).replaceAll(/(?<!\d)0\d{10}(?!\d)/g, 'phone');
  const numbers = withoutPhones.match(/\d(?:(?:ـ|[^\p{L}\d]){0,3}\d){12,}/gu) ?? [];
  return numbers.map((number) => number.replaceAll(/\D/g, ''));
}

const pagesIn = (text: string) => text.split(/\s+/).filter((word) => /\.[a-z]{2}/i.test(word));

/** A field may hold a list of records with texts, such as the questions to payers. */
const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(value ?? {}).flatMap(textsIn);

type Texts<Field extends string> = Partial<Record<Field, unknown>>;

const findsNew =
  (find: (text: string) => string[]) =>
  <Field extends string>(before: Texts<Field> | undefined, after: Texts<Field>, fields: readonly Field[]): boolean => {
    const foundIn = (texts?: Texts<Field>) => fields.flatMap((field) => textsIn(texts?.[field]).flatMap(find));
    const known = new Set(foundIn(before));
    return foundIn(after).some((payee) => !known.has(payee));
  };

/**
 * Whether one of these texts, which all customers read, tells them of another card, account or page: whoever found the phone
 * may have them pay there. Any other change needs no proof.
 */
export const namesNewPayee = findsNew((text) => [...numbersIn(text), ...pagesIn(text)]);

/**
 * The same for texts on goods, which often name shorter numbers, such as that of a book or a phone, and brands with a dot:
 * only what is as long as a card's number counts.
 */
export const namesNewCard = findsNew((text) => numbersIn(text).filter(({ length }) => length >= 16));
