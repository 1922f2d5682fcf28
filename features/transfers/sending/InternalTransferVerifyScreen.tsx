import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { bankTransferInternal, getTransferOtp } from '@/api/bankTransfers';
import { businessStore } from '@/core/stores/business';
import { logEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankCodeField } from '@/features/banking/shared/BankCodeField';
import { isPeloraDeposit } from '@/features/banking/shared/bankNumbers';
import { openReceipt } from '@/features/banking/shared/openReceipt';
import { useBankOrder } from '@/features/banking/shared/useBankOrder';
import { useSecretScreen } from '@/features/banking/shared/useSecretScreen';
import { codeRequest, internalTransferBody } from '@/features/transfers/shared/transferBodies';
import { TransferSummary } from '@/features/transfers/shared/TransferSummary';
import { bankSession } from '@/session/bankSession';
import { rialText } from '@/ui/amounts/RialAmountText';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** A last look at a transfer inside the bank, which its code sends off. */
export default observer(function InternalTransferVerifyScreen() {
  useSecretScreen();
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const [transferOTP, setTransferOTP] = useState('');
  const draft = bankSession.state.internalTransferData;
  const { sourceDeposit, amount, destinationDeposit, ownerName, sourceComment, destinationComment, reasonTitle } =
    draft;
  const source = sourceDeposit.depositNumber ?? '';
  const { isBusy, order } = useBankOrder({ source, forget: () => setTransferOTP('') });

  const getOtp = () =>
    getTransferOtp(
      businessStore.selectedBankDetailsObj.bankId,
      codeRequest({
        ticketType: 'NORMAL_TRANSFER',
        amount: Number(amount),
        source,
        destination: { type: 'DEPOSIT', number: destinationDeposit },
      }),
    );

  const handleInternalTransfer = () => {
    const transferValues = internalTransferBody(draft);
    order(
      () => bankTransferInternal(businessStore.selectedBankDetailsObj.bankId, { ...transferValues, transferOTP }),
      ({ data }) => {
        if (isPeloraDeposit(source)) logEvent('pelora_internal_transfer');
        openReceipt(navigation, {
          screen: 'InternalTransferResultScreen',
          params: { sourceDeposit, transferValues, transferResult: data?.result, ownerName },
        });
      },
    );
  };

  return (
    <ScreenContainer
      navigation={navigation}
      title={t('DEPOSIT_TRANSFER')}
      noBack
      style={{ gap: 16 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('OK')}
            deactive={transferOTP.length !== 6}
            isLoading={isBusy}
            onPress={handleInternalTransfer}
          />
        </View>
      }
    >
      <TransferSummary
        onEdit={() => navigation.goBack()}
        rows={[
          { label: t('SOURCE_DEPOSIT_NUMBER'), value: source, isNumber: true },
          { label: t('TRANSFER_AMOUNT'), value: rialText(amount) },
          { label: t('DESTINATION_DEPOSIT'), value: destinationDeposit, isNumber: true },
          { label: t('DESTINATION_DEPOSIT_OWNER'), value: ownerName },
          sourceComment && { label: t('SOURCE_COMMENT'), value: sourceComment },
          destinationComment && { label: t('DESTINATION_COMMENT'), value: destinationComment },
          reasonTitle && { label: t('REASON'), value: reasonTitle },
        ]}
      />
      <BankCodeField value={transferOTP} onChangeText={setTransferOTP} request={getOtp} isHeld={isBusy} />
    </ScreenContainer>
  );
});
