import type { InvoiceItem } from '@/api/invoices';
import { exactQuantity, numberOf, sumOf, type Figure } from '@/features/figures/documentFigures';

/** Which quantity of a line counts: what was sent, or what came back. */
export type QuantityField = 'submittedQuantity' | 'returnedQuantity';

type Goods = Pick<InvoiceItem, '_id' | 'variantId'>;

/** A line of a delivery or a return: the invoice's, by its place there, with how much of it is moved. */
export type MovedLine<Field extends QuantityField> = InvoiceItem & Record<Field, number> & { indexId: number };

/** Whether two lines sell the same: variants of an item share its id, and differ by their own. */
const keyOf = ({ _id, variantId }: Goods) => `${_id}/${variantId ?? ''}`;

/** How much of each line's goods was moved before. Lines that sell the same share it. */
export function aggregateQuantities<Field extends QuantityField>(
  lines: readonly Goods[],
  earlier: readonly (Goods & Partial<Record<Field, Figure>>)[],
  field: Field,
): number[] {
  const sums = new Map<string, number>();
  for (const line of earlier) {
    const key = keyOf(line);
    sums.set(key, exactQuantity((sums.get(key) ?? 0) + numberOf(line[field])));
  }
  return lines.map((line) => sums.get(keyOf(line)) ?? 0);
}

/** The rest of a line; below 0 if more is moved than was sold. `now` is the typed text. */
export const remainingQuantity = (quantity: Figure, before: number, now: Figure = 0): number =>
  exactQuantity(numberOf(quantity) - before - numberOf(now));

/** The lines that are moved, with their quantities. `typed` has a text for each of the invoice's lines. */
export const movedLines = <Field extends QuantityField>(
  lines: readonly InvoiceItem[],
  typed: readonly string[],
  field: Field,
): MovedLine<Field>[] =>
  lines.flatMap((line, indexId) => {
    const quantity = numberOf(typed[indexId]);
    return quantity > 0 ? [{ ...line, indexId, [field]: quantity } as MovedLine<Field>] : [];
  });

/**
 * The same lines with the invoice's present prices, which a colleague may have changed. Lines that were removed stay as
 * they were: the server refuses them.
 */
export const renewReturned = (
  returned: readonly MovedLine<'returnedQuantity'>[],
  lines: readonly InvoiceItem[],
): MovedLine<'returnedQuantity'>[] =>
  returned.map((line) => {
    const { indexId, returnedQuantity } = line;
    const isSame = (other: InvoiceItem) => keyOf(other) === keyOf(line);
    const newest = lines.slice(indexId, indexId + 1).find(isSame) ?? lines.find(isSame);
    return newest ? { ...newest, indexId: lines.indexOf(newest), returnedQuantity } : line;
  });

/** How many pieces are moved. */
export const movedCount = <Field extends QuantityField>(lines: readonly MovedLine<Field>[], field: Field) =>
  exactQuantity(sumOf(lines.map((line) => line[field])));
