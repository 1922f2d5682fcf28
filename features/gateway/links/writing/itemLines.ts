import type { LinkItem } from '@/api/gateway';
import { createSimplifiedItem, type DocumentLine } from '@/features/figures/documentLines';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { checkErrors } from '@/ui/amounts/checks';

/** What is being sold, its count as it was typed. */
export interface ItemLine extends Omit<LinkItem, 'count'> {
  count: string;
}

export const toItemLine = (item: LinkItem): ItemLine => ({ ...item, count: String(item.count) });

/** A line for each chosen item or variant. Without VAT data, its price counts without VAT. */
export const linesOfItems = (
  items: readonly (DocumentLine & { _id?: string; variantId?: string; name?: string })[],
): ItemLine[] =>
  items.map((item) => {
    const { _id = '', variantId, name = '', comment, totalPrice } = item;
    const price = Number(totalPrice || createSimplifiedItem({ ...item, taxable: 0 })?.totalPrice);
    return {
      id: variantId || _id,
      title: variantId && comment ? `${name} - ${comment}` : name,
      count: '1',
      // Payers pay rials: a price in another currency says nothing to them.
      totalUnitPrice: countsInRials() && price > 0 ? price : 0,
    };
  });

/** Whether a count is no number, such as "1/2": it would be sold as none. */
export const hasWrongCount = (lines: readonly ItemLine[]) => lines.some(({ count }) => checkErrors(count));

const countOf = ({ count }: { count: string | number }) => Number(count) || 0;

type Counted = Pick<LinkItem, 'totalUnitPrice'> & { count: string | number };

export const priceOfLine = (line: Counted) => Math.round(countOf(line) * line.totalUnitPrice);

/** How many pieces there are, and what they cost together in whole rials. */
export const totalsOfLines = (lines: readonly Counted[]) => ({
  count: lines.reduce((sum, line) => sum + countOf(line), 0),
  price: Math.round(lines.reduce((sum, line) => sum + countOf(line) * line.totalUnitPrice, 0)),
});
