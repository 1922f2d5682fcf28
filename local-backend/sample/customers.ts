import { customers } from '@/local-backend/customers';
import { newId } from '@/local-backend/server/records';
import type { Shop } from './shop';

export function addCustomers({ business }: Shop, names: string[]) {
  for (const [index, customerDisplayName] of names.entries()) {
    customers.put({
      _id: newId(),
      companyId: business._id,
      customerDisplayName,
      mobile: `0912555${String(1000 + index * 37).slice(0, 4)}`,
    });
  }
}
