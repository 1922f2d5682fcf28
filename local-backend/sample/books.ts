/*
 * Gives the coffee shop its bank accounts, cash boxes and owners, then fills two financial years
 * with double-entry vouchers; the export shop gets one bank account. The account codes made first
 * are handed to the year builders, which post through helpers that bookkeeping ties to one year.
 * The first year is closed and opens the second, where a last receipt settles what a buyer still
 * owed. Customers, products and a VAT account are looked up in the business, so they must be there
 * before this code runs.
 */
import type { PostingRole } from '@/api/chartOfAccounts';
import type { VoucherItem } from '@/api/vouchers';
import { vatOn } from '@/features/figures/vat';
import { toPath, yearsOf } from '@/local-backend/books/charts';
import { customers } from '@/local-backend/customers/customers';
import { items } from '@/local-backend/items';
import {
  bankAccounts,
  cashBoxes,
  companyOwners,
  pettyCashAccounts,
  vatAccounts,
} from '@/local-backend/books/registers';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import { postVoucher, roleLine } from '@/local-backend/books/vouchers';
import { closeAllAccounts, closeIncomeAndExpenses, openingAfter } from '@/local-backend/books/yearClosing';
import { withinEdgeDay } from '@/ui/dates/dates';
import { at, type Sample, type Shop } from './shop';

/**
 * Returns the stored record, because the year builders need its accCode to post to this account.
 */
const addBank = ({ business }: Shop, accountName: string, bankName: string, accountNumber: string) =>
  bankAccounts.put({
    _id: newId(),
    companyId: business._id,
    accCode: nextAccCode(business._id),
    accountName,
    bankName,
    accountNumber,
  });

/**
 * An owner is also a customer: the register row holds the customer's id and the share in percent,
 * and the code returned is the customer's own. Vouchers use this one code for the owner's equity,
 * payable and receivable lines, and the role tells them apart. The name must equal a
 * customerDisplayName exactly, or the destructuring throws.
 */
function addOwner({ business }: Shop, name: string, percent: number) {
  const { _id, accCode } = rowsOf(business, customers).find((one) => one.customerDisplayName === name)!;
  companyOwners.put({ _id: newId(), companyId: business._id, customerId: _id, percent });
  return accCode;
}

/** Enters a year's vouchers by the day of the year. */
function bookkeeping({ business }: Shop, yearId: string) {
  // Throws if the business has no such year. Day numbers count from this date, so day 0 is the
  // year's first day.
  const { fromDate } = yearsOf(business).find(({ _id }) => _id === yearId)!;
  return {
    // The sign picks the side, so the amounts of a balanced voucher add up to zero: 500,000,000
    // becomes a debit, -300,000,000 a credit of 300,000,000. Zero would land on the credit side.
    byRole: (role: PostingRole, debit: number, code?: number) =>
      roleLine(business._id, yearId, role, debit > 0 ? 'DEBIT' : 'CREDIT', Math.abs(debit), code),
    // Writes the debit side directly, without the rule of signs that byRole has, so the amount has
    // to be positive.
    expense: (account: string, debitAmount: number): VoucherItem => ({
      ...toPath(`5/9000/9100/${account}`),
      debitAmount,
    }),
    enter: (day: number, description: string, ...voucherItems: VoucherItem[]) =>
      postVoucher(business, {
        companyFinancialYearId: yearId,
        createDate: withinEdgeDay(fromDate!) + day * DAY,
        description,
        voucherItems,
      }),
  };
}

/** The shop's first months, whose year is closed and has opened the next one. */
function addClosedYear(shop: Shop, bank: number, [owner, otherOwner]: number[]) {
  const { business } = shop;
  // Goes by place: the first year is the one to close, and the second receives the opening
  // voucher.
  const [year, next] = yearsOf(business);
  const { byRole, expense, enter } = bookkeeping(shop, year._id);
  const [buyer] = rowsOf(business, customers);
  const [item] = rowsOf(business, items).filter(({ type }) => type === 'PRODUCT');
  enter(
    240,
    'آورده مالکان',
    byRole('PAYMENT_BANK', 500_000_000, bank),
    byRole('OPENING_OWNER_EQUITY', -300_000_000, owner),
    byRole('OPENING_OWNER_EQUITY', -200_000_000, otherOwner),
  );
  enter(
    250,
    `خرید ${item.name}`,
    byRole('INVOICE_PRODUCT_BUY', 90_000_000, item.accCode),
    byRole('PAYMENT_BANK', -90_000_000, bank),
  );
  // The buyer pays nothing this year, so 160,000,000 is carried over. The receipt on day 360 in
  // addPastYear is for this same sum and the same first customer; change the two together.
  enter(
    300,
    `فروش به ${buyer.customerDisplayName}`,
    byRole('INVOICE_ACCOUNTS_RECEIVABLE', 160_000_000, buyer.accCode),
    byRole('INVOICE_PRODUCT_SALE_REVENUE', -160_000_000, item.accCode),
  );
  enter(330, 'اجاره', expense('9103', 40_000_000), byRole('PAYMENT_BANK', -40_000_000, bank));
  // The order matters: income and expenses are closed first, then all accounts, and openingAfter
  // is read once both are done. Before closing, the bank holds 500 - 90 - 40 = 370 million and the
  // buyer owes 160 million.
  closeIncomeAndExpenses(business, year._id);
  closeAllAccounts(business, year._id);
  // The year and date come after the spread, so they replace any that openingAfter brings and the
  // voucher opens the next year.
  postVoucher(business, {
    ...openingAfter(business, year._id),
    companyFinancialYearId: next._id,
    createDate: withinEdgeDay(next.fromDate!),
  });
}

/** A whole year in which the shop bought, sold, was paid and paid. */
function addPastYear(shop: Shop, [bank, otherBank]: number[], [owner, otherOwner]: number[]) {
  const { business } = shop;
  const [, { _id: yearId }] = yearsOf(business);
  // Twelve months share these eight people, so the loop needs at to accept a place past the end of
  // the list. Place 7 is the supplier all year, and also the buyer of month 7.
  const people = rowsOf(business, customers).slice(0, 8);
  const goods = rowsOf(business, items).filter(({ type }) => type === 'PRODUCT');
  const { accCode: vat, vatRate } = rowsOf(business, vatAccounts).find((account) => account.vatRate === 10)!;
  const { byRole, expense, enter } = bookkeeping(shop, yearId);

  enter(
    0,
    'آورده مالکان',
    byRole('PAYMENT_BANK', 2_400_000_000, bank),
    byRole('PAYMENT_BANK', 600_000_000, otherBank),
    byRole('OPENING_OWNER_EQUITY', -1_800_000_000, owner),
    byRole('OPENING_OWNER_EQUITY', -1_200_000_000, otherOwner),
  );
  enter(
    1,
    'دستگاه اسپرسو، هنوز به مالک پرداخت نشده',
    expense('9101', 80_000_000),
    byRole('PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', -80_000_000, owner),
  );
  for (let month = 0; month < 12; month += 1) {
    // A month counts as 30 days, which puts the last voucher of the loop on day 330 + 28 = 358,
    // before the closing receipt of day 360.
    const day = month * 30;
    const { accCode: buyer, customerDisplayName } = at(people, month);
    const { accCode: item, name } = at(goods, month);
    const supplier = at(people, 7).accCode;
    const bought = 120_000_000 + month * 5_000_000;
    const sold = 310_000_000 + month * 20_000_000;
    // Each tax is worked out once and used again for the payment, so invoice and payment cancel
    // out. In month 2, 130,000,000 is bought; with a tax of 13,000,000 the supplier is owed
    // 143,000,000 on day 63 and gets just that on day 80.
    const [boughtVat, soldVat] = [vatOn(bought, vatRate), vatOn(sold, vatRate)];
    enter(
      day + 3,
      `خرید ${name}`,
      byRole('INVOICE_PRODUCT_BUY', bought, item),
      byRole('PURCHASE_INPUT_VAT', boughtVat, vat),
      byRole('PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', -bought - boughtVat, supplier),
    );
    enter(
      day + 9,
      `فروش به ${customerDisplayName}`,
      byRole('INVOICE_ACCOUNTS_RECEIVABLE', sold + soldVat, buyer),
      byRole('INVOICE_PRODUCT_SALE_REVENUE', -sold, item),
      byRole('INVOICE_OUTPUT_VAT', -soldVat, vat),
    );
    enter(
      day + 16,
      `دریافت از ${customerDisplayName}`,
      byRole('PAYMENT_BANK', sold + soldVat, bank),
      byRole('SALES_INVOICE_PAYMENT_ACCOUNT_RECEIVABLE', -sold - soldVat, buyer),
    );
    enter(
      day + 20,
      'پرداخت به تأمین‌کننده',
      byRole('PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', bought + boughtVat, supplier),
      byRole('PAYMENT_BANK', -bought - boughtVat, bank),
    );
    enter(
      day + 28,
      'اجاره و حقوق',
      expense('9103', 60_000_000),
      expense('9104', 85_000_000),
      // The second account would be overdrawn from the fifth month on.
      byRole('PAYMENT_BANK', -145_000_000, month < 5 ? otherBank : bank),
    );
    // An owner buys something for himself, and pays a month later.
    enter(
      day + 25,
      'خرید شخصی مالک',
      byRole('INVOICE_ACCOUNTS_RECEIVABLE', 3_000_000, owner),
      byRole('INVOICE_PRODUCT_SALE_REVENUE', -3_000_000, item),
    );
    // Month 0 has no earlier purchase to settle. Twelve purchases thus meet eleven payments, and
    // 3,000,000 is still owed when the year ends.
    if (month > 0) {
      enter(
        day + 26,
        'تسویه خرید شخصی مالک',
        byRole('PAYMENT_BANK', 3_000_000, bank),
        byRole('SALES_INVOICE_PAYMENT_ACCOUNT_RECEIVABLE', -3_000_000, owner),
      );
    }
  }
  // Settles all debts without an invoice.
  enter(
    360,
    `دریافت از ${people[0].customerDisplayName}`,
    byRole('PAYMENT_BANK', 160_000_000, bank),
    byRole('SALES_INVOICE_PAYMENT_ACCOUNT_RECEIVABLE', -160_000_000, people[0].accCode),
  );
}

export const bookSample: Sample = {
  coffeeShop(shop) {
    // The order counts beyond this method: the year builders take the first two, and the cheque
    // samples read the first as the paying account and the third as the savings account.
    const banks = [
      addBank(shop, 'حساب جاری مغازه', 'بانک ملت', '5412087369'),
      // Two of the deposits to which the shop is connected.
      addBank(shop, 'حساب پشتیبان', 'بانک اورسانا', '11045510345671'),
      addBank(shop, 'حساب پس‌انداز', 'بانک اورسانا', '11045610345671'),
    ];
    const companyId = shop.business._id;
    cashBoxes.put({ _id: newId(), companyId, accCode: nextAccCode(companyId), name: 'صندوق شعبه ونک' });
    pettyCashAccounts.put({ _id: newId(), companyId, accCode: nextAccCode(companyId), name: 'تنخواه مغازه' });
    // The shares add up to 100, and the deposits in both years follow them: 300 to 200 million,
    // then 1,800 to 1,200 million.
    const owners = [addOwner(shop, 'امیرحسین کیانی', 60), addOwner(shop, 'ترانه فلاح', 40)];
    addClosedYear(shop, banks[0].accCode, owners);
    addPastYear(
      shop,
      banks.map(({ accCode }) => accCode),
      owners,
    );
  },
  exportShop: (shop) => void addBank(shop, 'Business account', 'Hanse Bank', 'DE02120300000000202051'),
};
