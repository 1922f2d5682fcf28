import { customers } from '@/local-backend/customers';
import { items } from '@/local-backend/items';
import { rowsOf } from '@/local-backend/server/businesses';
import { newId } from '@/local-backend/server/records';
import { at, noon, type Shop } from './shop';

/** What invoices and estimates have in common: one of the shop's customers, and one or two of its first items. */
export function documentOf({ business }: Shop, index: number, dueInDays: number) {
  const lineOf = (line: number) => {
    const { _id, name, unit, unitPrice = 0 } = at(rowsOf(business, items).slice(0, 6), line);
    const quantity = (line % 4) + 1;
    return { _id, name, unit, unitPrice, quantity, totalPrice: unitPrice * quantity };
  };
  const { _id, companyId, customerDisplayName, mobile, email } = at(rowsOf(business, customers).slice(0, 8), index);
  const lines = [lineOf(index), ...(index % 3 ? [] : [lineOf(index + 1)])];
  return {
    _id: newId(),
    companyId,
    customerId: _id,
    customerInfo: { customerDisplayName, mobile, email },
    items: lines,
    createDate: noon(Math.min(dueInDays, 0) - (index % 9) - 1),
    dueDate: noon(dueInDays),
    total: lines.reduce((sum, { totalPrice }) => sum + totalPrice, 0),
  };
}
