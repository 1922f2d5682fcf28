import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { Expense } from '@/api/expenses';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { useExpenseNavigation } from '@/features/expenses/useExpenseNavigation';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { createFilterString } from '@/ui/lists/filters';
import { RecordList } from '@/ui/lists/RecordList';
import { RetryRow } from '@/ui/lists/RetryRow';
import { Loading } from '@/ui/waiting/Loading';
import { ExpenseCard } from './ExpenseCard';
import { DEFAULT_EXPENSE_FILTERS, useExpenseList } from './expenseQueries';
import type { ExpenseListState } from './useExpenseFilters';
import type { useLabelChips } from './useLabelChips';

type ExpenseRowsProps = Pick<ExpenseListState, 'question' | 'label' | 'selectLabel' | 'restart'> & {
  labels: ReturnType<typeof useLabelChips>;
};

/** The expenses or incomes that the filters leave, page by page, under the chips of their labels. */
export const ExpenseRows = observer(function ExpenseRows({
  question: { filters, sort, isTyping },
  label,
  selectLabel,
  restart,
  labels: { chips, isLoading: areLabelsLoading, hasFailed: areLabelsMissing, loadMissing: loadMissingLabels },
}: ExpenseRowsProps) {
  const { t } = useTranslation();
  const { kind } = useExpense();
  const navigation = useExpenseNavigation();
  const { listProps, totalCount, isReloading, error } = useExpenseList(kind, filters, sort);
  const isFiltered = isTyping || createFilterString(filters, DEFAULT_EXPENSE_FILTERS) !== '';

  // A filter that leaves nothing doesn't mean that there is nothing.
  const [hasRecords, setHasRecords] = useState(false);
  const hasRows = listProps.data.length > 0;
  const isCountKnown = !isTyping && !isReloading && !error;
  if (!isFiltered && !listProps.isLoading && !error && hasRows !== hasRecords) setHasRecords(hasRows);

  const openRecord = useLatestCallback((record: Expense) => {
    if (record.isIncome)
      navigation.navigate('AddIncomeStack', { screen: 'IncomeDetailsScreen', params: { incomeData: record } });
    else navigation.navigate('AddExpenseStack', { screen: 'ExpenseDetailsScreen', params: { expenseData: record } });
  });
  const isNarrowed = createFilterString(filters, { ...DEFAULT_EXPENSE_FILTERS, labels: label }) !== '';
  const reload = () => {
    restart();
    loadMissingLabels();
    // Another question is asked by itself.
    return isNarrowed ? undefined : listProps.onRefresh();
  };

  return (
    <>
      {hasRecords && chips.length > 1 ? (
        <ChipRow
          chips={chips}
          selected={label}
          onSelect={(id) => {
            if (!isReloading && !listProps.isLoadingMore) selectLabel(id);
          }}
          count={isCountKnown ? totalCount : undefined}
          label={t('label')}
        />
      ) : null}
      {hasRecords && areLabelsMissing && !listProps.hasFailed ? (
        <RetryRow text={t('QUICK_FILTERS_NOT_LOADED')} onRetry={loadMissingLabels} />
      ) : null}
      {areLabelsLoading ? (
        <Loading />
      ) : (
        <RecordList
          {...listProps}
          question={[sort, filters]}
          data={isTyping ? [] : listProps.data}
          isLoading={isTyping || listProps.isLoading}
          onRefresh={reload}
          onRetry={() => {
            listProps.onRetry();
            loadMissingLabels();
          }}
          // The first page is all that most look at.
          onEndReachedThreshold={0.2}
          renderItem={({ item }) => <ExpenseCard expenseData={item} icon={kind.icon} onPress={openRecord} />}
          emptyState={
            <EmptyPage
              isFiltered={hasRecords}
              title={t(hasRecords ? kind.texts.noneFound : 'nothingToShow')}
              title2={hasRecords ? undefined : t(kind.texts.countedAlready)}
            />
          }
        />
      )}
    </>
  );
});
