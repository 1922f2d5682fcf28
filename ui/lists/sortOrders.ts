/** The orders of lists that have a price or an amount. Each is its own text key. */
export const PRICE_ORDERS = ['NEWEST', 'OLDEST', 'PRICE_LOWEST', 'PRICE_HIGHEST'] as const;
export const AMOUNT_ORDERS = ['NEWEST', 'OLDEST', 'AMOUNT_LOWEST', 'AMOUNT_HIGHEST'] as const;

/**
 * The order of a list as pairs of a request's query, before the pairs of its filters. `figure` names the field by which
 * the lowest and the highest are told. Whatever is no order of these means the newest first.
 */
export function createSortString(order?: string, figure?: string): string {
  const pairs = (field: string, direction: 'asc' | 'desc') => `&sortBy=${field}&order=${direction}`;
  if (order === 'OLDEST') return pairs('createDate', 'asc');
  if (figure && order?.endsWith('_LOWEST')) return pairs(figure, 'asc');
  if (figure && order?.endsWith('_HIGHEST')) return pairs(figure, 'desc');
  return pairs('createDate', 'desc');
}
