import { useContext } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { readAtOpening } from '@/core/queryClient';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { bankQuery } from '@/features/banking/shared/connection/bankQuery';
import { readStatement } from '@/features/banking/shared/statements/readStatement';
import { StatementRow } from '@/features/banking/shared/statements/StatementRow';
import { BankContext } from '@/session/BankContext';
import { TextButton } from '@/ui/buttons/TextButton';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { StatementSkeleton } from './AccountSkeleton';

/** The newest lines of a deposit, and the way to all of them. Each deposit needs a `key` of its own. */
export const RecentStatement = observer(function RecentStatement({ depositNumber }: { depositNumber: string }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { selectedAccountDeposits } = useContext(BankContext);
  const { data, isPending, isError, isFetching, error, refetch } = useQuery({
    ...bankQuery(['recentStatement', depositNumber], () => readStatement(depositNumber)),
    enabled: Boolean(depositNumber),
    // Until they are there, the last data stay visible.
    ...readAtOpening,
  });
  if (depositNumber && (isPending || (isError && isFetching))) return <StatementSkeleton />;
  if (isError) return <LoadFailed failure={error.message} onRetry={() => void refetch()} />;
  const lines = data?.data?.result?.statementBeans ?? [];
  if (lines.length === 0) {
    return <AppText style={{ textAlign: 'center' }}>{`-- ${t('NO_RECENT_TRANSACTION_FOUND')} --`}</AppText>;
  }
  const depositData = selectedAccountDeposits.find((deposit) => deposit.depositNumber === depositNumber);
  return (
    <View style={{ gap: 12 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 }}>
        <Heading size={14} style={{ flexShrink: 1 }}>
          {t('THIS_DEPOSIT_TRANSACTIONS')}
        </Heading>
        {depositData ? (
          <TextButton
            title={t('VIEW_ALL')}
            onPress={() =>
              navigation.navigate('BankingStack', { screen: 'DepositTransactionScreen', params: { depositData } })
            }
          />
        ) : null}
      </View>
      {lines.map((line) => (
        <StatementRow
          key={line.statementId}
          statementData={line}
          navigation={navigation}
          depositNumber={depositNumber}
        />
      ))}
    </View>
  );
});
