import { expenses } from '@/local-backend/expenses';
import { newId } from '@/local-backend/server/records';
import { at, noon, type Sample, type Shop } from './shop';

/** Incomes or expenses, one every third day up to today. */
function addMoney({ business }: Shop, isIncome: boolean, count: number, kinds: [name: string, amount: number][]) {
  const { incomeNumberPrefix, expenseNumberPrefix, currencyCode } = business.settings;
  for (let index = 0; index < count; index += 1) {
    const [name, amount] = at(kinds, index);
    const number = `${isIncome ? incomeNumberPrefix : expenseNumberPrefix}${201 + index}`;
    expenses.put({
      _id: newId(),
      companyId: business._id,
      name,
      description: name,
      [isIncome ? 'incomeNumber' : 'expenseNumber']: number,
      date: noon(-index * 3),
      createDate: noon(-index * 3),
      amount,
      tax: 0,
      currency: currencyCode,
      isIncome,
    });
  }
}

export const expenseSample: Sample = {
  coffeeShop(shop) {
    addMoney(shop, false, 14, [
      ['اجاره مغازه', 420_000_000],
      ['قبض برق', 18_600_000],
      ['پیک و ارسال', 6_400_000],
      ['خرید دانه سبز', 310_000_000],
      ['حقوق فروشنده', 165_000_000],
    ]);
    addMoney(shop, true, 14, [
      ['دوره آموزش باریستا', 45_000_000],
      ['اجاره دستگاه به مشتری', 28_000_000],
      ['فروش کارتن و ضایعات', 3_700_000],
    ]);
  },
  exportShop(shop) {
    addMoney(shop, false, 4, [
      ['Air freight', 1240],
      ['Customs agent', 310.5],
      ['Packaging', 96.8],
    ]);
    addMoney(shop, true, 4, [['Trade fair workshop', 450]]);
  },
};
