import { getActiveIntegrations, updateAccessToken, type OpenApiPermission } from '@/api/openApi';
import { layChanges } from '@/core/request/layChanges';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { AccessTokenForm } from './AccessTokenForm';

interface EditAccessTokenModalProps extends SettingsDialogProps {
  selectedIntegration: OpenApiPermission;
}

type Access = Pick<OpenApiPermission, 'title' | 'scopes' | 'expireDate'>;

/** With the permissions keyed by name, so that each can be merged by itself. */
const byScope = ({ title, scopes, expireDate }: Access) => ({
  title,
  scopes: Object.fromEntries(scopes.map((scope) => [scope, scope])) as Record<string, string | undefined>,
  expireDate: String(expireDate ?? ''),
});

/** Changes what another program may do, and until when. Its token stays as it is. */
export const EditAccessTokenModal = whileOpen(function EditAccessTokenModal({
  selectedIntegration,
  ...dialog
}: EditAccessTokenModalProps) {
  const { t } = useTranslation();
  const { isBusy, run } = useBusy();
  const handleUpdateToken = (edited: Access) =>
    run(async () => {
      const { id } = selectedIntegration;
      const companyId = businessStore.selectedBusinessId;
      // Reads the newest record, so that a permission that a colleague has removed doesn't come back.
      const list = await getActiveIntegrations(companyId);
      const newest = list?.permissions?.find((grant) => grant.id === id) ?? selectedIntegration;
      const { title, scopes, expireDate } = layChanges(byScope(newest), byScope(selectedIntegration), byScope(edited));
      const given = Object.values(scopes).filter((scope) => scope !== undefined);
      const reply = list?.success ? await updateAccessToken(id, title, given, expireDate) : list;
      if (reply?.success) dialog.onModalClose();
      else ToastItAlert(t(reply?.message || 'problem'));
    });
  return (
    <SettingsDialog onClose={dialog.onModalClose} hasCloseBtn isBusy={isBusy} title={t('CREATE_ACCESS_TOKEN')}>
      <AccessTokenForm
        grant={selectedIntegration}
        isBusy={isBusy}
        onSend={(title, scopes, expireDate) => void handleUpdateToken({ title, scopes, expireDate })}
      />
    </SettingsDialog>
  );
});
