import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { logEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';
import { openReceipt } from '@/features/banking/shared/orders/openReceipt';
import { transferToBank } from '@/features/transfers/shared/transferBodies';
import { transferMethods } from '@/features/transfers/shared/transferMethods';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession } from '@/session/bankSession';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { CodedTransferPage } from './CodedTransferPage';

/** Sends money to another bank, once its code has been entered. */
export default observer(function ExternalTransferPinScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { method } = useRoute<RouteProp<TransferRoutes, 'ExternalTransferPinScreen'>>().params;
  const draft = bankSession.state.externalTransferData;
  const { sourceDeposit, amount, destinationIban, ownerName, reasonTitle } = draft;
  const { depositNumber: source = '' } = sourceDeposit;
  const { sent, send } = transferToBank(method, draft);

  return (
    <CodedTransferPage
      navigation={navigation}
      title={t('INTER_BANK_TRANSFER')}
      transfer={{
        ticketType: transferMethods[method].ticketType,
        amount: Number(amount),
        source,
        destination: { type: 'IBAN', number: destinationIban },
      }}
      ownerName={ownerName}
      send={send}
      onSuccess={({ data }) => {
        if (isPeloraDeposit(source)) logEvent('pelora_external_transfer', { method });
        const { id: transferId, referenceId, transactionStatus } = data?.result ?? {};
        openReceipt(navigation, {
          screen: 'ExternalTransferResultScreen',
          params: { ...sent, sourceDeposit, reasonTitle, transferId, referenceId, transactionStatus },
        });
      }}
    >
      <AppText style={{ fontSize: 14, textAlign: 'center' }}>
        {t('TO_RECEIVE_SECURITY_TICKET_CLICK_RECEIVE_BUTTON')}
      </AppText>
    </CodedTransferPage>
  );
});
