import type { CheckStatus } from '@/api/checks';
import type { PostingRole } from '@/api/chartOfAccounts';
import { defaultYearOf, mainCashBoxCode } from '@/local-backend/books/charts';
import { bankAccounts, cashBoxes, companyOwners, pettyCashAccounts } from '@/local-backend/books/registers';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import { post, roleLine } from '@/local-backend/books/vouchers';
import { checks } from '@/local-backend/documents/checks';
import { changeStatus } from '@/local-backend/documents/checkStatus';
import { customers } from '@/local-backend/customers/customers';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { addReceipt } from './payments';
import { at, noon, type Sample, type Shop } from './shop';

function addCheck(
  { business }: Shop,
  dueInDays: number,
  type: 'RECEIVED' | 'ISSUED',
  amount: number,
  issuerBank: string,
  issuerBranch: string,
  { person, ...more }: { person?: number; bankAccountId?: string; attachments?: string[] } = {},
) {
  const index = rowsOf(business, checks).length;
  const { _id, customerDisplayName } = at(rowsOf(business, customers), person ?? index);
  return checks.put({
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
    ...more,
  });
}

/** One side of a voucher of this year; an amount below 0 stands on the credit side. */
function lineOf({ business }: Shop, role: PostingRole, debit: number, code?: number) {
  const { _id: yearId } = defaultYearOf(business);
  return roleLine(business._id, yearId, role, debit > 0 ? 'DEBIT' : 'CREDIT', Math.abs(debit), code);
}

const received: CheckStatus[] = ['RECEIVED', 'SENT_TO_BANK', 'CLEARED', 'BOUNCED', 'CANCELLED', 'TRANSFERRED'];
const issued: CheckStatus[] = ['ISSUED', 'DELIVERED', 'CLEARED', 'BOUNCED', 'CANCELLED'];

/** Cheques that have paid for something, and have gone all the ways that a cheque can go since. */
function addUsedChecks(shop: Shop) {
  const { business } = shop;
  const [{ _id: bankAccountId }] = rowsOf(business, bankAccounts);
  const supplier = at(rowsOf(business, customers), 7)._id;
  for (let index = 0; index < 17; index += 1) {
    const status = at(received, index);
    const attachments = index % 5 ? [] : [addReceipt('چک', `پشت و روی چک ${index + 1}`)];
    const check = addCheck(
      shop,
      -3 * index - 2,
      'RECEIVED',
      36_000_000 + index * 1_500_000,
      'بانک ملی',
      'شعبه ولیعصر',
      // Few people, so that not everybody owes something.
      { person: index % 3, attachments },
    );
    post(business, {
      createDate: check.receivedDate!,
      description: `فروش با چک ${check.number}`,
      voucherItems: [
        lineOf(shop, 'PAYMENT_CHECK', check.amount, check.accCode),
        lineOf(shop, 'INVOICE_PRODUCT_SALE_REVENUE', -check.amount),
      ],
    });
    if (status !== 'RECEIVED') {
      changeStatus(business, check, { status, bankAccountId, transferToCustomerId: supplier });
    }
  }
  for (const [index, status] of issued.entries()) {
    const check = addCheck(shop, -4 * index - 5, 'ISSUED', 12_000_000 + index * 2_000_000, '', '', {
      person: 7,
      bankAccountId,
    });
    post(business, {
      createDate: check.receivedDate!,
      description: `خرید با چک ${check.number}`,
      voucherItems: [
        lineOf(shop, 'INVOICE_PRODUCT_BUY', check.amount),
        lineOf(shop, 'OPENING_CHECK_ISSUED', -check.amount, check.accCode),
      ],
    });
    if (status !== 'ISSUED') changeStatus(business, check, { status });
  }
}

/** What the owners have put into the shop as the year began: it pays from there on. */
function addDeposit(shop: Shop) {
  const { business } = shop;
  const [{ accCode: bank }] = rowsOf(business, bankAccounts);
  post(business, {
    createDate: defaultYearOf(business).fromDate! + DAY / 4,
    description: 'آورده مالکان',
    voucherItems: [
      lineOf(shop, 'PAYMENT_BANK', 400_000_000, bank),
      ...rowsOf(business, companyOwners).map(({ customerId, percent }) =>
        lineOf(shop, 'OPENING_OWNER_EQUITY', -percent * 4_000_000, customers.get(customerId)!.accCode),
      ),
    ],
  });
}

/** Money that went from one of the shop's own accounts to another. */
function addTransfers(shop: Shop) {
  const { business } = shop;
  const [{ accCode: bank }, , { accCode: savings }] = rowsOf(business, bankAccounts);
  const [{ accCode: till }] = rowsOf(business, cashBoxes);
  const [{ accCode: pettyCash }] = rowsOf(business, pettyCashAccounts);
  const transfers: [day: number, amount: number, role: PostingRole, code: number, description: string][] = [
    [-40, 30_000_000, 'PAYMENT_BANK', savings, 'انتقال به حساب پس‌انداز'],
    [-32, 8_000_000, 'PAYMENT_CASH_MAIN', mainCashBoxCode, 'پول خرد صندوق اصلی'],
    [-31, 5_000_000, 'PAYMENT_CASH_MAIN', till, 'پول خرد صندوق شعبه'],
    [-12, 4_000_000, 'PAYMENT_PETTY_CASH', pettyCash, 'شارژ تنخواه'],
  ];
  for (const [day, amount, role, code, description] of transfers) {
    post(business, {
      createDate: noon(day),
      description,
      voucherItems: [lineOf(shop, 'PAYMENT_BANK', -amount, bank), lineOf(shop, role, amount, code)],
    });
  }
}

export const checkSample: Sample = {
  coffeeShop(shop) {
    addCheck(shop, 0, 'RECEIVED', 185_000_000, 'بانک ملت', 'شعبه کریم‌خان');
    addCheck(shop, 0, 'ISSUED', 92_500_000, 'بانک پاسارگاد', 'شعبه هفت‌تیر');
    for (let days = 3; days <= 30; days += 3) {
      addCheck(shop, days, days % 2 ? 'RECEIVED' : 'ISSUED', 40_000_000 + days * 2_500_000, 'بانک سامان', 'شعبه ونک');
    }
    addUsedChecks(shop);
    addDeposit(shop);
    addTransfers(shop);
  },
};
