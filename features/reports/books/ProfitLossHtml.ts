import type { ProfitLossLine } from '@/api/accountingReports';
import type { DocumentLanguage, NumberLook } from '@/features/reports/documents/figures';
import { amountTable, markedCell, page } from '@/features/reports/documents/frame';

interface ProfitLossTexts {
  PROFIT_LOSS_REPORT: string;
  description: string;
  /** Empty for a year without an end. */
  FINANCIAL_YEAR_ENDING_IN: string;
}

/** Profit and loss: the lines as the server has worked them out, under the year's end. */
export const ProfitLossHtml = (
  lines: readonly ProfitLossLine[],
  labels: ProfitLossTexts,
  settings: NumberLook,
  language: DocumentLanguage,
  font: string,
  business: { name: string },
): string =>
  page(
    language,
    font,
    { name: business.name, title: labels.PROFIT_LOSS_REPORT },
    amountTable({
      columns: [{ width: 50, title: labels.description }],
      amounts: [{ title: labels.FINANCIAL_YEAR_ENDING_IN }],
      parts: lines.map(({ name, amount }) => [{ about: [name], amounts: [markedCell(amount, settings)] }]),
    }),
    'narrow',
  );
