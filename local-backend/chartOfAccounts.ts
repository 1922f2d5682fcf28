import type * as api from '@/api/chartOfAccounts';
import { refuse } from './server/refusal';
import { get, type Answers } from './server/router';

export const chartOfAccountsRoutes: Answers<typeof api, Exclude<keyof typeof api, 'getPostingDefaultsHealth'>> = {
  getPostingDefaultsHealth: get('/coa/posting-defaults-health/:companyId/:yearId', ({ business, params }) => {
    const year = business.accountingSetting?.financialYear?.find(({ _id }) => _id === params.yearId);
    if (!year) refuse('SERVER_RECORD_GONE', 404);
    return { itemInfo: { postingAllowed: !year.deleted } };
  }),
};
