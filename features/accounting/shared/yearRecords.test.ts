import { businessStore } from '@/core/stores/business';
import { storeFinancialYears, usualFinancialYear } from './yearRecords';

const first = { _id: 'first', default: true };
const second = { _id: 'second' };

test('the years of a business are known from its record on, and follow each change', async () => {
  await businessStore.getStoredData();
  businessStore.updateBusinessData([
    { _id: 'shop', name: 'Shop', accountingSetting: { financialYear: [{ _id: 'old', deleted: true }, first, second] } },
    { _id: 'other', name: 'Other' },
  ]);
  const state = () => [businessStore.financialYears.map(({ _id }) => _id), businessStore.selectedFYId];
  businessStore.updateSelectedBusinessId('shop');
  expect(state()).toEqual([['first', 'second'], 'first']);

  businessStore.updateSelectedFYId('second');
  storeFinancialYears('shop', [first, second]);
  expect(state()).toEqual([['first', 'second'], 'second']);
  storeFinancialYears('shop', [first, { ...second, deleted: true }]);
  expect(state()).toEqual([['first'], 'first']);
  expect(usualFinancialYear()?._id).toBe('first');

  // A colleague lets the business work in its next year.
  storeFinancialYears('shop', [
    { ...first, default: false },
    { ...second, default: true },
  ]);
  expect(state()).toEqual([['first', 'second'], 'second']);
  storeFinancialYears('shop', [first]);

  businessStore.updateSelectedBusinessId('other');
  storeFinancialYears('shop', [first, second]);
  expect(state()).toEqual([[], '']);
  businessStore.updateSelectedBusinessId('shop');
  expect(state()).toEqual([['first'], 'first']);
});
