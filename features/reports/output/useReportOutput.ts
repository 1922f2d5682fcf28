import { printPdf } from '@/core/platform/files/printPdf';
import { shareFile } from '@/core/platform/files/shareFile';
import type { SheetCell } from '@/core/platform/files/sheet';
import { writeSpreadsheet } from '@/core/platform/files/spreadsheet';
import { getSelectedLangProps } from '@/features/business/shared/documentLanguage';
import { useBusy } from '@/ui/waiting/useBusy';

/** Hands a report on, one file at a time. What fails is told. */
export function useReportOutput() {
  const { isBusy, run } = useBusy();
  return {
    isBusy,
    /** `name` is without its ending. */
    createPDF: (html: string, name: string) => run(async () => shareFile(await printPdf(html), `${name}.pdf`)),
    /** The first row holds the headings. `name` is without its ending. */
    generateAndShareExcelFile: (rows: SheetCell[][], name: string) =>
      run(async () => {
        const file = `${name}.xlsx`;
        await shareFile(await writeSpreadsheet(rows, file, getSelectedLangProps().dir === 'rtl'), file);
      }),
  };
}
