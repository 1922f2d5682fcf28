import type { Check } from '@/api/checks';
import { collection } from './server/records';

export const checks = collection<Check & { companyId: string }>('checks');
