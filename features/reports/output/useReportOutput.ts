import { useState } from 'react';
import { pause, type Pause } from '@/core/pause';
import { A4 } from '@/core/platform/files/paper';
import { printPdf } from '@/core/platform/files/printPdf';
import { shareFile } from '@/core/platform/files/shareFile';
import type { Sheet } from '@/core/platform/files/sheet';
import { writeSpreadsheet } from '@/core/platform/files/spreadsheet';
import { getSelectedLangProps } from '@/features/business/shared/documentLanguage';
import { useBusy } from '@/ui/waiting/useBusy';

/**
 * Hands a report on, one file at a time. What fails is told. A long one takes a while: whoever leaves meanwhile ends it. It
 * belongs to a small component, which is drawn anew with each percent.
 */
export function useReportOutput() {
  const { isBusy, run } = useBusy({ isLeavable: true });
  const [percent, setPercent] = useState(0);
  const handOn = (file: string, write: (pause: Pause) => Promise<string>) =>
    run(async (isHere) => {
      setPercent(0);
      try {
        const address = await write(async (share) => {
          if (!isHere()) throw new Error('Nobody waits for it any more');
          setPercent(Math.floor(share * 100));
          await pause(share);
        });
        if (isHere()) await shareFile(address, file);
      } catch (error) {
        if (isHere()) throw error;
      }
    });
  return {
    isBusy,
    /** How far it is, as a text; nothing where this isn't known. */
    progress: isBusy && percent > 0 ? `${percent}%` : '',
    /** `name` is without its ending. */
    createPDF: (html: string, name: string) => handOn(`${name}.pdf`, (step) => printPdf(html, A4, step)),
    generateAndShareExcelFile: (sheet: Omit<Sheet, 'isRtl'>, name: string) =>
      handOn(`${name}.xlsx`, (step) =>
        writeSpreadsheet({ ...sheet, isRtl: getSelectedLangProps().dir === 'rtl' }, `${name}.xlsx`, step),
      ),
  };
}
