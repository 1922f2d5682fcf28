import { apiRequest, path } from '@/core/request/apiRequest';

/** Whether documents can be posted to the chart of accounts of a financial year. */
export interface PostingHealth {
  postingAllowed?: boolean;
}

export const getPostingDefaultsHealth = (companyId: string, fyId: string) =>
  apiRequest<{ itemInfo: PostingHealth }>('getPostingDefaultsHealth', {
    path: path`/coa/posting-defaults-health/${companyId}/${fyId}`,
  });
