import { useRoute, type RouteProp } from '@react-navigation/native';
import { sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LinkRoutes } from '@/features/gateway/links/linkRoutes';
import { ShareAddressScreen } from '@/features/gateway/shared/ShareAddressScreen';

const SHARED_TOKEN = process.env.EXPO_PUBLIC_PAYMENT_LINK_SHARED_TOKEN ?? '';

export default function SharePaymentUrlScreen() {
  const { t } = useTranslation();
  const { linkData } = useRoute<RouteProp<LinkRoutes, 'SharePaymentUrlScreen'>>().params;
  return (
    <ShareAddressScreen
      heading={t('SHARE_PAYMENT_URL')}
      address={linkData.paymentLink}
      purpose={t('TO_PAY_FOR')}
      title={linkData.title}
      price={linkData.price}
      onShare={() => sendAttributionEvent(SHARED_TOKEN)}
    />
  );
}
