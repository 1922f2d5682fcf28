import { checks } from '@/local-backend/checks';
import { customers } from '@/local-backend/customers';
import { rowsOf } from '@/local-backend/server/businesses';
import { newId } from '@/local-backend/server/records';
import { at, noon, type Shop } from './shop';

export function addCheck(
  { business }: Shop,
  dueInDays: number,
  type: 'RECEIVED' | 'ISSUED',
  amount: number,
  issuerBank: string,
  issuerBranch: string,
) {
  const index = rowsOf(business, checks).length;
  const { _id, customerDisplayName } = at(rowsOf(business, customers), index);
  checks.put({
    _id: newId(),
    companyId: business._id,
    type,
    status: type,
    customerId: _id,
    customerDisplayName,
    number: String(482_310 + index * 17),
    amount,
    issuerBank,
    issuerBranch,
    receivedDate: noon(dueInDays - 45),
    dueDate: noon(dueInDays),
    sendToBankDate: null,
  });
}
