import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { useBusy } from '@/ui/waiting/useBusy';
import { disconnectBank } from './disconnectBank';

interface DisconnectBankModalProps {
  onClose: () => void;
}

/** Asks before the business loses its bank account. */
export function DisconnectBankModal({ onClose }: DisconnectBankModalProps) {
  const { t } = useTranslation();
  const removing = useBusy();
  const handleRemoveAccount = () =>
    removing.run(async () => {
      if (await disconnectBank()) onClose();
    });
  return (
    <ConfirmModal
      onModalClose={onClose}
      alertTitle={t('DISCONNECT_BANK_ACCOUNT')}
      modalMessage={t('REMOVE_BANK_ACCOUNT_ALERT')}
      cancelButtonText={t('cancel')}
      actionButtonText={t('remove')}
      handleConfirm={() => void handleRemoveAccount()}
      isLoading={removing.isBusy}
    />
  );
}
