import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { issueCard } from '@/local-backend/bank/cards';
import { bankConnections } from '@/local-backend/bank/connections';
import { bankCustomers, type BankCustomer } from '@/local-backend/bank/customers';
import { lineFiles } from '@/local-backend/bank/depositRoutes';
import { bankDeposits, bankLines, BANKS_OWN_DEPOSIT, moveMoney, type BankDeposit } from '@/local-backend/bank/ledger';
import { DAY, dayStart, MINUTE, now } from '@/local-backend/server/clock';
import { storeFile } from '@/local-backend/server/files';
import { newId } from '@/local-backend/server/records';
import { addPayees } from './payees';
import { addBills } from './bills';
import { addCheques } from './cheques';
import { at } from './shop';

type Facts = Pick<BankCustomer, '_id' | 'nationalCode' | 'firstName' | 'lastName' | 'mobile'>;

/** Who can sign in at the bank, each with the password of the sample users. */
export const sampleBankCustomers: (Facts & { purpose: string })[] = [
  {
    _id: '1034567',
    nationalCode: '0012345679',
    firstName: 'مریم',
    lastName: 'احمدی',
    mobile: '09121234567',
    purpose: 'owner of the coffee shop’s account, six deposits and cards in all states',
  },
  {
    _id: '1045678',
    nationalCode: '0023456787',
    firstName: 'رضا',
    lastName: 'کریمی',
    mobile: '09122345678',
    purpose: 'the accountant’s own account',
  },
  {
    _id: '1056789',
    nationalCode: '0034567895',
    firstName: 'حسین',
    lastName: 'نوری',
    mobile: '09351112233',
    purpose: 'account of the business Noori, without a deposit of the app’s own kind yet',
  },
  {
    _id: '1067890',
    nationalCode: '0045678901',
    firstName: 'مهسا',
    lastName: 'کاظمی',
    mobile: '09127654321',
    purpose: 'first of two accounts that are connected to one business',
  },
  {
    _id: '1067891',
    nationalCode: '0056789017',
    firstName: 'بابک',
    lastName: 'کاظمی',
    mobile: '09127654322',
    purpose: 'second of the two',
  },
  {
    _id: '1078901',
    nationalCode: '0067890121',
    firstName: '',
    lastName: 'شرکت پخش بهار',
    mobile: '09121110022',
    purpose: 'a company, to send money to',
  },
];

const otherBank = 'IR580540105180021273113007';

function open(_id: string, title: string, amount: number, more: Partial<BankDeposit> = {}) {
  const deposit = { _id, cif: _id.split('-')[2], title, status: 'OPEN' as const, openedAt: now() - 700 * DAY };
  bankDeposits.put({ ...deposit, ...more, status: 'OPEN' });
  if (amount) {
    const description = 'واریز اولیه برای افتتاح سپرده';
    moveMoney({ from: otherBank, to: _id, amount, description, at: deposit.openedAt });
  }
  if (more.status) bankDeposits.put({ ...deposit, ...more });
}

const comings = [
  ['انتقال پایا از فروشگاه مهر', 48_500_000],
  ['واریز کارت به کارت از علی رضایی', 12_300_000],
  ['تسویه درگاه پرداخت', 86_740_000],
  ['واریز نقدی شعبه مرکزی', 25_000_000],
] as const;
const goings = [
  ['خرید از پخش قهوه البرز', 31_200_000],
  ['پرداخت قبض برق', 4_870_000],
  ['انتقال ساتنا بابت اجاره', 62_000_000],
  ['خرید با کارت، لوازم بسته‌بندی', 7_450_000],
  ['حقوق کارکنان', 38_600_000],
] as const;

/** 45 lines on the deposit, the last one from today. */
function trade(deposit: string) {
  for (let index = 0; index < 44; index += 1) {
    const time = dayStart(-3 * (43 - index)) + (8 * 60 + index * 7) * MINUTE;
    const isIn = index % 2 === 0;
    const [description, amount] = isIn ? at(comings, index / 2) : at(goings, (index - 1) / 2);
    const [from, to] = isIn ? [otherBank, deposit] : [deposit, otherBank];
    moveMoney({ from, to, amount: amount + index * 10_000, description, at: Math.min(time, now()) });
  }
}

function addNotes(deposit: string, companyId: string) {
  const lines = bankLines.filter(({ depositNumber }) => depositNumber === deposit);
  const notes = ['اجاره خرداد', 'بابت فاکتور ۱۰۲۴', 'از صندوق فروشگاه'];
  for (const [index, note] of notes.entries())
    bankLines.put(lines[lines.length - 2 - index * 4], { note: ` +++ ${note}` });
  const content = readFileSync(join(__dirname, '../server/static/img/slide-items.jpg'));
  const attachments = [storeFile({ name: 'receipt.jpg', type: 'image/jpeg', content })._id];
  for (const line of [lines.at(-1)!, lines.at(-6)!]) {
    lineFiles.put({ _id: newId(), companyId, transactionId: line._id, attachments });
  }
}

function connect(companyId: string, ownerId: string, accountDepositNumbers: string[], reader?: [string, string]) {
  bankConnections.put({
    _id: `bank-${companyId.replace('business-', '')}-${accountDepositNumbers[0].split('-')[2]}`,
    companyId,
    ownerId,
    bankId: '1',
    cif: accountDepositNumbers[0].split('-')[2],
    accountTitle: 'حساب‌های اورسانا تاول',
    accountDepositNumbers,
    accessList: reader
      ? [
          {
            userId: reader[0],
            accessibleDeposits: [{ depositNumber: reader[1], roles: ['ACCOUNTANT'], customAccess: [] }],
          },
        ]
      : [],
  });
}

/** The partner bank with its customers, and which businesses are connected to it. The export shop isn't. */
export function addBank(passwordHash: string) {
  for (const { purpose: _purpose, ...facts } of sampleBankCustomers) {
    bankCustomers.put({
      ...facts,
      fatherName: 'محمد',
      birthDate: Date.UTC(1985, 4, 12),
      birthLocation: 'تهران',
      ssn: '2417',
      certificateSeries: 'الف ۱۲',
      certificateSerial: '345678',
      passwordHash,
      addresses: [
        {
          postalAddress: 'تهران، خیابان ولیعصر، کوچه نسترن، پلاک ۱۲، واحد ۳',
          phoneNumber: '02188776655',
          postalCode: '1968734511',
        },
        { postalAddress: 'تهران، خیابان شریعتی، پلاک ۸۴۰', phoneNumber: '02122334455', postalCode: '1939613411' },
      ],
    });
  }
  open(BANKS_OWN_DEPOSIT, 'سپرده بانک', 1_000_000_000_000_000);

  const main = '110-455-1034567-1';
  const withCards = '110-455-1034567-2';
  open(main, 'سپرده کوتاه‌مدت پلورا', 180_000_000, { blocked: 10_000_000 });
  trade(main);
  addNotes(main, 'business-toranj');
  open(withCards, 'سپرده کوتاه‌مدت فروشگاه', 64_500_000);
  open('110-456-1034567-1', 'سپرده کوتاه‌مدت ویژه', 920_000_000);
  open('110-810-1034567-1', 'سپرده جاری', 5_400_000_000);
  open('110-813-1034567-1', 'قرض‌الحسنه پس‌انداز', 1_204_500_000_000);
  open('110-810-1034567-2', 'سپرده جاری قدیمی', 0, { status: 'CLOSED' });
  const secrets = { cvv2: '123', firstPin: '1234', secondPin: '12345' };
  for (const status of ['OK', 'BLOCKED', 'DISABLE', 'HOT', 'CLOSED'] as const) {
    issueCard(withCards, '1034567', { ...secrets, status });
  }
  for (const depositNumber of ['110-456-1034567-1', '110-810-1034567-1']) {
    issueCard(depositNumber, '1034567', { ...secrets, status: 'OK' });
  }
  connect(
    'business-toranj',
    'user-maryam',
    [main, withCards, '110-456-1034567-1', '110-810-1034567-1'],
    ['user-reza', main],
  );

  const others: [depositNumber: string, companyId: string, ownerId: string][] = [
    ['110-810-1045678-1', '', ''],
    ['110-810-1056789-1', 'business-noori', 'user-hossein-work'],
    ['110-455-1067890-1', 'business-mahsa', 'user-mahsa'],
    ['110-810-1067891-1', 'business-mahsa', 'user-mahsa'],
    ['110-810-1078901-1', '', ''],
  ];
  for (const [depositNumber, companyId, ownerId] of others) {
    open(depositNumber, 'سپرده شخصی', 75_000_000);
    issueCard(depositNumber, depositNumber.split('-')[2], { ...secrets, status: 'OK' });
    if (companyId) connect(companyId, ownerId, [depositNumber]);
  }
  addPayees();
  addBills();
  addCheques();
}
