import type * as api from '@/api/estimates';
import { rowsOf } from './server/businesses';
import { pageOf } from './server/input';
import { collection } from './server/records';
import { allowed, get, type Answers } from './server/router';

export const estimates = collection<api.Estimate & { companyId: string }>('estimates');

export const estimateRoutes: Answers<typeof api> = {
  getEstimateList: allowed(
    'GET_ALL_ESTIMATE',
    get('/estimate/:companyId', ({ business, query }) => {
      const found = rowsOf(business, estimates);
      found.sort((first, second) => (second.createDate ?? 0) - (first.createDate ?? 0));
      const { rows, ...totals } = pageOf(found, query);
      return { data: rows, ...totals };
    }),
  ),
};
