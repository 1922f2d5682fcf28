import type { VatAccount } from '@/api/registers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { VatAccountForm } from '@/features/registers/VatAccountForm';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';

/** Adds a VAT account. Mount it only while it is open; whatever shows the accounts loads them anew. */
export function CreateVatAccountModal(dialog: SettingsDialogProps) {
  const { t } = useTranslation();
  return (
    <SettingsDialog {...dialog} hasCloseBtn title={t('CREATE_VAT_ACCOUNT')}>
      <VatAccountForm onSaved={dialog.onModalClose} />
    </SettingsDialog>
  );
}

/** The same for an account that is there. Its rate stays once something has been posted with it. */
export function VatAccountEditModal({ selectedVat, ...dialog }: SettingsDialogProps & { selectedVat: VatAccount }) {
  const { t } = useTranslation();
  return (
    <SettingsDialog {...dialog} hasCloseBtn title={t('EDIT_VAT_ACCOUNT')}>
      <VatAccountForm vatAccount={selectedVat} onSaved={dialog.onModalClose} />
    </SettingsDialog>
  );
}
