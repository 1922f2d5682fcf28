/*
 * Pays bills from a deposit through the app's API and checks the ledger, the inquiries, the
 * payment history and a business's saved bills against each other. The setup resets the records,
 * logs in and signs in at the bank, in that order, because the calls need both. Amounts are
 * checked as differences from the balance at the start of a test.
 */
import {
  deleteBill,
  getBillHistory,
  getBillInfo,
  getCompanyBills,
  payBatchBillDeposit,
  saveBillToCompany,
  updateCompanyBill,
} from '@/api/bills';
import { inquireBill } from '@/features/bills/shared/billInquiry';
import { signInAtBank } from '@/testing/passBankLogin';
import { logIn, testBackend } from '@/testing/testSession';
import { balanceOf, bankLines } from './ledger';

const source = '110-456-1034567-1';
const power = { billId: '0412345678901', payId: '0300100' };
const gas = { billId: '0223456789012', payId: '0410200' };
const water = { billId: '0134567890123', payId: '0520300' };
const backend = testBackend();

beforeEach(async () => {
  backend.reset();
  await logIn('maryam@pelora.example');
  await signInAtBank();
});

test('a basket is paid in part, each bill by its own line, and no bill twice', async () => {
  const [balance, lines] = [balanceOf(source), bankLines.length];
  // Two bills can be paid. The third can't, the fourth is the gas bill again without its leading
  // zero, and the fifth doesn't exist.
  const basket = [power, gas, water, { ...gas, billId: '223456789012' }, { billId: '1', payId: '1' }];
  const paid = await payBatchBillDeposit(1, basket, source);
  // The answer leaves leading zeros out: `0412345678901` comes back as `412345678901`. That is
  // also why the gas bill counts once, however it is written.
  expect(paid?.data?.result?.responses?.map(({ response }) => response)).toMatchObject([
    { billTitle: 'قبض برق', amount: 4_870_000, billId: '412345678901', payId: '300100' },
    { billTitle: 'قبض گاز', amount: 1_930_000 },
  ]);
  // 4,870,000 and 1,930,000 make 6,800,000, in two lines of the books.
  expect([balance - balanceOf(source), bankLines.length - lines]).toEqual([6_800_000, 2]);
  // Nothing in these baskets can be paid any more. The message depends on whether one bill or
  // several were sent, and on whether they were paid before or can't be paid at all.
  for (const [bills, message] of [
    [basket, 'SERVER_OTHER_BILLS_NOT_PAYABLE'],
    [[power, gas], 'SERVER_BILLS_ALREADY_PAID'],
    [[gas], 'BILL_ALREADY_PAID'],
    [[water], 'SERVER_BILL_NOT_PAYABLE'],
  ] as const) {
    expect(await payBatchBillDeposit(1, [...bills], source)).toMatchObject({ success: false, message });
  }
  expect(balance - balanceOf(source)).toBe(6_800_000);

  // It is paid everywhere.
  expect(await inquireBill('GAS', gas)).toMatchObject({ isPaid: true });
  expect(await inquireBill('OTHER_BILLS', gas)).toEqual({ message: 'BILL_ALREADY_PAID', isPaid: true });
  expect(await getBillInfo(1, gas.billId, gas.payId)).toMatchObject({ data: { result: { paid: true } } });
  expect((await getBillHistory(1, gas.billId, source))?.data?.result).toMatchObject({ totalRecord: 1 });
});

test('nothing is paid by a deposit that can’t pay it all, or that is somebody else’s', async () => {
  const own = '110-810-1034567-2';
  // Both bills together are too much for this deposit, and the basket is refused as a whole
  // instead of being paid as far as the money goes.
  expect(await payBatchBillDeposit(1, [power, gas], own)).toMatchObject({ message: 'SERVER_BALANCE_TOO_LOW' });
  const other = await payBatchBillDeposit(1, [power], '110-810-1045678-1');
  expect(other).toMatchObject({ message: 'SERVER_NOT_YOUR_DEPOSIT' });
  // After both refusals the bill is still open with its full amount.
  expect(await inquireBill('ELECTRICITY', power)).toMatchObject({ result: { Amount: 4_870_000 } });
});

test('the terms of a phone bill ask for it once, whichever is paid first', async () => {
  const mobile = { mobileNumber: '9121234567' };
  const terms = async () => {
    const { MidTerm, FinalTerm } = (await inquireBill('MOBILE_PHONE', mobile)).result!;
    return [MidTerm!, FinalTerm!];
  };
  // The ids are taken once, before anything is paid. `terms` itself asks anew on each call and so
  // shows what a payment has changed.
  const [mid, final] = (await terms()).map(({ BillID = '', PaymentID = '' }) => ({ billId: BillID, payId: PaymentID }));
  const amounts = async () => (await terms()).map(({ Amount }) => Amount);
  const balance = balanceOf(source);
  /** What the history of either term lists. */
  const payments = async () => {
    const [first, second] = await Promise.all([mid, final].map(({ billId }) => getBillHistory(1, billId, source)));
    expect(first).toEqual(second);
    return first?.data?.result?.billPaymentDetailsResponseBeans?.map(({ paymentAmount }) => paymentAmount);
  };
  await payBatchBillDeposit(1, [mid], source);
  // The final term includes the mid term. Once 640,000 are paid for the mid term, the final one
  // asks for the remaining 540,000, together 1,180,000.
  expect(await amounts()).toEqual([0, 540_000]);
  await payBatchBillDeposit(1, [final], source);
  expect(await amounts()).toEqual([0, 0]);
  expect(balance - balanceOf(source)).toBe(1_180_000);
  // Sorted because the order of the history isn't the point here. The default sort compares text,
  // which works for two numbers of six digits.
  expect((await payments())?.toSorted()).toEqual([540_000, 640_000]);

  backend.reset();
  await logIn('maryam@pelora.example');
  await signInAtBank();
  // In one basket the final term covers the mid term, so there is a single payment of 1,180,000
  // and the 640,000 aren't taken in addition.
  await payBatchBillDeposit(1, [mid, final], source);
  expect(await amounts()).toEqual([0, 0]);
  expect(balance - balanceOf(source)).toBe(1_180_000);
  expect(await payments()).toEqual([1_180_000]);
  expect(await inquireBill('IMMOBILE_PHONE', { fixedLineNumber: '2188776655' })).toHaveProperty('result');
});

test('a business keeps its bills under its own names', async () => {
  const list = async () => (await getCompanyBills(1))?.data ?? [];
  const [first] = await list();
  await updateCompanyBill(1, first._id, 'کافه');
  // This bill is saved already. Saving it again adds no second entry and doesn't replace the name
  // it was just given, as the list below shows.
  await saveBillToCompany(1, { billId: first.billId, billType: first.billType, billName: 'قبض برق' });
  expect((await list()).map(({ billName }) => billName)).toEqual([
    'کافه',
    'گاز مغازه',
    'آب مغازه',
    'موبایل مریم',
    'برق انبار',
  ]);
  // Pages count from 0 and hold ten payments: two full ones and the three on page 2 make 23.
  expect((await getBillHistory(1, first.billId, source, 2))?.data?.result).toMatchObject({
    totalRecord: 23,
    billPaymentDetailsResponseBeans: { length: 3 },
  });

  // A user of another business sees none of these bills and can't delete one by its id either.
  await logIn('hossein.work@pelora.example');
  await signInAtBank('0034567895');
  expect(await list()).toEqual([]);
  expect(await deleteBill(1, first._id)).toMatchObject({ success: false });
});
