import { checks } from '@/local-backend/documents/checks';
import { customers } from '@/local-backend/customers';
import { rowsOf } from '@/local-backend/server/businesses';
import { newId } from '@/local-backend/server/records';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import { at, noon, type Sample, type Shop } from './shop';

function addCheck(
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
    accCode: nextAccCode(business._id),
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

export const checkSample: Sample = {
  coffeeShop(shop) {
    addCheck(shop, 0, 'RECEIVED', 185_000_000, 'بانک ملت', 'شعبه کریم‌خان');
    addCheck(shop, 0, 'ISSUED', 92_500_000, 'بانک پاسارگاد', 'شعبه هفت‌تیر');
    for (let days = 3; days <= 30; days += 3) {
      addCheck(shop, days, days % 2 ? 'RECEIVED' : 'ISSUED', 40_000_000 + days * 2_500_000, 'بانک سامان', 'شعبه ونک');
    }
  },
};
