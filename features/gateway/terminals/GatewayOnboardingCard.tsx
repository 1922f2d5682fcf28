import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getCustomerDetailsInfo } from '@/api/bankCustomer';
import { settings } from '@/core/settings';
import { businessStore } from '@/core/stores/business';
import { sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useBankConnections } from '@/features/banking/shared/connection/useBankConnections';
import { useOpenContract } from '@/features/gateway/request/latestRequest';
import { OpenContractPanel } from '@/features/gateway/request/OpenContractPanel';
import { NumberedBox } from '@/features/gateway/shared/NumberedBox';
import { usePartnerDeposit } from '@/features/gateway/shared/usePartnerDeposit';
import { WaitingRows } from '@/features/gateway/shared/WaitingRows';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { RetryRow } from '@/ui/lists/RetryRow';
import { successColour } from '@/ui/look/successColour';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { useBusy } from '@/ui/waiting/useBusy';

const REQUESTED_TOKEN = process.env.EXPO_PUBLIC_SHARED_GATEWAY_REQUESTED_TOKEN ?? '';

interface GatewayOnboardingCardProps {
  setShowBusinessCreateModal?: (isVisible: boolean) => void;
}

/** The way to a business's first terminal: a deposit at the partner bank, and the request. */
export const GatewayOnboardingCard = observer(function GatewayOnboardingCard({
  setShowBusinessCreateModal,
}: GatewayOnboardingCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { isLoading, hasProductDeposit, checkConnection, findDeposit, dialogs } = usePartnerDeposit();
  // Loads the connections, so that a user with a deposit isn't asked to open one.
  const connections = useBankConnections();
  const contract = useOpenContract();
  const { isBusy, run } = useBusy();

  const handleSharedGateway = () =>
    run(async (isHere) => {
      if (!businessStore.hasSelectedBusiness) {
        setShowBusinessCreateModal?.(true);
        return;
      }
      if (!(await checkConnection())) return;
      const deposit = await findDeposit();
      if (!deposit) return;
      const customer = await getCustomerDetailsInfo(businessStore.selectedBankDetailsObj.bankId);
      if (!customer?.success || !customer.data?.result) {
        ToastItAlert(t(customer?.message || 'problem'));
        return;
      }
      if (!isHere()) return;
      sendAttributionEvent(REQUESTED_TOKEN);
      navigation.navigate('PeloraPayStack', {
        screen: 'RequestSharedGatewayScreen01',
        params: { settlementIBAN: deposit.depositNumber },
      });
    });

  return (
    <View style={{ gap: 16 }}>
      {contract.contractUrl ? <OpenContractPanel contractUrl={contract.contractUrl} /> : null}
      {contract.isLoadingError ? <RetryRow text={t('problem')} onRetry={() => void contract.refetch()} /> : null}
      <VideoPlayer videoUrl={`${settings.staticFilesUrl}/vids/in-app-8.mp4`} aspectRatio={16 / 9} />
      <Heading style={{ textAlign: 'center' }}>{t('REQUEST_SHARED_GATEWAY')}</Heading>
      <AppText style={{ textAlign: 'center' }}>{t('GATEWAY_SHARED_DESCRIPTION')}</AppText>
      {isLoading || connections.isLoading ? (
        <WaitingRows count={2} />
      ) : connections.hasFailed ? (
        <LoadFailed onRetry={connections.reload} isInset />
      ) : (
        <>
          <NumberedBox number={1} text={t('PELORA_PAY_CREATE_DEPOSIT_DESCRIPTION')}>
            {hasProductDeposit ? (
              <View style={{ minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 }}>
                <AppIcon name="check-circle" size={24} />
                <AppText style={{ fontWeight: '700' }}>{t('DONE')}</AppText>
              </View>
            ) : (
              <SecondaryButton title={t('CREATE_PELORA_DEPOSIT')} onPress={() => navigation.navigate('BankStack')} />
            )}
          </NumberedBox>
          <NumberedBox number={2} text={t('PELORA_PAY_REQUEST_SHARED_GATEWAY_DESCRIPTION')}>
            <PrimaryButton
              title={t('REQUEST_SHARED_GATEWAY')}
              // Enabled without a business, as the press then offers to create one.
              deactive={businessStore.hasSelectedBusiness && !hasProductDeposit}
              isLoading={isBusy}
              onPress={() => void handleSharedGateway()}
            />
          </NumberedBox>
        </>
      )}
      {businessStore.role === 'MANAGER' ? (
        <View style={{ alignItems: 'center' }}>
          <TextButton
            title={t('CONNECT_NEW_GATEWAY')}
            titleStyle={{ color: successColour() }}
            onPress={() => navigation.navigate('PeloraPayStack', { screen: 'ConnectGatewayStep1Screen' })}
          />
          <TextButton
            title={t('REQUEST_PAYMENT_GATEWAY')}
            titleStyle={{ color: successColour() }}
            onPress={() => navigation.navigate('RequestGatewayStack')}
          />
        </View>
      ) : null}
      {dialogs}
    </View>
  );
});
