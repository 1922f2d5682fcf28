import type { Check } from '@/api/checks';
import { rowsOf } from './server/businesses';
import { collection } from './server/records';
import { holdsSubLedgers } from './subLedgers';

export const checks = collection<Check & { companyId: string }>('checks');

holdsSubLedgers('CHECK', (companyId) =>
  rowsOf({ _id: companyId }, checks).map(({ accCode, number }) => ({ accCode, title: number })),
);
