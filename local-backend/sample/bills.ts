import { owedBills, payBill, savedBills, type OwedBill } from '@/local-backend/bank/bills';
import { DAY, dayStart, MINUTE, now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';

const payer = '110-456-1034567-1';
const power = '0412345678901';
const shop = { FullName: 'مریم احمدی', Address: 'تهران، خیابان ولیعصر، پلاک ۱۲' };

/** Bills to try, by what they are asked for: phones without their leading 0, others by bill id and pay id. */
export const sampleBills = [
  { number: power, purpose: 'power bill of the shop, saved, with 23 payments from 110-456-1034567-1' },
  { number: '0223456789012', purpose: 'gas bill of the shop, saved' },
  { number: '0134567890123', purpose: 'water bill of the shop, saved; the bank leaves it unpaid' },
  { number: '9121234567', purpose: 'mobile phone, saved, with two terms' },
  { number: '0498765432109', purpose: 'power bill of the warehouse, saved and paid' },
  { number: '9351112233', purpose: 'mobile phone whose first term is paid' },
  { number: '2188776655', purpose: 'landline, nothing to pay before the end of the period' },
  { number: '7890123456789 / 5500123', purpose: 'any other bill' },
  { number: '7890123456780 / 5500456', purpose: 'any other bill, paid' },
];

const owe = (bill: Omit<OwedBill, '_id'>) => owedBills.put({ _id: newId(), ...bill });

/** As the services write dates. */
const day = (days: number) => {
  const [year, month, date] = new Date(now() + days * DAY).toISOString().slice(0, 10).split('-');
  return `${month}/${date}/${year} 00:00:00`;
};
/** What the coffee shop and others owe, and the bills that the shop has saved. */
export function addBills() {
  const readings = { CurrentDate: day(-12), PreviousDate: day(-72), PaymentDate: day(9) };
  const title = 'قبض برق';
  for (let index = 23; index > 0; index -= 1) {
    const old = { kind: 'ELECTRICITY', number: power, billId: power, payId: String(300_100 + index), title } as const;
    const paidAt = dayStart(-30 * index) + 10 * 60 * MINUTE;
    payBill(owe({ ...old, amount: 2_850_000 + index * 61_000 }), payer, paidAt);
  }
  owe({
    kind: 'ELECTRICITY',
    number: power,
    billId: power,
    payId: '0300100',
    amount: 4_870_000,
    title,
    facts: {
      ...shop,
      ...readings,
      TariffType: 'تجاری',
      AverageConsumption: '14.2',
      CustomerType: 'عادی',
      Cycle: 3,
      InsuranceAmount: 20_000,
      TaxAmount: 425_000,
      PowerPaytollAmount: 380_000,
      TotalDays: 60,
      SaleYear: 1405,
    },
  });
  const gas = { kind: 'GAS', number: '0223456789012', billId: '0223456789012' } as const;
  owe({
    ...gas,
    payId: '0410200',
    amount: 1_930_000,
    title: 'قبض گاز',
    facts: {
      ...shop,
      ...readings,
      ConsumptionType: 'تجاری',
      CurrentCounterDigit: 18_452,
      PreviousCounterDigit: 18_011,
      Insurance: 15_000,
      Tax: 168_000,
      Abonman: 45_000,
    },
  });
  const water = { kind: 'WATER', number: '0134567890123', billId: '0134567890123' } as const;
  owe({ ...water, payId: '0520300', amount: 760_000, title: 'قبض آب', facts: { ...shop, ...readings }, isHeld: true });
  const warehouse = { kind: 'ELECTRICITY', number: '0498765432109', billId: '0498765432109' } as const;
  payBill(owe({ ...warehouse, payId: '0300900', amount: 1_140_000, title }), payer, now() - 8 * DAY);

  const phone = (kind: 'MOBILE_PHONE' | 'IMMOBILE_PHONE', number: string, name: string, terms: [number, number]) =>
    terms.map((amount, index) => {
      const billId = `${index ? '08' : '07'}${number}`;
      const term = index ? 'FinalTerm' : 'MidTerm';
      return owe({ kind, number, billId, payId: `06${20 + index}${number.slice(-3)}`, term, amount, title: name });
    });
  phone('MOBILE_PHONE', '09121234567', 'قبض تلفن همراه', [640_000, 1_180_000]);
  payBill(phone('MOBILE_PHONE', '09351112233', 'قبض تلفن همراه', [210_000, 395_000])[0], payer, now() - 3 * DAY);
  phone('IMMOBILE_PHONE', '02188776655', 'قبض تلفن ثابت', [0, 312_000]);

  const other = { kind: 'OTHER_BILLS', title: 'عوارض نوسازی شهرداری' } as const;
  const [open, paid] = ['7890123456789', '7890123456780'];
  owe({ ...other, number: open, billId: open, payId: '5500123', amount: 2_400_000 });
  payBill(owe({ ...other, number: paid, billId: paid, payId: '5500456', amount: 1_700_000 }), payer, now() - 20 * DAY);

  for (const [billName, bill] of [
    ['برق مغازه', { billType: 'ELECTRICITY', billId: power }],
    ['گاز مغازه', { billType: 'GAS', billId: gas.billId }],
    ['آب مغازه', { billType: 'WATER', billId: water.billId }],
    ['موبایل مریم', { billType: 'MOBILE_PHONE', billId: '0809121234567', mobileNumber: '9121234567' }],
    ['برق انبار', { billType: 'ELECTRICITY', billId: warehouse.billId }],
  ] as const) {
    savedBills.put({ _id: newId(), companyId: 'business-toranj', billName, ...bill });
  }
}
