import type { Invoice } from '@/api/invoices';
import { collection } from './records';

export const invoices = collection<Invoice & { companyId: string }>('invoices');
