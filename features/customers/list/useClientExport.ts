import { useRef, useState } from 'react';
import { exportCustomer } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { defaultClientFilters, type ClientFilters } from '@/features/customers/shared/clientQueries';
import { createFilterString } from '@/ui/lists/filters';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useIsHere } from '@/ui/waiting/useIsHere';

/** Asks the server for a file of the people that a list shows. What it gives goes into `ExportDownloadModal`. */
export function useClientExport() {
  const [state, setState] = useState({ isOpen: false, isExporting: false, exportUrl: '' });
  /** An answer counts only as long as the dialog that asked is open. */
  const latest = useRef(0);
  const isHere = useIsHere();

  const start = async (filters: ClientFilters, isEmployee: boolean | null) => {
    latest.current += 1;
    const number = latest.current;
    setState({ isOpen: true, isExporting: true, exportUrl: '' });
    const scope = isEmployee === null ? '' : `&isEmployee=${isEmployee}`;
    const query = createFilterString(filters, defaultClientFilters) + scope;
    const reply = await exportCustomer(businessStore.selectedBusinessId, query);
    if (number !== latest.current || !isHere()) return;
    const exportUrl = reply?.success ? (reply.url ?? '') : '';
    if (!exportUrl) ToastItAlert(t(reply?.message || 'problem'));
    setState({ isOpen: true, isExporting: false, exportUrl });
  };
  const close = () => {
    latest.current += 1;
    setState({ isOpen: false, isExporting: false, exportUrl: '' });
  };
  return { ...state, start, close };
}
