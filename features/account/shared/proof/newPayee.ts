import type { ItemBody } from '@/api/items';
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

/** Web addresses, but neither e-mail addresses nor two sentences without a blank between them. */
const page = /https?:\/\/\S+|(?<![\w@.-])(?:[A-Za-z\d-]+\.)+(?:[a-z]{2,}|[A-Z]{2,})(?![\w@])(?:[/?#]\S*)?/g;

/** Where a text may have its readers pay. */
export const payeesIn = (text: string): string[] => [...accountsIn(text), ...(text.match(page) ?? [])];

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

/** The same without pages. */
export const newAccountsIn = newIn(accountsIn);
export const namesNewAccount = <Field extends string>(...texts: Change<Field>) => newAccountsIn(...texts).length > 0;

type ItemTexts = Pick<ItemBody, 'name' | 'unit' | 'itemCategory' | 'catalogDescription' | 'availableVariants'>;

const namesOfVariants = ({ availableVariants = [], ...item }: ItemTexts) => ({
  ...item,
  variants: availableVariants.map(({ variantInfo }) => variantInfo),
});

/** The cards and accounts that an item names since a change: its texts stand in the catalogue and on invoices. */
export const newAccountsOnItem = (before: ItemTexts | undefined, after: ItemTexts): string[] =>
  newAccountsIn(before && namesOfVariants(before), namesOfVariants(after), [
    'name',
    'unit',
    'itemCategory',
    'catalogDescription',
    'variants',
  ]);
