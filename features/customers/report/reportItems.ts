import type { ClientReport } from '@/api/customers';

/** Titles are text keys or texts of their own. */
interface RatioEntry {
  itemTitle?: string;
  itemNumber?: number;
  itemCurrency?: number | string;
}

/** How a whole divides up, each part with a bar. */
export interface RatioReport {
  type: 'HORIZONTAL_RATIO';
  title?: string;
  totalTitle?: string;
  totalNumber?: number;
  totalCurrency?: number | string;
  /** Which of the two figures the bars compare; the numbers when left out. */
  base?: 'NUMBER' | 'CURRENCY';
  chartData?: RatioEntry[];
}

export interface ChartPoint {
  /** A place along the axis, or the name of a slice. */
  x: number | string;
  y: number;
}

/** What stands above a chart. */
export interface ChartFigures {
  title?: string;
  description?: string;
  data?: number | string;
  /** What `data` is set against. */
  total?: number | string;
  /** How both are written; not at all when left out. */
  dataType?: 'CURRENCY' | 'PERCENT' | 'NUMBER' | 'TEXT';
}

interface KpiReport extends ChartFigures {
  type: 'KPI';
  chartData?: undefined;
}
export interface PointsReport extends ChartFigures {
  type: 'HISTOGRAM' | 'TREND' | 'PIE' | 'CIRCLE';
  chartData?: ChartPoint[];
  trendDirection?: string;
  trendPercent?: number;
}
export interface CompareReport extends ChartFigures {
  type: 'COMPARE_BARS';
  /** One list of points for each series. */
  chartData?: ChartPoint[][];
  /** What the series are called. */
  dataTitles?: string[];
}

/** One card of a report. */
export type ReportItem = RatioReport | KpiReport | PointsReport | CompareReport;

/** How the business's people divide up, as cards: by type, by category and by group. */
export function toReportItems(report: ClientReport | undefined): RatioReport[] {
  const {
    totalCount: totalNumber,
    totalCountByType,
    totalCountByCategory,
    totalCountByCrmGroupWithNames,
  } = report ?? {};
  if (!totalNumber) return [];
  const cards: (Pick<RatioReport, 'title' | 'totalTitle'> & { rows?: { title: string | null; count: number }[] })[] = [
    {
      title: 'totalClientCountByType',
      totalTitle: 'totalClients',
      rows: totalCountByType?.map(({ _id, count }) => ({ title: _id, count })),
    },
    {
      title: 'totalClientCountByCategory',
      totalTitle: 'totalClients',
      rows: totalCountByCategory?.map(({ _id, count }) => ({ title: _id || 'uncategorized', count })),
    },
    { title: 'totalClientCountByCrmGroupWithNames', rows: totalCountByCrmGroupWithNames },
  ];
  return cards
    .filter(({ rows }) => rows?.length)
    .map(({ rows, ...card }) => ({
      ...card,
      type: 'HORIZONTAL_RATIO',
      base: 'NUMBER',
      totalNumber,
      chartData: rows?.map(({ title, count }) => ({ itemTitle: title ?? undefined, itemNumber: count })),
    }));
}
