import { useRoute, type RouteProp } from '@react-navigation/native';
import { useAdTraceScreenTracking } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ShareAddressScreen } from '@/features/gateway/shared/ShareAddressScreen';
import type { TerminalRoutes } from '@/features/gateway/terminals/terminalRoutes';
import { TERMINAL_TOKEN } from '@/features/gateway/terminals/terminalToken';

/** The address of a terminal's payment page, for a customer's camera. */
export default function ShareGatewayUrlScreen() {
  useAdTraceScreenTracking(TERMINAL_TOKEN);
  const { t } = useTranslation();
  const { paymentLink, title } = useRoute<RouteProp<TerminalRoutes, 'ShareGatewayUrlScreen'>>().params.selectedTerminal;
  return (
    <ShareAddressScreen
      heading={t('SHARE_QR_CODE')}
      address={paymentLink}
      purpose={t('TO_ISSUE_PAYMENT_TO')}
      title={title}
    />
  );
}
