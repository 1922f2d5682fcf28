import { collection } from './server/records';

export interface Item {
  _id: string;
  companyId: string;
  name: string;
  unit: string;
  unitPrice: number;
  /** The path of the picture on this server. */
  image?: string;
  /** Ids of stored files. */
  attachments?: string[];
}

export const items = collection<Item>('items');
