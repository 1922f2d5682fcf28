import { useRef } from 'react';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { cleanNumber, readWrittenAmount } from '@/ui/text/writtenAmount';

/*
 * Every field for an amount, a quantity or a percentage reads and shows its text by `useTypedAmount`. Screens hold the
 * plain form: Latin digits with at most one point. A format is two signs, as the business settings have it: what stands
 * between thousands, and what stands before decimals.
 */

/** The bank writes its rials so, whatever the format of the business is. */
export const BANK_FORMAT = ',.';

export const businessFormat = (): string => businessStore.selectedBusinessSettings.currencyformat || BANK_FORMAT;

/** A plain amount in the format's signs. An unfinished amount ("12.") stays, and so does anything but a number. */
export function showAmount(plain: string, format: string, isGrouped = false): string {
  const [thousands, point] = format;
  const [whole, ...decimals] = plain.split('.');
  return [isGrouped ? whole.replaceAll(/(?<=\d)(?=(?:\d{3})+(?!\d))/g, thousands) : whole, ...decimals].join(point);
}

/** A quantity or a percentage as the business writes it outside of fields. In euros, "1.375 kg" would be more than a ton. */
export const figureText = (figure: number | string): string => showAmount(String(figure), businessFormat());

/** What a field remembers of the keys that were pressed for marks, as it shows the format's signs in their place. */
export interface TypedMarks {
  /** Stands before the decimals. */
  point?: string;
  /** Has turned out to stand between thousands. */
  thousands?: string;
}

/** The slash is handwriting's decimal mark in Persian. No amount is a fraction, but "1/2" of a kilogram is half of one. */
const hasSlash = (isQuantity = false) => userAccountStore.isPersian || !isQuantity;

const isDecimalKey = (key: string, isQuantity?: boolean) =>
  ['.', ',', '٫'].includes(key) || (key === '/' && hasSlash(isQuantity));

/** Whether the business itself writes this key between thousands. Weights have a point, whatever the business writes. */
const isGroupKey = (key: string | undefined, [thousands]: string, isQuantity?: boolean) =>
  key === thousands && !(isQuantity && key === '.');

const TWO_MARKS = /^(-?[1-9]\d{0,2})\.(\d{3})\.(\d*)$/;

/**
 * The plain amount with a mark typed between `start` and `end`. The first one stands before decimals, until a second one
 * shows that it stands between thousands: "12.500.000", or "1.500,00" where a business has commas between them.
 */
function typeMark(start: string, key: string, end: string, format: string, { isQuantity, marks = {} }: Typing): string {
  const unchanged = start + end;
  if (key === ' ' || key === marks.thousands) return unchanged;
  const [, whole, group, rest = ''] = TWO_MARKS.exec(`${start}.${end}`) ?? [];
  const known = marks.point ?? format[1];
  const isAlike = key === known || key === '٬';
  if (whole && !isAlike) {
    Object.assign(marks, start.includes('.') ? { thousands: known, point: key } : { thousands: key });
    return `${whole}${group}.${rest}`;
  }
  if (whole && isAlike && (rest === '' || rest.length === 3)) {
    Object.assign(marks, { thousands: known, point: undefined });
    return whole + group + rest;
  }
  const isBetweenThousands = isGroupKey(key, format, isQuantity) && (unchanged.includes('.') || /^\d{3}/.test(end));
  if (isBetweenThousands || !isDecimalKey(key, isQuantity)) return unchanged;
  if (!unchanged.includes('.')) marks.point = key;
  return `${start}.${end}`;
}

/**
 * The plain amount after a digit. "99,90" has decimals wherever it is typed, but the third digit makes thousands of them if
 * the business writes the typed mark between those: its own "1.500" is no one and a half.
 */
function typeDigit(plain: string, format: string, { isQuantity, marks = {} }: Typing): string {
  const isGroup = !marks.thousands && isGroupKey(marks.point, format, isQuantity) && /^-?[1-9]\d*\.\d{3}$/.test(plain);
  if (!isGroup) return plain;
  Object.assign(marks, { thousands: marks.point, point: undefined });
  return plain.replace('.', '');
}

/** Splits a changed text into the new signs, and what stood before and after them already. */
function findAdded(text: string, before: string): [start: string, added: string, end: string] {
  let [start, end] = [0, 0];
  while (start < Math.min(text.length, before.length) && text[start] === before[start]) start += 1;
  while (end < Math.min(text.length, before.length) - start && text.at(-1 - end) === before.at(-1 - end)) end += 1;
  return [text.slice(0, start), text.slice(start, text.length - end), text.slice(text.length - end)];
}

interface Typing {
  /** Weighed to the gram: a pasted "2,375" isn't read as thousands then, where a comma stands before decimals. */
  isQuantity?: boolean;
  marks?: TypedMarks;
}

/**
 * The plain amount that a changed text means. One sign at a time is typed, and its keys are those that people reach for;
 * more at once is pasted. Letters stay, so that the field can show an error.
 */
export function readAmount(changed: string, shown: string, format: string, { isQuantity, marks = {} }: Typing = {}) {
  const [thousands, point] = format;
  const text = cleanNumber(changed);
  const [start, added, end] = findAdded(text, cleanNumber(shown));
  const [before, behind] = [start, end].map((part) => part.replaceAll(thousands, '').replaceAll(point, '.'));
  // Without thousands it is as good as a new number, which may be typed in another way.
  if (!/^-?\d{4}/.test(before + behind)) marks.thousands = undefined;
  if (added.length > 1) {
    return readWrittenAmount(text, {
      thousands,
      ...(isQuantity && { point }),
      hasSlash: hasSlash(isQuantity),
    });
  }
  if (isDecimalKey(added, isQuantity) || ['٬', ' '].includes(added)) {
    return typeMark(before, added, behind, format, { isQuantity, marks });
  }
  // Digits put in between correct the decimals that are there.
  return added && !behind ? typeDigit(before + added, format, { isQuantity, marks }) : before + added + behind;
}

interface TypedAmount extends Pick<Typing, 'isQuantity'> {
  isGrouped?: boolean;
}

/** What a field shows of a plain amount, and how it reads what becomes of that while somebody types. */
export function useTypedAmount(plain: string, format: string, { isGrouped, isQuantity }: TypedAmount = {}) {
  const marks = useRef<TypedMarks>({});
  const shown = showAmount(plain, format, isGrouped);
  return {
    shown,
    read: (changed: string) => readAmount(changed, shown, format, { isQuantity, marks: marks.current }),
  };
}
