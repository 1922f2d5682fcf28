import { randomBytes } from 'node:crypto';
import type * as api from '@/api/estimates';
import { namesCustomers } from './customers';
import { figuresOf, toReadDocument, type KeptDocument } from './documents';
import { businessFor, rowOf, rowsOf } from './server/businesses';
import { filled, read } from './server/input';
import { listPage } from './server/lists';
import { collection, type Kept } from './server/records';
import { allowed, get, post, type Answers } from './server/router';

export interface KeptEstimate extends KeptDocument {
  estimateNumber: string;
  state: string;
  /** By which its customer finds it on the web. */
  shareId?: string;
}

export const estimates = namesCustomers(collection<KeptEstimate>('estimates'));

export function toReadEstimate(estimate: Kept<KeptEstimate>, origin: string): api.Estimate {
  const { total } = figuresOf(estimate);
  return { ...toReadDocument(estimate, origin), totalEstimatePrice: total, amountDue: total };
}

export const estimateRoutes: Pick<Answers<typeof api>, 'getEstimateList' | 'generateEstimateWebLink'> = {
  getEstimateList: allowed(
    'GET_ALL_ESTIMATE',
    get('/estimate/:companyId', ({ business, query, origin }) => {
      const { rows, ...totals } = listPage(rowsOf(business, estimates), query);
      return { data: rows.map((estimate) => toReadEstimate(estimate, origin)), ...totals };
    }),
  ),
  generateEstimateWebLink: post('/est/generate-link', ({ user, body }) => {
    const { companyId, estimateId } = read(body, { companyId: filled, estimateId: filled });
    const estimate = rowOf(businessFor(user, companyId, 'GET_ALL_ESTIMATE'), estimates, estimateId);
    const shareId = estimate.shareId ?? randomBytes(9).toString('base64url');
    estimates.put(estimate, { shareId });
    return { link: `/e/${shareId}` };
  }),
};
