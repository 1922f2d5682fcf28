import { combineSimilarObjects } from './combineSimilarObjects';

const cash = { generalType: '1', subsidiaryType: '1000', detailedType: '1100', accountSlug: '1101' };
const goods = { ...cash, accountSlug: '1301' };

test('lines on one account become one at the place of the first, and no amount appears out of nothing', () => {
  expect(
    combineSimilarObjects([
      { ...cash, accountSlug2: '', debitAmount: 0.1 },
      { ...goods, accountSlug2: 1001, creditAmount: 5 },
      { ...cash, debitAmount: 0.2 },
      { ...goods, accountSlug2: '1001', creditAmount: 1 },
      { ...goods, accountSlug2: '1002', debitAmount: 6 },
    ]),
  ).toEqual([
    { ...cash, accountSlug2: '', debitAmount: 0.3 },
    { ...goods, accountSlug2: 1001, creditAmount: 6 },
    { ...goods, accountSlug2: '1002', debitAmount: 6 },
  ]);
});
