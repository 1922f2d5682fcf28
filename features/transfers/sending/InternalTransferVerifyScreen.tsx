import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { bankTransferInternal } from '@/api/bankTransfers';
import { logEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';
import { openReceipt } from '@/features/banking/shared/orders/openReceipt';
import { internalTransferBody } from '@/features/transfers/shared/transferBodies';
import { TransferSummary } from '@/features/transfers/shared/TransferSummary';
import { bankSession } from '@/session/bankSession';
import { rialText } from '@/ui/amounts/RialAmountText';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { CodedTransferPage } from './CodedTransferPage';

/** A last look at a transfer inside the bank, which its code sends off. */
export default observer(function InternalTransferVerifyScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const draft = bankSession.state.internalTransferData;
  const { sourceDeposit, ownerName, sourceComment, destinationComment, reasonTitle } = draft;
  const transferValues = internalTransferBody(draft);
  const { amount, sourceDeposit: source, destinationDeposit } = transferValues;

  return (
    <CodedTransferPage
      navigation={navigation}
      title={t('DEPOSIT_TRANSFER')}
      noBack
      transfer={{
        ticketType: 'NORMAL_TRANSFER',
        amount,
        source,
        destination: { type: 'DEPOSIT', number: destinationDeposit },
      }}
      ownerName={ownerName}
      send={(bankId, transferOTP) => bankTransferInternal(bankId, { ...transferValues, transferOTP })}
      onSuccess={({ data }) => {
        if (isPeloraDeposit(source)) logEvent('pelora_internal_transfer');
        openReceipt(navigation, {
          screen: 'InternalTransferResultScreen',
          params: { sourceDeposit, transferValues, transferResult: data?.result, ownerName },
        });
      }}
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
    </CodedTransferPage>
  );
});
