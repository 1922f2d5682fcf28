import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { cleanNumber, readWrittenAmount } from '@/ui/text/writtenAmount';

/*
 * Every field for an amount, a quantity or a percentage reads and shows its text by these two. Screens hold the plain form:
 * Latin digits with at most one point. A format is two signs, as the business settings have it: what stands between
 * thousands, and what stands before decimals.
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

const isDecimalKey = (key: string, thousands: string) =>
  key === '.' || key === '٫' || (key === '/' && userAccountStore.isPersian) || (key === ',' && thousands !== ',');

/** What a pressed key adds to a plain amount. Letters stay, so that the field can show an error. */
function readKey(key: string, thousands: string): string {
  if (isDecimalKey(key, thousands)) return '.';
  return [',', '٬', ' '].includes(key) ? '' : key;
}

/** Splits a changed text into the new signs, and what stood before and after them already. */
function findAdded(text: string, before: string): [start: string, added: string, end: string] {
  let [start, end] = [0, 0];
  while (start < Math.min(text.length, before.length) && text[start] === before[start]) start += 1;
  while (end < Math.min(text.length, before.length) - start && text.at(-1 - end) === before.at(-1 - end)) end += 1;
  return [text.slice(0, start), text.slice(start, text.length - end), text.slice(text.length - end)];
}

/**
 * The plain amount that a changed text means. One sign at a time is typed, and its keys are those that people reach for;
 * more at once is pasted. Goods are weighed to the gram: of them "2,375" isn't read as thousands where a comma stands before
 * decimals.
 */
export function readAmount(changed: string, shown: string, format: string, isQuantity = false): string {
  const [thousands, point] = format;
  const text = cleanNumber(changed);
  const [start, added, end] = findAdded(text, cleanNumber(shown));
  if (added.length > 1) {
    return readWrittenAmount(text, {
      thousands,
      ...(isQuantity && { point }),
      hasSlash: userAccountStore.isPersian,
    });
  }
  const plain = (part: string) => part.replaceAll(thousands, '').replaceAll(point, '.');
  return plain(start) + readKey(added, thousands) + plain(end);
}
