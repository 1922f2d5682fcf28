import { updateAccessToken, type OpenApiPermission } from '@/api/openApi';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { AccessTokenForm } from './AccessTokenForm';

interface EditAccessTokenModalProps extends SettingsDialogProps {
  selectedIntegration: OpenApiPermission;
}

/** Changes what another program may do, and until when. Its token stays as it is. */
export function EditAccessTokenModal({ selectedIntegration, ...dialog }: EditAccessTokenModalProps) {
  const { t } = useTranslation();
  const { isBusy, run } = useBusy();
  const handleUpdateToken = (title: string, scopes: string[], expireDate: string) =>
    run(async () => {
      const reply = await updateAccessToken(selectedIntegration.id, title, scopes, expireDate);
      if (reply?.success) dialog.onModalClose();
      else ToastItAlert(t(reply?.message || 'problem'));
    });
  return (
    <SettingsDialog {...dialog} hasCloseBtn isBusy={isBusy} title={t('CREATE_ACCESS_TOKEN')}>
      <AccessTokenForm
        grant={selectedIntegration}
        isBusy={isBusy}
        onSend={(...access) => void handleUpdateToken(...access)}
      />
    </SettingsDialog>
  );
}
