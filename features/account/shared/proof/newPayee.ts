import { toLatinDigits } from '@/ui/text/digits';

/** The cards and accounts in a text, however their digits are parted, and the pages on the web. No phone number has 13 digits. */
function payeesIn(text: string): string[] {
  const numbers = toLatinDigits(text).match(/\d(?:[^\p{L}\d]{0,3}\d){12,}/gu) ?? [];
  const pages = text.split(/\s+/).filter((word) => /\.[a-z]{2}/i.test(word));
  return [...numbers.map((number) => number.replaceAll(/\D/g, '')), ...pages];
}

type Texts<Field extends string> = Partial<Record<Field, string | null>>;

/**
 * Whether one of these texts, which all customers read, tells them of another card, account or page: whoever found the phone
 * may have them pay there. Any other change needs no proof.
 */
export const namesNewPayee = <Field extends string>(
  before: Texts<Field> | undefined,
  after: Texts<Field>,
  fields: readonly Field[],
): boolean => {
  const known = new Set(fields.flatMap((field) => payeesIn(before?.[field] ?? '')));
  return fields.some((field) => payeesIn(after[field] ?? '').some((payee) => !known.has(payee)));
};
