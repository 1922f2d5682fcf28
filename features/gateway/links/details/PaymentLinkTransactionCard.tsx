import { useNavigation } from '@react-navigation/native';
import type { PaymentLinkTransaction } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ofOnlinePayment } from '@/features/accounting/shared/vouchers/references';
import { useSecondEntry } from '@/features/accounting/shared/vouchers/useSecondEntry';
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
import { useBusy } from '@/ui/waiting/useBusy';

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
  const { id, createDate, status, amount, settled, pan, requiredData } = transaction;
  const secondEntry = useSecondEntry(id ? ofOnlinePayment(id) : undefined);
  const { isBusy, run } = useBusy();
  const writeIncome = (besides?: string[]) =>
    navigation.navigate('AddIncomeStack', {
      screen: 'AddIncomeScreen',
      params: { transactionData: transaction, settlementIBAN, besides, isFromPeloraPay: true, shouldNavigate: true },
    });
  const handleBookKeeping = () =>
    run(async (isHere) => {
      if (!(await secondEntry.ask(writeIncome)) && isHere()) writeIncome();
    });
  return (
    <PaymentCard>
      <PaymentDate value={createDate}>
        <StatusBadge status={status} />
      </PaymentDate>
      <PaymentAmount amount={amount} settled={settled} />
      <AnswerRows pan={pan} requiredData={requiredData} />
      <SecondaryButton title={t('DETAILS')} onPress={onShowDetails} />
      {status === 'PAID' ? (
        <PrimaryButton title={t('INCOME_CREATE')} isLoading={isBusy} onPress={() => void handleBookKeeping()} />
      ) : null}
      {secondEntry.question}
    </PaymentCard>
  );
}
