import type { CustomerInfo } from '@/api/invoices';
import { collection } from './server/records';

export interface Customer extends CustomerInfo {
  _id: string;
  companyId: string;
  customerDisplayName: string;
  /** The path of the picture on this server. */
  avatar?: string;
}

export const customers = collection<Customer>('customers');
