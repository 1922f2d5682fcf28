/*
 * Lists deposits as rows and turns each press into a change of the choice, which the caller owns.
 * A press gives setChosen a function that applies toggleDeposit to the numbers current at that
 * moment, not to those of the last render. Loading and failure props go on to List unchanged.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List, type ListProps } from '@/ui/lists/List';
import { Heading } from '@/ui/text/Heading';
import { toggleDeposit } from './depositChoice';
import { DepositSelectItem, type DepositToConnect } from './DepositSelectItem';

interface DepositChoiceListProps extends Pick<
  ListProps<DepositToConnect>,
  'isLoading' | 'hasFailed' | 'failure' | 'onRetry'
> {
  deposits: readonly DepositToConnect[];
  /**
   * Passed to List as extraData too: a press changes this array but not `deposits`, and without
   * that signal the rows could keep their old look.
   */
  chosen: readonly string[];
  /** Gets a function that makes the new choice from the current one. */
  setChosen: (change: (before: string[]) => string[]) => void;
}

/** The customer's deposits, from which those are chosen that the business shows. */
export function DepositChoiceList({ deposits, chosen, setChosen, ...loading }: DepositChoiceListProps) {
  const { t } = useTranslation();
  return (
    <List
      {...loading}
      data={deposits}
      extraData={chosen}
      keyExtractor={({ depositNumber }) => depositNumber}
      renderItem={({ item }) => (
        <DepositSelectItem
          depositData={item}
          accountDepositNumbers={chosen}
          handlePress={(depositNumber) => setChosen((before) => toggleDeposit(before, depositNumber))}
        />
      )}
      ListHeaderComponent={
        <Heading size={14} style={{ marginBottom: 16 }}>
          {t('SELECT_DEPOSITS_TO_ADD_TO_YOUR_BUSINESS')}
        </Heading>
      }
      emptyState={<EmptyList title={t('NO_DEPOSIT_FOUND')} />}
      contentContainerStyle={{ gap: 12, padding: 16 }}
    />
  );
}
