import { useNavigation } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import type { GatewayPayment } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { MoneyEntryRows } from '@/features/accounting/shared/vouchers/MoneyEntryRows';
import { ofOnlinePayment } from '@/features/accounting/shared/vouchers/references';
import { TextButton } from '@/ui/buttons/TextButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { calculateMerchantShare } from './merchantShare';
import { AnswerRows, EventRows, FeeRows, PaymentAmount, PaymentDate, SoldItemRows, StatusBadge } from './PaymentParts';
import { PaymentSheet } from './PaymentSheet';
import {
  getSharedTransactionDetailsActionLabelKey,
  openSharedTransactionSourceDetail,
  resolveSharedTransactionSourceDisplay,
} from './paymentSource';

interface SharedTransactionDetailsModalProps {
  selectedTransaction: Partial<GatewayPayment> | undefined;
  setIsModalVisible: (isVisible: boolean) => void;
}

/** All that is known of one payment, with the way to what was paid. */
export const SharedTransactionDetailsModal = whileOpen(function SharedTransactionDetailsModal({
  selectedTransaction: payment = {},
  setIsModalVisible,
}: SharedTransactionDetailsModalProps) {
  const { t } = useTranslation();
  const { createDate, status, amount, paymentAmount, transactionFee, settled, itemsDetail, eventDetail } = payment;
  const close = () => setIsModalVisible(false);
  return (
    <PaymentSheet title={t('TRANSACTION_DETAILS')} onClose={close}>
      <ScrollView style={{ flex: 1 }} contentContainerStyle={{ gap: 16, padding: 16, paddingTop: 4 }}>
        <SourceBanner payment={payment} onOpen={close} />
        <PaymentDate value={createDate}>
          <StatusBadge status={status} />
        </PaymentDate>
        <PaymentAmount amount={amount} settled={settled} />
        {payment.id ? <MoneyEntryRows reference={ofOnlinePayment(payment.id)} onOpen={close} /> : null}
        <FeeRows
          fee={transactionFee}
          share={calculateMerchantShare({ paymentAmount: paymentAmount || amount, transactionFee })}
        />
        <AnswerRows
          pan={payment.pan}
          requiredData={payment.requiredData}
          reference={payment.paymentReferenceId || payment.referenceId || ''}
        />
        <SoldItemRows items={itemsDetail} />
        <EventRows event={eventDetail} />
      </ScrollView>
    </PaymentSheet>
  );
});

function SourceBanner({ payment, onOpen }: { payment: Partial<GatewayPayment>; onOpen: () => void }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { icon, backgroundColor, labelKey, overrideTranslation } = resolveSharedTransactionSourceDisplay(payment);
  const actionKey = getSharedTransactionDetailsActionLabelKey(payment);
  const open = () => {
    onOpen();
    openSharedTransactionSourceDetail(payment, navigation);
  };
  // The grounds are light in both themes.
  const ink = { color: Palette.neutralDarkest };
  return (
    <View
      style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 10, backgroundColor }}
    >
      <AppIcon name={icon} isBlack />
      <AppText numberOfLines={2} style={[{ flex: 1, fontSize: 14, fontWeight: '500' }, ink]}>
        {overrideTranslation ? labelKey : t(labelKey)}
      </AppText>
      {actionKey ? (
        <TextButton
          title={t(actionKey)}
          titleStyle={[{ fontWeight: '700', textDecorationLine: 'underline' }, ink]}
          onPress={open}
        />
      ) : null}
    </View>
  );
}
