import { items } from '@/local-backend/items';
import { newId } from '@/local-backend/server/records';
import type { Shop } from './shop';

export function addItems({ business }: Shop, goods: [name: string, unit: string, unitPrice: number][]) {
  for (const [name, unit, unitPrice] of goods) {
    items.put({ _id: newId(), companyId: business._id, name, unit, unitPrice });
  }
}
