import type * as api from '@/api/estimates';
import { rowsOf } from './server/businesses';
import { listPage } from './server/lists';
import { collection } from './server/records';
import { allowed, get, type Answers } from './server/router';

export const estimates = collection<api.Estimate & { companyId: string }>('estimates');

export const estimateRoutes: Answers<typeof api, 'generateEstimateWebLink'> = {
  getEstimateList: allowed(
    'GET_ALL_ESTIMATE',
    get('/estimate/:companyId', ({ business, query }) => {
      const { rows, ...totals } = listPage(rowsOf(business, estimates), query);
      return { data: rows, ...totals };
    }),
  ),
};
