/*
 * Follows a report from the raw counts to the screen: how counts become cards, how long a ratio's
 * bar is, when a card is left out, and how a pie is divided. The bar and the missing cards are
 * checked on rendered widgets, the rest by calling the functions directly.
 */
import { render, screen } from '@testing-library/react';
import { LanguageContext } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { slicePath, toSlices } from './charts/chartShapes';
import { toReportItems, type ReportItem } from './reportItems';
import { ReportWidget } from './ReportWidget';

test('a card for each way in which people divide up', () => {
  const report = {
    totalCount: 8,
    totalCountByType: [],
    totalCountByCategory: [
      { _id: 'CUSTOMER', count: 5 },
      { _id: null, count: 3 },
    ],
    totalCountByCrmGroupWithNames: [{ title: 'گروه', count: 2 }],
  };
  // Two cards out of three: the one by type has an empty list and is dropped. The category without
  // an id gets the key 'uncategorized'.
  expect(toReportItems(report)).toMatchObject([
    { totalTitle: 'totalClients', chartData: [{ itemNumber: 5 }, { itemTitle: 'uncategorized', itemNumber: 3 }] },
    { totalNumber: 8, chartData: [{ itemTitle: 'گروه' }] },
  ]);
  // A total of 0 gives no cards even though the lists still have entries.
  expect(toReportItems({ ...report, totalCount: 0 })).toEqual([]);
  expect(toReportItems(undefined)).toEqual([]);
});

/**
 * The given values are spread last, so they add to the defaults or replace them.
 */
const ratio = (values: object): ReportItem => ({
  type: 'HORIZONTAL_RATIO',
  chartData: [{ itemNumber: 3, itemCurrency: '50' }],
  ...values,
});

// 3 of 8 is 37.5 percent, and '50' of 200 is 25. Without a total there is nothing to divide by, so
// the bar has no length.
test.each([
  [{ totalNumber: 8 }, '37.5%'],
  [{ base: 'CURRENCY', totalCurrency: 200 }, '25%'],
  [{}, '0%'],
])('the bar of %j is as long as %s', (values, width) => {
  render(
    <LanguageContext value={testLanguage}>
      <ReportWidget report={ratio(values)} />
    </LanguageContext>,
  );
  expect(screen.getByTestId('share').style.width).toBe(width);
});

test('a chart without data, or of an unknown kind, is no card', () => {
  // The cast lets in a kind that the type forbids. 'MAP' has data, so that it gets past the check
  // for empty lists and reaches the default of the switch.
  const reports = [{ type: 'PIE', chartData: [] }, { type: 'TREND' }, { type: 'MAP', chartData: [1] }] as ReportItem[];
  for (const report of reports) expect(render(<ReportWidget report={report} />).container.innerHTML).toBe('');
});

test('the slices of a pie', () => {
  // Half a turn in radians. The two fives take half the circle each, while 0 and -2 keep their
  // places in the list with slices that end where they begin.
  const half = Math.PI;
  expect(toSlices([0, 5, 5, -2])).toEqual([
    { from: 0, till: 0 },
    { from: 0, till: half },
    { from: half, till: 2 * half },
    { from: 2 * half, till: 2 * half },
  ]);
  // Without any value above 0, the others share the ring.
  expect(toSlices([-1, -1])[0].till).toBe(half);
  // A single slice is a full circle.
  expect(slicePath(toSlices([7])[0], 10, 0)).toMatch(/^M0.00 -10.00A10 10 0 1 1 -0.00 -10.00L0 0Z$/);
});
