import { forState } from '@/core/forState';
import type { TextKey } from '@/core/texts/tables';

/** By which field, and which way, each order sorts. It is its own text key. "figure" is the price or the amount. */
const orders = {
  NEWEST: ['createDate', 'desc'],
  OLDEST: ['createDate', 'asc'],
  PRICE_LOWEST: ['figure', 'asc'],
  PRICE_HIGHEST: ['figure', 'desc'],
  AMOUNT_LOWEST: ['figure', 'asc'],
  AMOUNT_HIGHEST: ['figure', 'desc'],
} as const satisfies Partial<Record<TextKey, [field: string, direction: 'asc' | 'desc']>>;

export type ListOrder = keyof typeof orders;

export const PRICE_ORDERS = ['NEWEST', 'OLDEST', 'PRICE_LOWEST', 'PRICE_HIGHEST'] as const satisfies ListOrder[];
export const AMOUNT_ORDERS = ['NEWEST', 'OLDEST', 'AMOUNT_LOWEST', 'AMOUNT_HIGHEST'] as const satisfies ListOrder[];

/** What the figure is called in the records of a list. */
type Figure = 'amount' | 'unitPrice' | 'totalInvoicePrice' | 'totalEstimatePrice';

type OrderByField = { [Order in ListOrder]: (typeof orders)[Order][0] extends 'figure' ? never : Order }[ListOrder];

/** Orders by a figure need its name. */
type Sorting = [order?: OrderByField] | [order: ListOrder, figure: Figure];

/** The order of a list as pairs of a request's query, before the pairs of its filters. */
export function createSortString(...[order, figure]: Sorting): string {
  // Whatever is no order means the newest first.
  const [field, direction] = forState(orders, order) ?? orders.NEWEST;
  return `&sortBy=${field === 'figure' ? figure : field}&order=${direction}`;
}
