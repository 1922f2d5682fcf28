import { bankCustomers } from '@/local-backend/bank/customers';
import { bankDeposits } from '@/local-backend/bank/ledger';
import { bankRefusals, definitions } from '@/local-backend/bank/opening';
import { identityPeople } from '@/local-backend/identity';
import { DAY, now } from '@/local-backend/server/clock';

/** Who can prove their identity, each at another point of the way to a bank account. The first one does unless told otherwise. */
export const samplePeople = [
  {
    nationalCode: '0081234562',
    firstName: 'نگار',
    lastName: 'صادقی',
    purpose: 'CREATE_CUSTOMER: not known to the bank',
  },
  {
    nationalCode: '0091234565',
    firstName: 'علی',
    lastName: 'رضایی',
    purpose: 'INAUGURATE_DEPOSIT: customer without a deposit',
  },
  { nationalCode: '0121234568', firstName: 'مهسا', lastName: 'کاظمی', purpose: 'SIGN_UP: account without a user name' },
  { nationalCode: '0012345679', firstName: 'مریم', lastName: 'احمدی', purpose: 'RESET_PASSWORD: user name maryam.a' },
  {
    nationalCode: '0101234562',
    firstName: 'کاوه',
    lastName: 'جلالی',
    purpose: 'DEFINE_IN_PROGRESS: the bank is still at work',
  },
  { nationalCode: '0111234565', firstName: 'سارا', lastName: 'محمدی', purpose: 'UNKNOWN_STATE: gets no account' },
];

/** These people, as far as each has come at the bank. Maryam is there already. */
export function addPeople() {
  for (const { purpose: _purpose, nationalCode, ...names } of samplePeople) {
    identityPeople.put({
      _id: nationalCode,
      ...names,
      fatherName: 'محمد',
      birthDate: Date.UTC(1991, 6, 31),
      mobile: '09120000023',
      address: 'خیابان شریعتی، کوچه یاس، پلاک ۱۸، واحد ۴',
      postalCode: '1939613411',
    });
  }
  const [, withoutDeposit, withoutName, , inProgress, refused] = samplePeople;
  for (const [cif, { purpose: _purpose, ...facts }] of [
    ['1090001', withoutDeposit],
    ['1090002', withoutName],
  ] as const) {
    bankCustomers.put({
      _id: cif,
      ...facts,
      fatherName: 'محمد',
      birthDate: Date.UTC(1991, 6, 31),
      birthLocation: 'تهران',
      ssn: '1841',
      mobile: '09120000023',
      passwordHash: '',
      addresses: [],
    });
  }
  bankDeposits.put({
    _id: '110-455-1090002-1',
    cif: '1090002',
    title: 'سپرده کوتاه‌مدت پلورا',
    status: 'OPEN',
    openedAt: now() - DAY,
  });
  bankCustomers.put(bankCustomers.get('1034567')!, { username: 'maryam.a' });
  definitions.put({ _id: inProgress.nationalCode, runsUntil: now() + 365 * DAY });
  bankRefusals.put({ _id: refused.nationalCode });
}
