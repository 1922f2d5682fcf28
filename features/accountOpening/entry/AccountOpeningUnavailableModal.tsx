import { useTranslation } from '@/core/translations/LanguageProvider';
import { OpeningDialog, type OpeningDialogProps } from '@/features/deposits/shared/OpeningDialog';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppText } from '@/ui/text/AppText';

/** Says that the bank opens no account for the user now. */
export const AccountOpeningUnavailableModal = whileOpen(function AccountOpeningUnavailableModal({
  setIsModalVisible,
}: OpeningDialogProps) {
  const { t } = useTranslation();
  const message = t('WE_CANNOT_OPEN_ACCOUNT_FOR_YOU_RIGHT_NOW');
  const close = () => setIsModalVisible(false);
  return (
    <OpeningDialog label={message} onClose={close}>
      <AppText style={{ fontSize: 14, lineHeight: 24, textAlign: 'center' }}>{message}</AppText>
      <PrimaryButton title={t('GOT_IT')} onPress={close} />
    </OpeningDialog>
  );
});
