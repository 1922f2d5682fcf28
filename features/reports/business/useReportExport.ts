/*
 * Starts an export with the current filter and holds the resulting report id, whose presence opens
 * the modal; close() empties it again.
 */
import { useState } from 'react';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { questionOf, type HistoryFilter } from './historyFilter';
import type { ReportKind } from './reportKinds';

/** Has the server write a whole history into a spreadsheet. `reportId` goes into `ReportExportModal`. */
export function useReportExport({ startExport }: Pick<ReportKind<never, never>, 'startExport'>) {
  const [reportId, setReportId] = useState('');
  const { isBusy, run } = useBusy({ isLeavable: true });
  const generateExportReport = (filter: HistoryFilter) =>
    run(async (isHere) => {
      const reply = await startExport(businessStore.selectedBusinessId, { exportType: 'xlsx', ...questionOf(filter) });
      // A success without an id is treated as a failure and shows the general message, while a
      // refusal shows the server's own if it has one. The id is kept only if isHere() still holds
      // after the wait.
      const id = reply?.success && reply.data?.id;
      if (!id) ToastItAlert(t((!reply?.success && reply?.message) || 'problem'));
      else if (isHere()) setReportId(id);
    });
  return { isBusy, reportId, generateExportReport, close: () => setReportId('') };
}
