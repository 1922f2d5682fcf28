import type { Check } from '@/api/checks';
import { collection } from './records';

export const checks = collection<Check & { companyId: string }>('checks');
