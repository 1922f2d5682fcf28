/*
 * Fills the coffee shop with cheques and with the vouchers around them. One group of cheques is
 * due from today on and has no vouchers; the other pays for sales and purchases and is then moved
 * to its status by changeStatus. The owners' deposit and some transfers between the shop's own
 * accounts follow. Accounts and people are mostly found by their place in the tables, so the bank
 * accounts, cash box, petty cash, owners and customers must have been entered before, in a fixed
 * order.
 */
import type { Check, CheckStatus } from '@/api/checks';
import type { PostingRole } from '@/api/chartOfAccounts';
import { defaultYearOf, mainCashBoxCode } from '@/local-backend/books/charts';
import { bankAccounts, cashBoxes, companyOwners, pettyCashAccounts } from '@/local-backend/books/registers';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import { postVoucher, roleLine } from '@/local-backend/books/vouchers';
import { checks, type KeptCheck } from '@/local-backend/documents/checks';
import { changeStatus } from '@/local-backend/documents/checkStatus';
import { customers } from '@/local-backend/customers/customers';
import { rowsOf } from '@/local-backend/server/businesses';
import { newId } from '@/local-backend/server/records';
import { withinEdgeDay } from '@/ui/dates/dates';
import { addReceipt } from './payments';
import { at, noon, type Sample, type Shop } from './shop';

/**
 * These five facts have to be given; anything else a caller gives replaces the default that
 * addCheck would set.
 */
type NewCheck = Pick<KeptCheck, 'type' | 'customerId' | 'amount' | 'receivedDate' | 'dueDate'> & Partial<KeptCheck>;

/**
 * A new cheque's type doubles as its first status, RECEIVED or ISSUED. The number grows with the
 * count of the business's cheques, 482310 for the first and 482327 for the second, so numbers stay
 * distinct while none is removed. The given facts are spread last and win over all of these
 * defaults.
 */
export const addCheck = ({ business }: Shop, check: NewCheck) =>
  checks.put({
    _id: newId(),
    companyId: business._id,
    accCode: nextAccCode(business._id),
    status: check.type,
    customerDisplayName: customers.get(check.customerId)?.customerDisplayName,
    number: String(482_310 + rowsOf(business, checks).length * 17),
    issuerBank: '',
    issuerBranch: '',
    sendToBankDate: null,
    ...check,
  });

/**
 * Places follow the order in which customers were entered, so reordering that list gives the
 * cheques to other people.
 */
const personAt = ({ business }: Shop, place: number) => at(rowsOf(business, customers), place)._id;

/** Cheques that have paid for nothing yet. */
function addDueChecks(shop: Shop) {
  const [{ _id: bankAccountId }] = rowsOf(shop.business, bankAccounts);
  // An issued cheque is drawn on the shop's first bank account. For a received one the condition
  // is false, and spreading false adds nothing.
  const add = (type: Check['type'], check: Omit<NewCheck, 'type'>) =>
    addCheck(shop, { type, ...(type === 'ISSUED' && { bankAccountId }), ...check });
  // Every cheque here was received 45 days before it falls due, so one due in 3 days has been held
  // for 42.
  const facts = (dueInDays: number, person: number, issuerBank: string, issuerBranch: string) => ({
    ...{ dueDate: noon(dueInDays), receivedDate: noon(dueInDays - 45), issuerBank, issuerBranch },
    customerId: personAt(shop, person),
  });
  add('RECEIVED', { amount: 185_000_000, ...facts(0, 0, 'بانک ملت', 'شعبه کریم‌خان') });
  add('ISSUED', { amount: 92_500_000, ...facts(0, 1, 'بانک پاسارگاد', 'شعبه هفت‌تیر') });
  // Makes ten cheques, three days apart. The step of 3 keeps days / 3 whole, which the place of
  // the person needs: day 3 goes to place 2, day 30 to place 11. Odd days give received cheques
  // and even days issued ones, with amounts from 47,500,000 to 115,000,000.
  for (let days = 3; days <= 30; days += 3) {
    const type = days % 2 ? 'RECEIVED' : 'ISSUED';
    const amount = 40_000_000 + days * 2_500_000;
    add(type, { amount, ...facts(days, 1 + days / 3, 'بانک سامان', 'شعبه ونک') });
  }
}

/** One side of a voucher of this year; an amount below 0 stands on the credit side. */
function lineOf({ business }: Shop, role: PostingRole, debit: number, code?: number) {
  // The account line is built for the default year, so roles are resolved in that year's chart.
  const { _id: yearId } = defaultYearOf(business);
  return roleLine(business._id, yearId, role, debit > 0 ? 'DEBIT' : 'CREDIT', Math.abs(debit), code);
}

/**
 * Both lists begin with the status that addCheck sets by itself. Each of the others is reached by
 * a single changeStatus call from there.
 */
const received: CheckStatus[] = ['RECEIVED', 'SENT_TO_BANK', 'CLEARED', 'BOUNCED', 'CANCELLED', 'TRANSFERRED'];
const issued: CheckStatus[] = ['ISSUED', 'DELIVERED', 'CLEARED', 'BOUNCED', 'CANCELLED'];

/** Cheques that have paid for something, and have gone all the ways that a cheque can go since. */
function addUsedChecks(shop: Shop) {
  const { business } = shop;
  const [{ _id: bankAccountId }] = rowsOf(business, bankAccounts);
  const supplier = personAt(shop, 7);
  // Seventeen cheques run through the six statuses almost three times; only TRANSFERRED comes up
  // just twice, at 5 and 11. The due dates go back from 2 to 50 days ago.
  for (let index = 0; index < 17; index += 1) {
    const status = at(received, index);
    // Cheques 0, 5, 10 and 15 get a picture; the rest have an empty list.
    const attachments = index % 5 ? [] : [addReceipt('چک', `پشت و روی چک ${index + 1}`)];
    const check = addCheck(shop, {
      type: 'RECEIVED',
      amount: 36_000_000 + index * 1_500_000,
      dueDate: noon(-3 * index - 2),
      receivedDate: noon(-3 * index - 47),
      issuerBank: 'بانک ملی',
      issuerBranch: 'شعبه ولیعصر',
      // Only three people, so that others owe nothing.
      customerId: personAt(shop, index % 3),
      attachments,
    });
    // The sale is posted first, so the cheque's own account has its debit before a change of
    // status can act on it.
    postVoucher(business, {
      createDate: check.receivedDate!,
      description: `فروش با چک ${check.number}`,
      voucherItems: [
        lineOf(shop, 'PAYMENT_CHECK', check.amount, check.accCode),
        lineOf(shop, 'INVOICE_PRODUCT_SALE_REVENUE', -check.amount),
      ],
    });
    // The bank account and the supplier are passed whatever the status is, so the loop needs no
    // case for each.
    if (status !== 'RECEIVED') {
      changeStatus(business, check, { status, bankAccountId, transferToCustomerId: supplier });
    }
  }
  // One cheque for each status, all to the same supplier. The bank account is already on the
  // cheque, so changeStatus gets the status alone.
  for (const [index, status] of issued.entries()) {
    const check = addCheck(shop, {
      type: 'ISSUED',
      amount: 12_000_000 + index * 2_000_000,
      dueDate: noon(-4 * index - 5),
      receivedDate: noon(-4 * index - 50),
      customerId: supplier,
      bankAccountId,
    });
    postVoucher(business, {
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
  // The voucher balances only while the shares add up to 100: each percent is worth 4,000,000, so
  // 60 and 40 give 240 and 160 million against the bank's 400 million.
  postVoucher(business, {
    createDate: withinEdgeDay(defaultYearOf(business).fromDate!),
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
  // Skips the second bank account: the first one pays, and the third receives the savings.
  const [{ accCode: bank }, , { accCode: savings }] = rowsOf(business, bankAccounts);
  const [{ accCode: till }] = rowsOf(business, cashBoxes);
  const [{ accCode: pettyCash }] = rowsOf(business, pettyCashAccounts);
  // Days are counted from today, and the negative ones lie in the past. The role and code name the
  // receiving account; the first bank account pays each time.
  const transfers: [day: number, amount: number, role: PostingRole, code: number, description: string][] = [
    [-40, 30_000_000, 'PAYMENT_BANK', savings, 'انتقال به حساب پس‌انداز'],
    [-32, 8_000_000, 'PAYMENT_CASH_MAIN', mainCashBoxCode, 'پول خرد صندوق اصلی'],
    [-31, 5_000_000, 'PAYMENT_CASH_MAIN', till, 'پول خرد صندوق شعبه'],
    [-12, 4_000_000, 'PAYMENT_PETTY_CASH', pettyCash, 'شارژ تنخواه'],
  ];
  for (const [day, amount, role, code, description] of transfers) {
    postVoucher(business, {
      createDate: noon(day),
      description,
      voucherItems: [lineOf(shop, 'PAYMENT_BANK', -amount, bank), lineOf(shop, role, amount, code)],
    });
  }
}

export const checkSample: Sample = {
  // Cheques come first, the used ones after the due ones, so the running cheque numbers depend on
  // this order.
  coffeeShop(shop) {
    addDueChecks(shop);
    addUsedChecks(shop);
    addDeposit(shop);
    addTransfers(shop);
  },
};
