import type { ReactElement } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { bankSession } from '@/session/bankSession';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { StepHeading } from '@/ui/pages/frames/StepHeading';
import { MyDepositCard } from './MyDepositCard';
import { useBalances } from './useBalances';

interface DepositPickerProps {
  /** What is asked for, and what it means; already translated. */
  heading?: string;
  description?: string;
  /** Scrolls with the deposits, above the heading. */
  header?: ReactElement;
  /** Those of the selected account, as the bank has them, when left out. */
  deposits?: readonly DepositBean[];
  chosen: Partial<DepositBean> | undefined;
  /** Called for every press, also on an unavailable deposit: the caller can then say why. */
  onPress: (deposit: DepositBean) => void;
  isUnavailable?: (deposit: DepositBean) => boolean;
  shows?: 'balance' | 'availableBalance';
}

/** The customer's deposits, to choose one of them. It scrolls by itself. */
export const DepositPicker = observer(function DepositPicker({
  heading,
  description,
  header,
  deposits = bankSession.state.selectedAccountDeposits,
  chosen,
  onPress,
  isUnavailable,
  shows = 'balance',
}: DepositPickerProps) {
  const { t } = useTranslation();
  const { known, isLoading, failure, retry } = useBalances();
  return (
    <List
      accessibilityRole="radiogroup"
      data={deposits}
      extraData={[chosen, isUnavailable, known]}
      isLoading={isLoading}
      hasFailed={failure !== undefined}
      failure={failure}
      onRetry={retry}
      keyExtractor={({ depositNumber }) => depositNumber}
      ListHeaderComponent={
        heading || header ? (
          <View style={{ gap: 8 }}>
            {header}
            {heading ? <StepHeading heading={heading} description={description} /> : null}
          </View>
        ) : undefined
      }
      renderItem={({ item }) => (
        <MyDepositCard
          deposit={{ ...item, [shows]: known(item[shows]) }}
          shows={shows}
          isChosen={item.depositNumber === chosen?.depositNumber}
          isUnavailable={isUnavailable?.(item)}
          onPress={() => onPress(item)}
        />
      )}
      emptyState={<EmptyList title={t('NO_DEPOSIT_FOUND')} />}
      contentContainerStyle={{ gap: 12, padding: 16 }}
    />
  );
});
