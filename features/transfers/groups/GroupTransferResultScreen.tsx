import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReceiptScreen, useReceiptTime } from '@/features/banking/shared/orders/ReceiptScreen';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { GroupReceivers } from './GroupReceivers';

/** The receipt of a group transfer. */
export default observer(function GroupTransferResultScreen() {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<TransferRoutes, 'GroupTransferResultScreen'>>();
  const { result = {}, sourceDepositNumber, sumOfGroups } = params;
  const time = useReceiptTime();
  return (
    <ReceiptScreen
      amount={sumOfGroups}
      rows={[
        { label: t('SOURCE'), value: sourceDepositNumber, isNumber: true },
        { label: t('DATE_N_TIME'), value: time },
        result.transferId && { label: t('TRANSFER_ID'), value: result.transferId, isNumber: true },
      ]}
    >
      <GroupReceivers result={result} />
    </ReceiptScreen>
  );
});
