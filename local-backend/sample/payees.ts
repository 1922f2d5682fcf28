import { destinations } from '@/local-backend/bank/destinations';
import { accountsElsewhere } from '@/local-backend/bank/owners';
import { newId } from '@/local-backend/server/records';

/** Whom money can be sent to; files of transfers lie in batches/. */
export const samplePayees = [
  { number: '110-810-1045678-1', purpose: 'deposit of Reza at the same bank, who has a card too' },
  { number: '110-810-1078901-1', purpose: 'deposit of a company with one name at the same bank' },
  { number: 'IR470120000000004512879630', purpose: 'Ali Rezaei at another bank' },
  { number: 'IR730170000000102345678009', purpose: 'a company with one name at another bank' },
  { number: '6104337451287633', purpose: 'card of Ali Rezaei' },
  { number: '6037997200145879', purpose: 'card of Sara Mohammadi' },
];

const ali = { firstName: 'علی', lastName: 'رضایی', bankName: 'بانک ملت' };
const sara = { firstName: 'سارا', lastName: 'محمدی', bankName: 'بانک ملی' };
const company = { firstName: '', lastName: 'شرکت قهوه البرز', bankName: 'بانک ملی' };

/** People at other banks, and the destinations that the coffee shop has saved. */
export function addPayees() {
  accountsElsewhere.put({ _id: 'IR470120000000004512879630', ...ali });
  accountsElsewhere.put({ _id: '6104337451287633', ...ali });
  accountsElsewhere.put({ _id: '6037997200145879', ...sara });
  accountsElsewhere.put({ _id: 'IR730170000000102345678009', ...company });
  accountsElsewhere.put({ _id: 'IR950560000000802139875410', ...sara, bankName: 'بانک سامان' });

  const save = (type: 'CARD' | 'DEPOSIT' | 'IBAN', accountNumber: string, ownerName: string, owner: typeof ali) =>
    destinations.put({
      _id: newId(),
      companyId: 'business-toranj',
      type,
      accountNumber,
      ownerName,
      ownerFirstName: owner.firstName,
      ownerLastName: owner.lastName,
    });
  save('CARD', '6104337451287633', 'علی رضایی', ali);
  save('CARD', '6037997200145879', 'سارا، حسابدار قبلی', sara);
  save('IBAN', '470120000000004512879630', 'صاحب مغازه', ali);
  save('IBAN', '730170000000102345678009', 'پخش قهوه البرز', company);
  save('DEPOSIT', '110-810-1045678-1', 'حقوق رضا', { ...ali, firstName: 'رضا', lastName: 'کریمی' });
  save('DEPOSIT', '110-810-1078901-1', 'پخش بهار', { ...company, lastName: 'شرکت پخش بهار' });
}
