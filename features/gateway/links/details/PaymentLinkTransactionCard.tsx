import { useNavigation } from '@react-navigation/native';
import type { PaymentLinkTransaction } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import {
  AnswerRows,
  PaymentAmount,
  PaymentCard,
  PaymentDate,
  StatusBadge,
} from '@/features/gateway/reports/payments/PaymentParts';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface PaymentLinkTransactionCardProps {
  transaction: PaymentLinkTransaction;
  /** The account into which the link's terminal pays. */
  settlementIBAN: string | undefined;
  onShowDetails: () => void;
}

/** One payment of a link. What has been paid can become an income of the books. */
export function PaymentLinkTransactionCard({
  transaction,
  settlementIBAN,
  onShowDetails,
}: PaymentLinkTransactionCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { createDate, status, amount, settled, pan, requiredData } = transaction;
  const handleBookKeeping = () =>
    navigation.navigate('AddIncomeStack', {
      screen: 'AddIncomeScreen',
      params: { transactionData: transaction, settlementIBAN, isFromPeloraPay: true, shouldNavigate: true },
    });
  return (
    <PaymentCard>
      <PaymentDate value={createDate}>
        <StatusBadge status={status} />
      </PaymentDate>
      <PaymentAmount amount={amount} settled={settled} />
      <AnswerRows pan={pan} requiredData={requiredData} />
      <SecondaryButton title={t('DETAILS')} onPress={onShowDetails} />
      {status === 'PAID' ? <PrimaryButton title={t('INCOME_CREATE')} onPress={handleBookKeeping} /> : null}
    </PaymentCard>
  );
}
