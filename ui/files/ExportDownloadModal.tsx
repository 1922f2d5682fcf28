import { openAddress } from '@/core/platform/openAddress';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Palette } from '@/ui/look/Palette';
import { Loading } from '@/ui/waiting/Loading';

interface ExportDownloadModalProps {
  onModalClose: () => void;
  modalTitle: string;
  /** The server is still preparing the file. */
  isExporting: boolean;
  /** Where the file lies; empty until the server has told. */
  exportUrl: string;
}

/** Waits for a file that the server prepares, then offers it. */
export const ExportDownloadModal = whileOpen(function ExportDownloadModal({
  onModalClose,
  modalTitle,
  isExporting,
  exportUrl,
}: ExportDownloadModalProps) {
  return (
    <SettingsDialog onClose={onModalClose} title={modalTitle} hasCloseBtn>
      {isExporting ? <Loading height={60} /> : null}
      {!isExporting && exportUrl ? (
        <IconTitleButton
          icon="download"
          title={t('download')}
          fill={preferencesStore.NEWCOLORS.primary}
          ink={Palette.neutralDarkest}
          onPress={() => void openAddress(exportUrl)}
        />
      ) : null}
    </SettingsDialog>
  );
});
