import { useNavigation } from '@react-navigation/native';
import { Pressable } from 'react-native';
import type { IpgTransaction } from '@/api/gatewayReports';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { calculateMerchantShare } from './merchantShare';
import { AnswerRows, FeeRows, PaymentAmount, PaymentCard, PaymentDate } from './PaymentParts';
import {
  getSharedTransactionDetailsActionLabelKey,
  openSharedTransactionSourceDetail,
  resolveSharedTransactionSourceDisplay,
} from './paymentSource';

interface TransactionItemProps {
  item: IpgTransaction;
  onShowDetails: (payment: IpgTransaction) => void;
}

/** A payment through the shared gateway. */
export function TransactionItem({ item, onShowDetails }: TransactionItemProps) {
  const { t } = useTranslation();
  return (
    <PaymentCard>
      <PaymentDate value={item.createDate}>
        <SourceButton payment={item} />
      </PaymentDate>
      <PaymentAmount amount={item.paymentAmount || item.amount} settled={item.settled} status={item.status} />
      <FeeRows fee={item.transactionFee} share={calculateMerchantShare(item)} />
      <AnswerRows pan={item.pan} requiredData={item.requiredData} />
      <SecondaryButton title={t('DETAILS')} onPress={() => onShowDetails(item)} />
    </PaymentCard>
  );
}

/** Shows by its icon where a payment came from, and leads there. */
function SourceButton({ payment }: { payment: IpgTransaction }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { icon, backgroundColor, labelKey, overrideTranslation } = resolveSharedTransactionSourceDisplay(payment);
  const actionKey = getSharedTransactionDetailsActionLabelKey(payment);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={actionKey ? t(actionKey) : overrideTranslation ? labelKey : t(labelKey)}
      disabled={!actionKey}
      onPress={() => openSharedTransactionSourceDetail(payment, navigation)}
      style={({ pressed }) => ({
        width: 44,
        height: 44,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 22,
        backgroundColor,
        opacity: actionKey && !pressed ? 1 : 0.45,
      })}
    >
      <AppIcon name={icon} isBlack />
    </Pressable>
  );
}
