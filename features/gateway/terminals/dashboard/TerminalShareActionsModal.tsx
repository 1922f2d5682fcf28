import { useNavigation } from '@react-navigation/native';
import { copyText } from '@/core/platform/copyText';
import type { PayTerminal } from '@/core/stores/types';
import { sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { shareMessage } from '@/ui/files/shareMessage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { TERMINAL_TOKEN } from '@/features/gateway/terminals/terminalToken';

export interface TerminalSheetProps {
  selectedTerminal: PayTerminal;
  setIsModalVisible: (isVisible: boolean) => void;
}

/** The ways to hand on the address of a terminal's payment page. */
export const TerminalShareActionsModal = whileOpen(function TerminalShareActionsModal({
  selectedTerminal,
  setIsModalVisible,
}: TerminalSheetProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { isBusy, run } = useBusy({ isLeavable: true });
  const { title, paymentLink = '' } = selectedTerminal;

  const copy = async () => {
    if (!(await copyText(paymentLink))) return;
    ToastIt(t('COPIED'));
    setIsModalVisible(false);
  };
  const handleShareLink = () =>
    run(async () => {
      if (await shareMessage(`${title}\n${paymentLink}`)) setIsModalVisible(false);
    });
  const reported = (act: () => unknown) => () => {
    sendAttributionEvent(TERMINAL_TOKEN);
    void act();
  };

  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      title={t('SHARE_PAYMENT_URL')}
      actions={[
        { label: t('COPY_LINK_TO_CLIPBOARD'), icon: 'copy', onPress: reported(copy), staysOpen: true },
        { label: t('SHARE_LINK'), icon: 'share', onPress: reported(handleShareLink), isBusy, staysOpen: true },
        {
          label: t('SHARE_QR_CODE'),
          icon: 'qr-code',
          onPress: reported(() =>
            navigation.navigate('PeloraPayStack', { screen: 'ShareGatewayUrlScreen', params: { selectedTerminal } }),
          ),
        },
      ]}
    />
  );
});
