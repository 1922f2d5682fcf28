import { withScheme } from '@/core/webAddress';
import { accountsIn } from './bankNumbers';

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

/**
 * Web addresses: with a path, or with one of the usual endings, as two sentences without a blank between them look alike. No
 * e-mail addresses.
 */
const page =
  /https?:\/\/\S+|(?<![\w@.-])(?:[a-z\d-]+\.)+(?:[a-z]{2,}\/\S+|(?:com|net|org|ir|shop|store|online|site|app|link|page|me|io|co|xyz|nl|de|uk|eu)(?![\w@-]))/gi;

/** Where a text may have its readers pay. */
const payeesIn = (text: string): string[] => [...accountsIn(text), ...(text.match(page) ?? [])];

/** A field may hold a list of records with texts, such as the questions to payers. */
const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(value ?? {}).flatMap(textsIn);

/** What stands there is a page, whatever it looks like. */
const linkFields: readonly string[] = ['link', 'redirectLink'];

type Texts<Field extends string> = Partial<Record<Field, unknown>>;

export type TextChange<Field extends string> = [
  before: Texts<Field> | undefined,
  after: Texts<Field>,
  fields: readonly Field[],
];

const newIn =
  (find: (text: string) => string[]) =>
  <Field extends string>(...[before, after, fields]: TextChange<Field>): string[] => {
    const foundIn = (texts?: Texts<Field>) =>
      fields.flatMap((field) =>
        textsIn(texts?.[field]).flatMap((text) => find(text && linkFields.includes(field) ? withScheme(text) : text)),
      );
    const known = new Set(foundIn(before));
    return [...new Set(foundIn(after))].filter((payee) => !known.has(payee));
  };

/** The cards, accounts and pages that such texts name since a change. */
export const newPayeesIn = newIn(payeesIn);

/**
 * Whether one of these texts, which all customers read, tells them of another card, account or page: whoever found the phone
 * may have them pay there. Any other change needs no proof.
 */
export const namesNewPayee = <Field extends string>(...texts: TextChange<Field>) => newPayeesIn(...texts).length > 0;

/** The lines and sentences that they have since. */
export const newLinesIn = newIn((text) => text.split(/\n|(?<=[.!?؟])\s/).flatMap((line) => line.trim() || []));

/** The same without pages. */
export const newAccountsIn = newIn(accountsIn);
export const namesNewAccount = <Field extends string>(...texts: TextChange<Field>) =>
  newAccountsIn(...texts).length > 0;

type DocumentTexts = Texts<'paymentDescription' | 'termsAndConditions' | 'notes' | 'referenceNumber' | 'items'>;

/** Where a document has its customer pay since a change of it. A page elsewhere on it may tell where a parcel is. */
export const newPayeesInDocument = (before: DocumentTexts, after: DocumentTexts): string[] => [
  ...newPayeesIn(before, after, ['paymentDescription']),
  ...newAccountsIn(before, after, ['termsAndConditions', 'notes', 'referenceNumber', 'items']),
];
