import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import type { KnownLogin } from './pspLogin';
import { usePspLoginFields } from './usePspLoginFields';

interface GatewayAuthModalProps {
  visible: boolean;
  onClose: () => void;
  onSuccess: (login: KnownLogin) => void;
  terminalId: string;
}

/** Asks for the login to the provider's panel. Whether it is right shows with the first report. */
export function GatewayAuthModal({ visible, onClose, onSuccess, terminalId }: GatewayAuthModalProps) {
  const { t } = useTranslation();
  const { login, isComplete, fields } = usePspLoginFields(terminalId);
  const enter = () => {
    onSuccess(login);
    onClose();
  };
  return visible ? (
    <SettingsDialog onClose={onClose} title={t('GATEWAY_AUTHENTICATION')} hasCloseBtn>
      {fields}
      <PrimaryButton title={t('ENTER_REPORT_SECTION')} deactive={!isComplete} onPress={enter} />
    </SettingsDialog>
  ) : null;
}
