import type { VatAccount } from '@/api/registers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useVatAccountForm, VatAccountForm } from '@/features/registers/VatAccountForm';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';

/** Adds a VAT account. Whatever shows the accounts loads them anew. */
export const CreateVatAccountModal = whileOpen(function CreateVatAccountModal(dialog: SettingsDialogProps) {
  const { t } = useTranslation();
  const form = useVatAccountForm(dialog.onModalClose);
  return (
    <SettingsDialog onClose={dialog.onModalClose} hasCloseBtn isBusy={form.isBusy} title={t('CREATE_VAT_ACCOUNT')}>
      <VatAccountForm form={form} actionTitle={t('CREATE')} />
    </SettingsDialog>
  );
});

/** The same for an account that is there. Its rate stays once something has been posted with it. */
export const VatAccountEditModal = whileOpen(function VatAccountEditModal({
  selectedVat,
  ...dialog
}: SettingsDialogProps & { selectedVat: VatAccount }) {
  const { t } = useTranslation();
  const form = useVatAccountForm(dialog.onModalClose, selectedVat);
  return (
    <SettingsDialog onClose={dialog.onModalClose} hasCloseBtn isBusy={form.isBusy} title={t('EDIT_VAT_ACCOUNT')}>
      <VatAccountForm form={form} actionTitle={t('UPDATE')} />
    </SettingsDialog>
  );
});
