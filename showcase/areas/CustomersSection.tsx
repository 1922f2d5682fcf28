/*
 * Draws customer reports of several shapes from fixed figures, without a request or any state of
 * its own. The array of reports is built once when the module loads, and the component hands its
 * entries one by one to the same widget, which gets the type field to tell them apart. The entries
 * cover plain figures as well as edge cases such as a zero month, a missing description and a
 * chart with nothing in it.
 */
import { ScrollView } from 'react-native';
import { ReportWidget } from '@/features/customers/report/ReportWidget';
import type { ReportItem } from '@/features/customers/report/reportItems';
import { Group, say } from '@/showcase/Group';

/**
 * The month is looked up by position, so a fifth value would get an undefined x.
 */
const months = ['فروردین', 'اردیبهشت', 'خرداد', 'تیر'];
/**
 * Pairs values with months in order: points(4, 7) gives 4 for the first month and 7 for the
 * second.
 */
const points = (...values: number[]) => values.map((y, index) => ({ x: months[index], y }));
const title = say('New customers', 'مشتری‌های تازه');
const description = say('This spring', 'بهار امسال');

/**
 * Figures within a report agree, so keep them in step when changing one: 28 + 12 makes the 40
 * sold, 4 + 7 + 0 + 6 makes the histogram's 17, and the two compared series add up to 17 and 9.
 * The second pie has only zeros, so its sum is 0 and no share can be worked out by plain division.
 */
const reports: ReportItem[] = [
  {
    type: 'HORIZONTAL_RATIO',
    title: say('Sales by channel', 'فروش بر اساس کانال'),
    totalTitle: 'total',
    totalNumber: 40,
    totalCurrency: 96_000_000,
    base: 'CURRENCY',
    chartData: [
      { itemTitle: say('Shop', 'فروشگاه'), itemNumber: 28, itemCurrency: 60_000_000 },
      { itemTitle: say('Online', 'اینترنتی'), itemNumber: 12, itemCurrency: 36_000_000 },
    ],
  },
  { type: 'KPI', title, description, data: 12, total: 40, dataType: 'PERCENT' },
  { type: 'HISTOGRAM', title, description, data: 17, dataType: 'NUMBER', chartData: points(4, 7, 0, 6) },
  {
    type: 'TREND',
    title,
    data: 41_750_000,
    dataType: 'CURRENCY',
    trendDirection: 'UP',
    trendPercent: 8,
    chartData: points(3, 5, 4, 9),
  },
  { type: 'TREND', title, trendDirection: 'DOWN', trendPercent: 3, chartData: points(9, 6, 7, 2) },
  { type: 'PIE', title, description, chartData: points(0, 5, 3, 2) },
  { type: 'PIE', title, chartData: points(0, 0) },
  { type: 'CIRCLE', title, chartData: points(6, 5, 3, 2) },
  {
    type: 'COMPARE_BARS',
    title,
    description: say('Come and gone', 'آمده و رفته'),
    data: 17,
    total: 9,
    dataType: 'NUMBER',
    dataTitles: [say('Come', 'آمده'), say('Gone', 'رفته')],
    chartData: [points(4, 7, 2, 4), points(1, 3, 2, 3)],
  },
];

/** Every kind of report on customers. */
export default function CustomersSection() {
  // The index will do as a key because the list is constant and is not reordered.
  return (
    // Focusable, so that keys can scroll it, as it has no buttons.
    <ScrollView tabIndex={0} contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="ReportWidget">
        {reports.map((report, index) => (
          <ReportWidget key={index} report={report} />
        ))}
      </Group>
    </ScrollView>
  );
}
