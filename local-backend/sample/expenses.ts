import { expenses } from '@/local-backend/expenses';
import { newId } from '@/local-backend/server/records';
import { at, noon, type Shop } from './shop';

/** Incomes or expenses, one every third day up to today. */
export function addMoney(
  { business }: Shop,
  isIncome: boolean,
  count: number,
  kinds: [name: string, amount: number][],
) {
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
