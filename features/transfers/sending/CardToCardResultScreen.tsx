import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReceiptScreen, useReceiptTime } from '@/features/banking/shared/orders/ReceiptScreen';
import { maskString } from '@/features/transfers/shared/receiptTexts';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { addDashes } from '@/ui/fields/accountNumbers';

/** The receipt of a transfer between cards. */
export default observer(function CardToCardResultScreen() {
  const { t } = useTranslation();
  const time = useReceiptTime();
  const { transferValues, ownerName, switchResponseRRN } =
    useRoute<RouteProp<TransferRoutes, 'CardToCardResultScreen'>>().params;
  const { amount, pan, destination } = transferValues;
  return (
    <ReceiptScreen
      isRevealed
      amount={amount}
      rows={[
        { label: t('SOURCE'), value: maskString(pan), isNumber: true },
        { label: t('DESTINATION'), value: addDashes(destination), isNumber: true },
        { label: t('DESTINATION_CARD_OWNER'), value: ownerName },
        { label: t('DATE_N_TIME'), value: time },
        switchResponseRRN && { label: t('TRACKING_NUM'), value: switchResponseRRN, isNumber: true },
      ]}
    />
  );
});
