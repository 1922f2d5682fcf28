import { getTafsil } from '@/api/accountingReports';
import {
  closeBalanceSheet,
  closeTemporaryAccounts,
  createOpeningBalanceSheet,
  getCarriedBalance,
} from '@/api/balances';
import { createCustomer } from '@/api/customers';
import { createFinancialYear } from '@/api/financialYears';
import { filterSortGLHistory, getAccountBalance, getVatReport } from '@/api/ledger';
import { getDebitorsPaginated } from '@/api/payments';
import { createBankAccount, createCompanyOwner, createVatAccount, getBankList, getVatList } from '@/api/registers';
import { createVoucher } from '@/api/vouchers';
import { businesses } from '@/local-backend/server/businesses';
import { DAY } from '@/local-backend/server/clock';
import { logIn, testBackend } from '@/testing/testSession';
import { defaultYearOf, toPath } from './charts';

testBackend();
const shop = 'business-noori';
const year = () => defaultYearOf(businesses.get(shop)!);

/** Where each amount of the shop stands. */
const places = {
  bank: '1/1000/1100/1102',
  ali: '1/1000/1200/1201',
  capital: '3/5000/5100/5101',
  profit: '3/5000/5100/5103',
  vatOfSales: '2/3000/3300/3301',
  vatOfCosts: '1/1000/1600/1601',
  sold: '4/7000/7100/7101',
  rent: '5/9000/9100/9103',
};
type Amounts = Partial<Record<keyof typeof places, number>>;

test('the books of a small shop say over New Year what its owner reckons by hand', async () => {
  await logIn('hossein.work@pelora.example');
  await createBankAccount({ companyId: shop, accountName: 'جاری', bankName: 'ملت' });
  await createVatAccount({ companyId: shop, vatName: '10', vatRate: 10 });
  // The owner is a customer too.
  const { _id: customerId, accCode: ali } = (await createCustomer({ customerDisplayName: 'علی' }, shop))!.data!;
  await createCompanyOwner({ companyId: shop, customerId, percent: 100 });
  const [{ accCode: bank }] = (await getBankList(shop))!.itemInfo!;
  const vat = (await getVatList(shop))!.itemInfo!.find(({ vatRate }) => vatRate === 10)!.accCode;
  const codes: Amounts = { bank, ali, capital: ali, vatOfSales: vat, vatOfCosts: vat };

  /** Debits are above 0. The day is counted from the first one of the year. */
  const enter = async (description: string, day: number, amounts: Amounts) => {
    const voucherItems = Object.entries(amounts).map(([name, amount]) => ({
      ...toPath(places[name as keyof Amounts]),
      accountSlug2: codes[name as keyof Amounts]?.toString(),
      debitAmount: Math.max(0, amount),
      creditAmount: Math.max(0, -amount),
    }));
    const { _id: yearId, fromDate } = year();
    const voucher = { description, createDate: fromDate! + day * DAY, voucherItems };
    expect(await createVoucher(shop, yearId, voucher)).toMatchObject({ message: 'SAVED' });
  };

  /** What stands in the bank and what Ali owes, as each page says it, then the VAT received and paid this year. */
  const told = async () => {
    const { _id: yearId } = year();
    const detail = async (kind: 'banks' | 'customers', code = 0) => {
      const { items } = (await getTafsil(shop, yearId, kind))!.itemInfo!;
      const { balanceDebit, balanceCredit } = items.find(({ _id }) => _id === String(code))!;
      return balanceDebit - balanceCredit;
    };
    const rows = (await filterSortGLHistory(shop, yearId, 0, `&accountSlug2=${bank}`))!.itemInfo!.items;
    const inBank = [
      (await getAccountBalance(shop, yearId, places.bank))!.itemInfo!.totalCurrentBalance,
      await detail('banks', bank),
      rows.reduce((sum, { debitAmount = 0, creditAmount = 0 }) => sum + debitAmount - creditAmount, 0),
    ];
    const owed = [
      await detail('customers', ali),
      (await getDebitorsPaginated(shop, yearId))!.itemInfo!.items.at(0)?.currentBalance ?? 0,
    ];
    const [received, paid] = (await getVatReport(shop, yearId))!.itemInfo!.items;
    return [...new Set(inBank), '|', ...new Set(owed), '|', received?.totalAmount ?? 0, paid?.totalAmount ?? 0];
  };

  for (const [what, day, amounts, inBank, owed, received, paid] of [
    ['the owner pays in', 1, { bank: 300, capital: -300 }, 300, 0, 0, 0],
    ['he buys', 5, { ali: 110, sold: -100, vatOfSales: -10 }, 300, 110, 10, 0],
    ['a part comes back', 9, { ali: -22, sold: 20, vatOfSales: 2 }, 300, 88, 8, 0],
    ['the rent', 30, { rent: 50, vatOfCosts: 5, bank: -55 }, 245, 88, 8, 5],
    ['the VAT of the quarter', 95, { vatOfSales: 8, vatOfCosts: -5, bank: -3 }, 242, 88, 8, 5],
    ['after New Year, in the old books', 370, { rent: 7, bank: -7 }, 235, 88, 8, 5],
  ] as const) {
    await enter(what, day, amounts);
    expect([what, ...(await told())]).toEqual([what, inBank, '|', owed, '|', received, paid]);
  }

  const before = year();
  const dates = { fromDate: before.toDate! + 1, toDate: before.toDate! + 365 * DAY };
  const copy = { copyFromAnotherFinancialYear: before._id, default: true, selected: true, defaultCoa: '' };
  await createFinancialYear(shop, { title: 'next', ...dates, ...copy });
  expect(await told()).toEqual([235, '|', 88, '|', 0, 0]);
  await enter('Ali pays', 14, { bank: 40, ali: -40 });
  const afterPayment = [275, '|', 48, '|', 0, 0];
  expect(await told()).toEqual(afterPayment);

  // 80 were earned, and 57 spent.
  const carried = (await getCarriedBalance(shop, year()._id))!.itemInfo!;
  const left = carried.map((line) => [line.accountSlug, line.debitAmount! - line.creditAmount!]);
  expect(Object.fromEntries(left)).toEqual({ 1102: 235, 1201: 88, 5101: -300, 5103: -23 });
  const opening = { companyFinancialYearId: year()._id, createDate: dates.fromDate, voucherItems: carried };
  await createOpeningBalanceSheet({ ...opening, companyId: shop, voucherKind: 'OPENNING_BALANCE' });
  expect((await getCarriedBalance(shop, year()._id))!.itemInfo).toEqual([]);
  expect(await told()).toEqual(afterPayment);
  for (const close of [closeTemporaryAccounts, closeBalanceSheet]) {
    expect(await close(shop, before._id)).toMatchObject({ success: true });
    expect(await told()).toEqual(afterPayment);
  }
});
