import type { PspCredentials } from '@/api/gatewayReports';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import { useBusy } from '@/ui/waiting/useBusy';
import { usePspLoginFields } from './usePspLoginFields';

interface GatewayAuthModalProps {
  visible: boolean;
  onClose: () => void;
  onSuccess: (credentials: PspCredentials) => void;
  terminalId: string;
}

/** Asks for the login to the provider's panel. Whether it is right shows with the first report. */
export function GatewayAuthModal({ visible, onClose, onSuccess, terminalId }: GatewayAuthModalProps) {
  const { t } = useTranslation();
  const { isBusy, run } = useBusy();
  const { credentials, isComplete, keepLogin, fields } = usePspLoginFields(terminalId);
  const enter = () =>
    run(async () => {
      await keepLogin();
      onSuccess(credentials);
      onClose();
    });
  return (
    <SettingsDialog
      isModalVisible={visible}
      onModalClose={onClose}
      title={t('GATEWAY_AUTHENTICATION')}
      hasCloseBtn
      isBusy={isBusy}
    >
      {fields}
      <PrimaryButton
        title={t('ENTER_REPORT_SECTION')}
        deactive={!isComplete}
        isLoading={isBusy}
        onPress={() => void enter()}
      />
    </SettingsDialog>
  );
}
