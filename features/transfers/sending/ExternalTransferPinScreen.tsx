import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getTransferOtp } from '@/api/bankTransfers';
import { businessStore } from '@/core/stores/business';
import { logEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankCodeField } from '@/features/banking/shared/BankCodeField';
import { isPeloraDeposit } from '@/features/banking/shared/bankNumbers';
import { openReceipt } from '@/features/banking/shared/openReceipt';
import { useBankOrder } from '@/features/banking/shared/useBankOrder';
import { useSecretScreen } from '@/features/banking/shared/useSecretScreen';
import { codeRequest, transferToBank } from '@/features/transfers/shared/transferBodies';
import { transferMethods } from '@/features/transfers/shared/transferMethods';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession } from '@/session/bankSession';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

/** Sends money to another bank, once its code has been entered. */
export default observer(function ExternalTransferPinScreen() {
  useSecretScreen();
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { method } = useRoute<RouteProp<TransferRoutes, 'ExternalTransferPinScreen'>>().params;
  const [transferOTP, setTransferOTP] = useState('');
  const draft = bankSession.state.externalTransferData;
  const { sourceDeposit, amount, destinationIban, reasonTitle } = draft;
  const source = sourceDeposit.depositNumber ?? '';
  const { isBusy, order } = useBankOrder({ source, forget: () => setTransferOTP('') });

  const getOtp = () =>
    getTransferOtp(
      businessStore.selectedBankDetailsObj.bankId,
      codeRequest({
        ticketType: transferMethods[method].ticketType,
        amount: Number(amount),
        source,
        destination: { type: 'IBAN', number: destinationIban },
      }),
    );

  const handleTransfer = () => {
    const { values, send } = transferToBank(method, draft);
    order(
      () => send(businessStore.selectedBankDetailsObj.bankId, transferOTP),
      ({ data }) => {
        if (isPeloraDeposit(source)) logEvent('pelora_external_transfer', { method });
        const { id, referenceId, transactionStatus } = data?.result ?? {};
        openReceipt(navigation, {
          screen: 'ExternalTransferResultScreen',
          params: {
            sourceDeposit,
            transferValues: values,
            method,
            reasonTitle,
            transferId: id,
            referenceId,
            transactionStatus,
          },
        });
      },
    );
  };

  return (
    <ScreenContainer
      navigation={navigation}
      title={t('INTER_BANK_TRANSFER')}
      style={{ gap: 16 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('OK')}
            deactive={transferOTP.length !== 6}
            isLoading={isBusy}
            onPress={handleTransfer}
          />
        </View>
      }
    >
      <AppText style={{ fontSize: 14, textAlign: 'center' }}>
        {t('TO_RECEIVE_SECURITY_TICKET_CLICK_RECEIVE_BUTTON')}
      </AppText>
      <BankCodeField value={transferOTP} onChangeText={setTransferOTP} request={getOtp} isHeld={isBusy} />
    </ScreenContainer>
  );
});
