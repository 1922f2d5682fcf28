/*
 * Asks the server again and again whether a spreadsheet is ready, and swaps the loading bar for a
 * download button once it has an address. Asking starts with the report id and ends with the first
 * address, or when the effect is cleaned up.
 */
import { useEffect, useState } from 'react';
import { getExportStatus } from '@/api/businessReports';
import { openAddress } from '@/core/platform/openAddress';
import { t } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { ExportLoadBar } from './ExportLoadBar';

interface ReportExportModalProps extends SettingsDialogProps {
  /** What the server calls the spreadsheet that it is writing. */
  reportId: string;
  modalTitle: string;
  loadingMessage: string;
  /** Once the file is there. */
  modalMessage: string;
}

/**
 * Counted from the arrival of a reply, so a slow server never has two questions of one report open
 * at once.
 */
const PAUSE_MS = 1000;

/** Waits until the server has written a spreadsheet, then offers it. Whoever closes it gives the file up. */
export const ReportExportModal = whileOpen(function ReportExportModal({
  reportId,
  modalTitle,
  loadingMessage,
  modalMessage,
  ...dialog
}: ReportExportModalProps) {
  const [url, setUrl] = useState('');
  useEffect(() => {
    if (!reportId) return undefined;
    let isOpen = true;
    const ask = async () => {
      const reply = await getExportStatus(reportId);
      // Clearing the timer can't stop a request already under way, so a late reply is dropped
      // here, before it can set state or start another timer.
      if (!isOpen) return;
      // A failed reply counts as not ready yet and leads to another question; there is no limit on
      // the attempts.
      const address = reply?.success && reply.data?.url;
      if (address) setUrl(address);
      else timer = setTimeout(ask, PAUSE_MS);
    };
    // Declared after the function that assigns it, which works because that function first runs
    // when this timer fires.
    let timer = setTimeout(ask, PAUSE_MS);
    return () => {
      isOpen = false;
      clearTimeout(timer);
    };
  }, [reportId]);

  const download = async () => {
    // The address is kept when opening fails, so the button stays and can be pressed again.
    if (!(await openAddress(url))) ToastItAlert(t('problem'));
  };
  return (
    <SettingsDialog onClose={dialog.onModalClose} hasCloseBtn title={modalTitle}>
      <AppText accessibilityLiveRegion="polite" style={{ fontSize: 14, textAlign: 'center' }}>
        {url ? modalMessage : loadingMessage}
      </AppText>
      {url ? <PrimaryButton title={t('download')} onPress={() => void download()} /> : <ExportLoadBar />}
    </SettingsDialog>
  );
});
