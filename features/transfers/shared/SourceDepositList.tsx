import { observer } from 'mobx-react-lite';
import type { DepositBean } from '@/api/bankDeposits';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { MyDepositCard } from '@/features/banking/shared/MyDepositCard';
import { bankSession } from '@/session/bankSession';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { knownBalance } from './knownBalance';
import { canPayFrom } from './transferRules';

interface SourceDepositListProps {
  selectedDeposit: Partial<DepositBean> | undefined;
  /** Takes a deposit that can pay: a press on any other does nothing. */
  handleSelectDeposit: (deposit: DepositBean) => void;
  /** What can at least be taken out; any balance will do without it. */
  minAccountBalance?: number;
  /** Those with the most to take out come first; else they stand as the bank has them. */
  isRichestFirst?: boolean;
}

/** The deposits of the selected account, to choose the one that pays. It scrolls by itself. */
export const SourceDepositList = observer(function SourceDepositList({
  selectedDeposit,
  handleSelectDeposit,
  minAccountBalance,
  isRichestFirst,
}: SourceDepositListProps) {
  const { t } = useTranslation();
  const chosen = selectedDeposit?.depositNumber;
  const deposits = bankSession.state.selectedAccountDeposits;
  const richestFirst = () =>
    deposits.toSorted((first, second) => (second.availableBalance ?? 0) - (first.availableBalance ?? 0));
  return (
    <List
      accessibilityRole="radiogroup"
      data={isRichestFirst ? richestFirst() : deposits}
      extraData={[chosen, minAccountBalance]}
      keyExtractor={({ depositNumber }) => depositNumber}
      renderItem={({ item }) => {
        const canPay = canPayFrom(item, minAccountBalance);
        return (
          <MyDepositCard
            deposit={{ ...item, availableBalance: knownBalance(item.availableBalance) }}
            shows="availableBalance"
            isChosen={item.depositNumber === chosen}
            isUnavailable={!canPay}
            onPress={() => canPay && handleSelectDeposit(item)}
          />
        );
      }}
      emptyState={<EmptyList title={t('NO_DEPOSIT_FOUND')} />}
      contentContainerStyle={{ gap: 12, padding: 16 }}
    />
  );
});
