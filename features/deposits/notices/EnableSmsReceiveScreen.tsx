import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { checkTolvar } from '@/api/bankServices';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { bankKey, bankReadRules } from '@/features/banking/shared/connection/bankQuery';
import { useStepDeposit } from '@/features/banking/shared/deposits/chosenDeposit';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import { SourceDepositList } from '@/features/transfers/shared/SourceDepositList';
import { canPayFrom } from '@/features/transfers/shared/transferRules';
import { selectedBankProperties } from '@/session/BankContext';
import { RialAmountText, rialText } from '@/ui/amounts/RialAmountText';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { StepButtons } from '@/ui/pages/frames/StepButtons';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastIt } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useEnableNotices } from './useEnableNotices';

/** Rials, for when the bank doesn't say what it takes. */
const USUAL_FEE = 450_000;

async function getTolvarStatus(): Promise<number> {
  const reply = await checkTolvar(selectedBankProperties.id);
  const fee = reply?.success ? reply.data?.result?.activateCommissionInfo?.commissionAmount?.value : undefined;
  return fee || USUAL_FEE;
}

/** Has the bank send an SMS at each transaction, for a fee that one of the deposits pays. */
export default observer(function EnableSmsReceiveScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const [deposit, setDeposit] = useStepDeposit('ENABLE_SMS', 0);
  const enableNotices = useEnableNotices();
  // Loaded once at each opening.
  const { data: fee } = useQuery({
    queryKey: bankKey('noticeFee'),
    queryFn: getTolvarStatus,
    ...bankReadRules,
    staleTime: 'static',
    gcTime: 0,
  });
  const subject = {
    title: t('ENABLE_SMS'),
    rows: [fee !== undefined && { label: t('SMS_RECEIVE_COMMISSION'), value: rialText(fee) }],
  };
  const { isBusy, order } = useBankOrder({ subject, source: deposit?.depositNumber });

  const handleEnableSmsReceive = () => {
    if (!deposit) return;
    order(
      () => enableNotices(deposit.depositNumber),
      () => {
        ToastIt(t('SMS_RECEIVE_ENABLED'));
        navigation.goBack();
      },
    );
  };

  return (
    <ScreenContainer
      navigation={navigation}
      title={t('ENABLE_SMS')}
      noBack
      hasFlatlist
      footer={
        <StepButtons
          backTitle={t('cancel')}
          onBack={() => navigation.goBack()}
          nextTitle={t('ENABLE_SMS')}
          isNextOff={!fee || !canPayFrom(deposit, fee)}
          isBusy={isBusy}
          onNext={handleEnableSmsReceive}
        />
      }
    >
      <View style={{ gap: 16, padding: 16, paddingBottom: 0 }}>
        <View
          style={{
            gap: 8,
            padding: 16,
            borderRadius: 16,
            alignItems: 'center',
            backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
          }}
        >
          <AppText>{t('SMS_RECEIVE_COMMISSION')}</AppText>
          {fee ? (
            <RialAmountText style={{ fontSize: 20, lineHeight: 28, fontWeight: '900' }}>{fee}</RialAmountText>
          ) : (
            <Loading small height={28} />
          )}
        </View>
        <AppText>{t('SELECT_DEPOSIT_TO_PAY_SMS_COMMISSION')}</AppText>
      </View>
      <SourceDepositList
        selectedDeposit={deposit}
        handleSelectDeposit={setDeposit}
        minAccountBalance={fee}
        isRichestFirst
        isPaying={isBusy}
      />
    </ScreenContainer>
  );
});
