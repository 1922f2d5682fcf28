import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { usePaymentGateways } from '@/features/payments/shared/paymentGatewayQueries';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { DetailCard } from './DetailCard';

interface Gateway {
  id?: string;
  _id?: string;
  type?: string;
  title?: string;
  merchantName?: string;
  number?: string;
  bankName?: string;
  active?: boolean;
}

/** How the customer can pay a document. */
export const InvoiceDetailPaymentMethods = observer(function InvoiceDetailPaymentMethods({
  gatewayIds = [],
}: {
  gatewayIds?: string[];
}) {
  const { t } = useTranslation();
  const { methods, isLoading, failure, reload } = usePaymentGateways({
    isWanted: gatewayIds.some((id) => id !== 'EMPTY'),
  });
  const offered = (methods as Gateway[]).filter(({ id, _id }) => gatewayIds.includes(id ?? _id ?? ''));
  if (!offered.length && isLoading) return <Loading small />;
  if (!offered.length && failure) {
    return <RetryRow text={t('PAYMENT_METHODS_NOT_LOADED')} onRetry={() => void reload()} />;
  }
  if (!offered.length) return <AppText>{t('NO_PAYMENT_METHOD_SELECTED')}</AppText>;
  return (
    <View style={{ gap: 12 }}>
      {offered.map(({ id, _id, type = '', title, merchantName, number, bankName, active }) => (
        <DetailCard key={id ?? _id}>
          <AppText style={{ fontSize: 14, fontWeight: '500' }}>
            {type === 'ONLINE_PAYMENT_GATEWAY' ? t(merchantName || title || '') : title || number}
          </AppText>
          <AppText style={{ color: preferencesStore.NEWCOLORS.neutralDarker }}>
            {[t(type), bankName, active === false && t('INACTIVE')].filter(Boolean).join(' - ')}
          </AppText>
        </DetailCard>
      ))}
    </View>
  );
});
