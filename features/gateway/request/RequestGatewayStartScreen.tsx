import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import { openAddress } from '@/core/platform/openAddress';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { RequestGatewayRoutes } from '@/features/gateway/RequestGatewayStack';
import { NumberedBox } from '@/features/gateway/shared/NumberedBox';
import { usePartnerDeposit } from '@/features/gateway/shared/usePartnerDeposit';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { MAX_WIDTH } from '@/ui/look/layout';
import { Picture } from '@/ui/look/Picture';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { useBusy } from '@/ui/waiting/useBusy';
import { useOpenContract } from './latestRequest';
import { OpenContractPanel } from './OpenContractPanel';

/** The trust seal for online shops, and the tax office's registration. */
const SEAL_PAGE = 'https://enamad.ir';
const TAX_PAGE = 'https://tax.gov.ir/Action/do/RegistrationSelector';

const papers = {
  ACTUAL_MERCHANTS: ['ACTUAL_MERCHANTS_DOCUMENTS_1', 'ACTUAL_MERCHANTS_DOCUMENTS_2', 'ACTUAL_MERCHANTS_DOCUMENTS_3'],
  BUSINESS_MERCHANTS: [
    'BUSINESS_MERCHANTS_DOCUMENTS_1',
    'BUSINESS_MERCHANTS_DOCUMENTS_2',
    'BUSINESS_MERCHANTS_DOCUMENTS_3',
    'BUSINESS_MERCHANTS_DOCUMENTS_4',
  ],
} as const;

/** What an applicant has to have ready. Without a deposit at the partner bank there is no way on. */
export const RequestGatewayStartScreen = observer(function RequestGatewayStartScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<RequestGatewayRoutes>>();
  const window = useWindowDimensions();
  const { checkConnection, dialogs } = usePartnerDeposit();
  const { isBusy, run } = useBusy();
  const { contractUrl, isPending, isLoadingError, refetch } = useOpenContract();
  const pictureSize = Math.min(window.width, MAX_WIDTH) * 0.55;

  const handleStart = () =>
    run(async (isHere) => {
      if ((await checkConnection()) && isHere()) navigation.navigate('ChooseGatewayTypeScreen');
    });

  const frame = { navigation, title: t('REQUEST_PAYMENT_GATEWAY'), style: { gap: 16 } };
  if (isLoadingError) {
    return (
      <ScreenContainer {...frame}>
        <LoadFailed isInset onRetry={() => void refetch()} />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer
      {...frame}
      footer={
        <View style={{ padding: 16 }}>
          {contractUrl ? (
            <SecondaryButton
              title={t('CHANGE_GATEWAY_REQUEST')}
              isLoading={isBusy}
              onPress={() => void handleStart()}
            />
          ) : (
            <PrimaryButton
              title={t('START_GATEWAY_REQUEST')}
              isLoading={isBusy || isPending}
              onPress={() => void handleStart()}
            />
          )}
        </View>
      }
    >
      {contractUrl ? <OpenContractPanel contractUrl={contractUrl} /> : null}
      <View aria-hidden style={{ alignItems: 'center' }}>
        <Picture
          source={require('@/assets/images/pelora-pay-request.svg') as number}
          contentFit="contain"
          style={{ width: pictureSize, height: pictureSize }}
        />
      </View>
      <Heading style={{ textAlign: 'center' }}>{t('REQUIRED_DOCUMENTS')}</Heading>
      <Centred>{t('REQUIRED_DOCUMENTS_DESCRIPTION')}</Centred>
      <NumberedBox number={1} text={t('ENAMAD_DESCRIPTION')}>
        <SecondaryButton title={t('RECEIVE_ENAMAD')} onPress={() => void openAddress(SEAL_PAGE)} />
      </NumberedBox>
      <NumberedBox number={2} text={t('TAX_TRACE_NUMBER_DESCRIPTION')}>
        <SecondaryButton title={t('RECEIVE_TAX_TRACE_NUMBER')} onPress={() => void openAddress(TAX_PAGE)} />
      </NumberedBox>
      <Centred>{`${t('IN_ADDITION_TO_THESE_ITEMS')} ${t('ALSO_PREPARE_THE_FOLLOWING_DOCUMENTS')}`}</Centred>
      {Object.entries(papers).map(([applicants, points]) => (
        <View key={applicants} style={{ gap: 8 }}>
          <AppText accessibilityRole="header" style={{ fontWeight: '700' }}>
            {t(applicants as TextKey)}
          </AppText>
          {points.map((point) => (
            <View key={point} style={{ flexDirection: 'row', gap: 8 }}>
              <AppText aria-hidden>•</AppText>
              <AppText style={{ flex: 1 }}>{t(point)}</AppText>
            </View>
          ))}
        </View>
      ))}
      {dialogs}
    </ScreenContainer>
  );
});

const Centred = ({ children }: { children: ReactNode }) => (
  <AppText style={{ textAlign: 'center' }}>{children}</AppText>
);
