import { toLatinDigits } from '@/ui/text/digits';

/** The fields whose texts all customers read. The notes for new documents are `noteFields`. */
export const readByAll = {
  /** They stand on each document, also on those that are open. */
  business: ['name', 'address'],
  catalogue: ['name', 'businessSummary', 'buyDescription', 'shippingAndDeliveryRules', 'returnPolicy', 'businessHours'],
  deliveryMethod: ['title', 'description'],
  terminal: ['title', 'description'],
  paymentLink: ['title', 'description', 'properties', 'requiredData', 'redirectLink'],
} as const;

/**
 * The cards and accounts in a text, however their digits are parted, and the pages on the web. Persian keyboards have a
 * letter that looks like a dash. No phone number has 13 digits.
 */
function payeesIn(text: string): string[] {
  const numbers = toLatinDigits(text).match(/\d(?:(?:ـ|[^\p{L}\d]){0,3}\d){12,}/gu) ?? [];
  const pages = text.split(/\s+/).filter((word) => /\.[a-z]{2}/i.test(word));
  return [...numbers.map((number) => number.replaceAll(/\D/g, '')), ...pages];
}

/** A field may hold a list of records with texts, such as the questions to payers. */
const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(value ?? {}).flatMap(textsIn);

type Texts<Field extends string> = Partial<Record<Field, unknown>>;

/**
 * Whether one of these texts, which all customers read, tells them of another card, account or page: whoever found the phone
 * may have them pay there. Any other change needs no proof.
 */
export const namesNewPayee = <Field extends string>(
  before: Texts<Field> | undefined,
  after: Texts<Field>,
  fields: readonly Field[],
): boolean => {
  const payeesOf = (texts?: Texts<Field>) => fields.flatMap((field) => textsIn(texts?.[field]).flatMap(payeesIn));
  const known = new Set(payeesOf(before));
  return payeesOf(after).some((payee) => !known.has(payee));
};
