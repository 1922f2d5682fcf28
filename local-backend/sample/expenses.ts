/*
 * Enters paid incomes and expenses for the sample shops, each with its voucher. A list of
 * templates is repeated at three-day steps; the figures worked out from a template go both into
 * the voucher and into the record. Labels have to be added before the money, because records look
 * them up by name when they are made.
 */
import type { ExpenseIncomeLabel } from '@/api/expenses';
import { createVoucherItems } from '@/features/expenses/entry/createVoucherItems';
import { expenseFigures } from '@/features/expenses/entry/expenseFigures';
import { defaultYearOf, rolePath, toPath } from '@/local-backend/books/charts';
import { bankAccounts, vatAccounts } from '@/local-backend/books/registers';
import { postVoucher } from '@/local-backend/books/vouchers';
import { expenseLabels, expenses } from '@/local-backend/expenses';
import { rowsOf } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { addReceipt } from './payments';
import { at, noon, type Sample, type Shop } from './shop';

/**
 * A template that addMoney may use for several records, each with its own date and number.
 */
interface Money {
  name: string;
  /** With VAT. */
  amount: number;
  /** The last code of the account that tells what it was for. */
  account: string;
  /** Paid into or out of the first bank account; otherwise in cash. */
  byBank?: boolean;
  /**
   * In percent, and it has to equal the rate of one of the business's VAT accounts to be found.
   */
  vatRate?: number;
  /** Splits the amount into parts with VAT rates of their own. */
  parts?: [title: string, amount: number, vatRate: number][];
  /**
   * Name of a label of the same business. A name that matches none leaves the record without
   * labels.
   */
  label?: string;
  pictures?: number;
}

/** Incomes or expenses, one every third day up to today. */
function addMoney({ business }: Shop, isIncome: boolean, count: number, kinds: Money[]) {
  const { incomeNumberPrefix, expenseNumberPrefix, currencyCode } = business.settings;
  const { _id: yearId } = defaultYearOf(business);
  const [bank] = rowsOf(business, bankAccounts);
  const vatList = rowsOf(business, vatAccounts);
  // A missing rate counts as 0. Without an account of that rate the code is empty, which the entry
  // as a whole turns into 'none' while a part keeps it.
  const codeOf = (rate = 0) => vatList.find(({ vatRate }) => vatRate === rate)?.accCode ?? '';
  for (let index = 0; index < count; index += 1) {
    const { name, amount, account, byBank, vatRate, parts = [], label, pictures = 0 } = at(kinds, index);
    // Index 0 is today and index 13, the last of fourteen, is 39 days ago.
    const date = noon(-index * 3);
    const items = parts.map(([title, totalAmount, rate]) => ({ title, totalAmount, vatAccCode: codeOf(rate) }));
    // Shaped like the entry form's values, hence the amount as text, so that the form's own
    // calculation can be used.
    const entry = { amount: String(amount), vatAccCode: codeOf(vatRate) || 'none', expenseItems: items };
    const figures = expenseFigures(entry, vatList, currencyCode === 'IRR');
    // The role gives the path, and for a bank the last step is replaced by the first bank
    // account's code. A business without a bank account fails here if a template has byBank.
    const money = byBank
      ? { ...rolePath(business._id, yearId, 'PAYMENT_BANK'), accountSlug2: bank.accCode }
      : rolePath(business._id, yearId, isIncome ? 'DEFAULT_INCOME_TO' : 'DEFAULT_EXPENSE_FROM');
    // An expense with account 9103 gets the path 5/9000/9100/9103.
    const purpose = toPath(isIncome ? `4/7000/7100/${account}` : `5/9000/9100/${account}`);
    // Income flows from its purpose to the money account, an expense the other way. moneySide has
    // to name the end that holds the money, so it changes along with the two.
    const [from, to] = isIncome ? [purpose, money] : [money, purpose];
    const moneySide = isIncome ? 'toVoucherItem' : 'fromVoucherItem';
    // Posted before the record is put, because the record keeps the voucher's id.
    const { _id: voucherId } = postVoucher(business, {
      createDate: date,
      description: name,
      type: 'AUTO',
      autoOptions: { module: isIncome ? 'INCOME' : 'EXPENSE' },
      voucherItems: createVoucherItems({ moneySide, vatCodeToSend: (code) => code }, from, to, figures, undefined),
    });
    // Numbers start at 201 in each call. A second call for the same business and direction would
    // give the same numbers again.
    const number = `${isIncome ? incomeNumberPrefix : expenseNumberPrefix}${201 + index}`;
    // The parts of the figures are matched to the items by position, so both have to stay in the
    // same order.
    expenses.put({
      _id: newId(),
      companyId: business._id,
      name,
      description: name,
      ...(isIncome ? { incomeNumber: number } : { expenseNumber: number }),
      date,
      // Today's would otherwise stay above new entries until noon.
      createDate: Math.min(date, now()),
      amount: figures.amount,
      tax: figures.tax,
      currency: currencyCode,
      expenseItems: items.map((item, place) => ({
        ...item,
        vatId: figures.parts[place].account?._id ?? '',
        vatAmount: figures.parts[place].vat,
      })),
      labels: rowsOf(business, expenseLabels).filter((one) => one.name === label),
      attachments: Array.from({ length: pictures }, (_, place) => addReceipt(name, `${place + 1} / ${pictures}`)),
      notification: 'NONE_DEFAULT',
      paid: true,
      isIncome,
      voucherId,
    });
  }
}

const addLabels = ({ business }: Shop, ...labels: Omit<ExpenseIncomeLabel, '_id'>[]) =>
  labels.forEach((label) => expenseLabels.put({ ...label, _id: newId(), companyId: business._id }));

export const expenseSample: Sample = {
  coffeeShop(shop) {
    addLabels(
      shop,
      { name: 'جاری مغازه', color: '#f86167', autoAssignToNewRecords: true },
      { name: 'حمل و نقل', color: '#4a90d9', autoAssignToNewRecords: false },
      { name: 'آموزش', color: '#07a84c', autoAssignToNewRecords: false },
    );
    // Five templates make fourteen records. The parts of the third-last split add up to its
    // amount: 20,000,000 + 9,000,000 + 2,000,000 = 31,000,000.
    addMoney(shop, false, 14, [
      { name: 'اجاره مغازه', amount: 42_000_000, account: '9103', byBank: true, label: 'جاری مغازه', pictures: 1 },
      { name: 'قبض برق', amount: 18_600_000, account: '9105', vatRate: 10, label: 'جاری مغازه' },
      { name: 'پیک و ارسال', amount: 6_400_000, account: '9101', vatRate: 9, label: 'حمل و نقل', pictures: 2 },
      {
        name: 'خرید دانه سبز',
        amount: 31_000_000,
        account: '9101',
        byBank: true,
        parts: [
          ['دانه سبز برزیل', 20_000_000, 10],
          ['دانه سبز اتیوپی', 9_000_000, 9],
          ['کیسه کنفی', 2_000_000, 0],
        ],
      },
      { name: 'حقوق فروشنده', amount: 65_000_000, account: '9104', byBank: true },
    ]);
    addMoney(shop, true, 14, [
      { name: 'دوره آموزش باریستا', amount: 45_000_000, account: '7103', vatRate: 10, label: 'آموزش', pictures: 2 },
      {
        name: 'اجاره دستگاه به مشتری',
        amount: 28_000_000,
        account: '7103',
        byBank: true,
        parts: [
          ['دستگاه اسپرسو', 20_000_000, 9],
          ['آسیاب', 8_000_000, 0],
        ],
      },
      { name: 'فروش کارتن و ضایعات', amount: 3_700_000, account: '7103' },
    ]);
  },
  exportShop(shop) {
    addLabels(shop, { name: 'Shipping', color: '#4a90d9', autoAssignToNewRecords: false });
    // Four records from three templates, in euros with decimals.
    addMoney(shop, false, 4, [
      { name: 'Air freight', amount: 1240, account: '9101', byBank: true, label: 'Shipping', pictures: 1 },
      { name: 'Customs agent', amount: 310.5, account: '9101', byBank: true },
      { name: 'Packaging', amount: 96.8, account: '9101' },
    ]);
    // The same income four times: today and 3, 6 and 9 days ago.
    addMoney(shop, true, 4, [{ name: 'Trade fair workshop', amount: 450, account: '7103', byBank: true }]);
  },
};
