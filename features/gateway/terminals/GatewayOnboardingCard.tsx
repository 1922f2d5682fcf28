import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getCustomerDetailsInfo } from '@/api/bankCustomer';
import { settings } from '@/core/settings';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { usePartnerDeposit } from '@/features/gateway/shared/usePartnerDeposit';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { Skeleton } from '@/ui/waiting/Skeleton';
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
  const { isBusy, run } = useBusy();

  const withBusiness = (action: () => unknown) => () => {
    if (businessStore.hasSelectedBusiness) void action();
    else setShowBusinessCreateModal?.(true);
  };
  const handleSharedGateway = () =>
    run(async (isHere) => {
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
      <VideoPlayer videoUrl={`${settings.staticFilesUrl}/vids/in-app-8.mp4`} aspectRatio={16 / 9} />
      <Heading style={{ textAlign: 'center' }}>{t('REQUEST_SHARED_GATEWAY')}</Heading>
      <AppText style={{ textAlign: 'center' }}>{t('GATEWAY_SHARED_DESCRIPTION')}</AppText>
      {isLoading ? (
        <WaitingSteps />
      ) : (
        <>
          <Step number={1} text={t('PELORA_PAY_CREATE_DEPOSIT_DESCRIPTION')}>
            {hasProductDeposit ? (
              <View style={{ minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 }}>
                <AppIcon name="check-circle" size={24} />
                <AppText style={{ fontWeight: '700' }}>{t('DONE')}</AppText>
              </View>
            ) : (
              <SecondaryButton title={t('CREATE_PELORA_DEPOSIT')} onPress={() => navigation.navigate('BankStack')} />
            )}
          </Step>
          <Step number={2} text={t('PELORA_PAY_REQUEST_SHARED_GATEWAY_DESCRIPTION')}>
            <PrimaryButton
              title={t('REQUEST_SHARED_GATEWAY')}
              deactive={!hasProductDeposit}
              isLoading={isBusy}
              onPress={withBusiness(handleSharedGateway)}
            />
          </Step>
        </>
      )}
      <SecondaryButton
        title={t('CONNECT_NEW_GATEWAY')}
        onPress={withBusiness(() => navigation.navigate('PeloraPayStack', { screen: 'ConnectGatewayStep1Screen' }))}
      />
      {dialogs}
    </View>
  );
});

interface StepProps {
  number: number;
  text: string;
  /** What there is to do, or that it is done. */
  children: ReactNode;
}

const Step = observer(function Step({ number, text, children }: StepProps) {
  return (
    <View
      style={{
        gap: 12,
        padding: 16,
        borderWidth: 1,
        borderRadius: 12,
        borderColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <View
          style={{
            width: 32,
            height: 32,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 16,
            backgroundColor: Palette.primaryLighter,
          }}
        >
          <AppText style={{ fontWeight: '700', color: Palette.neutralDarkest }}>{number}</AppText>
        </View>
        <AppText style={{ flex: 1 }}>{text}</AppText>
      </View>
      {children}
    </View>
  );
});

function WaitingSteps() {
  const { t } = useTranslation();
  return (
    <View accessibilityRole="progressbar" accessibilityLabel={t('LOADING')} aria-busy style={{ gap: 16 }}>
      {[1, 2].map((step) => (
        <View key={step} style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 }}>
          <Skeleton width={48} height={48} style={{ borderRadius: 24 }} />
          <View style={{ flex: 1, gap: 8 }}>
            <Skeleton width="30%" height={16} />
            <Skeleton width="50%" height={16} />
          </View>
        </View>
      ))}
    </View>
  );
}
