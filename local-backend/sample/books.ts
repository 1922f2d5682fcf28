import type { PostingRole } from '@/api/chartOfAccounts';
import type { VoucherItem } from '@/api/vouchers';
import { toPath, yearsOf } from '@/local-backend/books/charts';
import { customers } from '@/local-backend/customers';
import { items } from '@/local-backend/items';
import { bankAccounts, companyOwners, pettyCashAccounts, vatAccounts } from '@/local-backend/books/registers';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import { post, roleLine } from '@/local-backend/books/vouchers';
import { at, type Sample, type Shop } from './shop';

const addBank = ({ business }: Shop, accountName: string, bankName: string, accountNumber: string) =>
  bankAccounts.put({
    _id: newId(),
    companyId: business._id,
    accCode: nextAccCode(business._id),
    accountName,
    bankName,
    accountNumber,
  });

function addOwner({ business }: Shop, name: string, percent: number) {
  const { _id, accCode } = rowsOf(business, customers).find((one) => one.customerDisplayName === name)!;
  companyOwners.put({ _id: newId(), companyId: business._id, customerId: _id, percent });
  return accCode;
}

/** A whole year in which the shop bought, sold, was paid and paid. */
function addPastYear({ business }: Shop, [bank, otherBank]: number[], [owner, otherOwner]: number[]) {
  const [{ _id: yearId, fromDate }] = yearsOf(business);
  const people = rowsOf(business, customers).slice(0, 8);
  const goods = rowsOf(business, items).filter(({ type }) => type === 'PRODUCT');
  const vat = rowsOf(business, vatAccounts).find(({ vatRate }) => vatRate === 10)!.accCode;

  const byRole = (role: PostingRole, debit: number, code?: number) =>
    roleLine(business._id, yearId, role, debit > 0 ? 'DEBIT' : 'CREDIT', Math.abs(debit), code);
  const expense = (account: string, debitAmount: number): VoucherItem => ({
    ...toPath(`5/9000/9100/${account}`),
    debitAmount,
  });
  const enter = (day: number, description: string, ...voucherItems: VoucherItem[]) =>
    post(business, {
      companyFinancialYearId: yearId,
      createDate: fromDate! + day * DAY + DAY / 2,
      description,
      voucherItems,
    });

  enter(
    0,
    'آورده مالکان',
    byRole('PAYMENT_BANK', 2_400_000_000, bank),
    byRole('PAYMENT_BANK', 600_000_000, otherBank),
    byRole('OPENING_OWNER_EQUITY', -1_800_000_000, owner),
    byRole('OPENING_OWNER_EQUITY', -1_200_000_000, otherOwner),
  );
  for (let month = 0; month < 12; month += 1) {
    const day = month * 30;
    const { accCode: buyer, customerDisplayName } = at(people, month);
    const { accCode: item, name } = at(goods, month);
    const supplier = at(people, 7).accCode;
    const bought = 120_000_000 + month * 5_000_000;
    const sold = 310_000_000 + month * 20_000_000;
    enter(
      day + 3,
      `خرید ${name}`,
      byRole('INVOICE_PRODUCT_BUY', bought, item),
      byRole('PURCHASE_INPUT_VAT', bought / 10, vat),
      byRole('PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', -bought * 1.1, supplier),
    );
    enter(
      day + 9,
      `فروش به ${customerDisplayName}`,
      byRole('INVOICE_ACCOUNTS_RECEIVABLE', sold * 1.1, buyer),
      byRole('INVOICE_PRODUCT_SALE_REVENUE', -sold, item),
      byRole('INVOICE_OUTPUT_VAT', -sold / 10, vat),
    );
    // The last buyers still owe their goods as the year ends.
    if (month < 10) {
      enter(
        day + 16,
        `دریافت از ${customerDisplayName}`,
        byRole('PAYMENT_BANK', sold * 1.1, bank),
        byRole('SALES_INVOICE_PAYMENT_ACCOUNT_RECEIVABLE', -sold * 1.1, buyer),
      );
    }
    enter(
      day + 20,
      'پرداخت به تأمین‌کننده',
      byRole('PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', bought * 1.1, supplier),
      byRole('PAYMENT_BANK', -bought * 1.1, bank),
    );
    enter(
      day + 28,
      'اجاره و حقوق',
      expense('9103', 60_000_000),
      expense('9104', 85_000_000),
      byRole('PAYMENT_BANK', -145_000_000, month < 4 ? otherBank : bank),
    );
  }
}

export const bookSample: Sample = {
  coffeeShop(shop) {
    const banks = [
      addBank(shop, 'حساب جاری مغازه', 'بانک ملت', '5412087369'),
      addBank(shop, 'حساب پشتیبان', 'بانک پاسارگاد', '2158001449'),
    ];
    const companyId = shop.business._id;
    pettyCashAccounts.put({ _id: newId(), companyId, accCode: nextAccCode(companyId), name: 'تنخواه مغازه' });
    const owners = [addOwner(shop, 'امیرحسین کیانی', 60), addOwner(shop, 'ترانه فلاح', 40)];
    addPastYear(
      shop,
      banks.map(({ accCode }) => accCode),
      owners,
    );
  },
  exportShop: (shop) => void addBank(shop, 'Business account', 'Hanse Bank', 'DE02120300000000202051'),
};
