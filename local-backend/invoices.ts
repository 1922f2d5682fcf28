import type { Invoice } from '@/api/invoices';
import { collection } from './server/records';

export const invoices = collection<Invoice & { companyId: string }>('invoices');
