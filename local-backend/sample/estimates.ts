import { estimates } from '@/local-backend/estimates';
import { rowsOf } from '@/local-backend/server/businesses';
import { documentOf } from './documents';
import type { Shop } from './shop';

export function addEstimate(shop: Shop, dueInDays: number, state: string) {
  const index = rowsOf(shop.business, estimates).length;
  const { total, ...document } = documentOf(shop, index + 2, dueInDays);
  estimates.put({
    ...document,
    estimateNumber: `${shop.business.settings.estimateNumberPrefix}${501 + index}`,
    state,
    totalEstimatePrice: total,
  });
}
