import { useState } from 'react';
import { useQueries } from '@tanstack/react-query';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { AmountInput } from '@/ui/amounts/AmountInput';
import { DropdownLine } from '@/ui/choices/DropdownLine';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { countDifferentKeys } from '@/ui/lists/filters';
import { RetryRow } from '@/ui/lists/RetryRow';
import { FilterPage } from '@/ui/pages/frames/FilterPage';
import { Loading } from '@/ui/waiting/Loading';
import { DEFAULT_EXPENSE_FILTERS, type ExpenseFilters } from './expenseQueries';
import { typeLists } from './expenseTypes';

interface ExpenseFilterModalProps {
  onModalClose: () => void;
  /** What the dialog starts from. It never changes them. */
  filters: ExpenseFilters;
  /** Receives what was set; hiding the dialog is up to whoever opened it. */
  handleFilter: (filters: ExpenseFilters) => void;
}

/** Narrows the list of expenses or incomes. */
export const ExpenseFilterModal = whileOpen(function ExpenseFilterModal({
  filters: initial,
  handleFilter,
  onModalClose,
}: ExpenseFilterModalProps) {
  const { t } = useTranslation();
  const { kind } = useExpense();
  const [filters, setFilters] = useState(initial);
  const change = (changes: Partial<ExpenseFilters>) => setFilters((before) => ({ ...before, ...changes }));
  const types = useQueries({ queries: typeLists(kind) });
  const [reminders, methods, frequencies] = types.map(({ data = [] }) => data);
  const failed = types.filter(({ isError }) => isError);

  const range = (title: string, from: DateField, till: DateField) => (
    <DateRangeFields
      title={title}
      separator="-"
      from={filters[from]}
      till={filters[till]}
      setFrom={(instant) => change({ [from]: instant })}
      setTill={(instant) => change({ [till]: instant })}
      style={{ marginTop: 24 }}
    />
  );
  const choice = (title: string, field: 'notification' | 'paymentType' | 'frequency', codes: string[]) => (
    <DropdownLine
      title={title}
      isFramed
      style={{ marginTop: 16 }}
      items={['ALL', ...codes]}
      defaultValueByIndex={codes.indexOf(filters[field]) + 1}
      handleSelect={(code, place) => change({ [field]: place ? code : '' })}
    />
  );

  return (
    <FilterPage
      onClose={onModalClose}
      onClear={
        countDifferentKeys(filters, DEFAULT_EXPENSE_FILTERS) ? () => setFilters(DEFAULT_EXPENSE_FILTERS) : undefined
      }
      onApply={() => handleFilter(filters)}
    >
      {types.some(({ isLoading }) => isLoading) ? (
        <Loading />
      ) : (
        <>
          <FloatingLabelInput
            placeholder={t(kind.texts.number)}
            value={filters[kind.numberField]}
            onChangeText={(text) => change({ [kind.numberField]: text })}
          />
          <AmountInput
            placeholder={t('amount')}
            keyboardType="decimal-pad"
            value={String(filters.amount)}
            onChangeText={(text) => change({ amount: text as '' })}
          />
          <FloatingLabelInput
            placeholder={t('tax')}
            keyboardType="decimal-pad"
            value={filters.tax}
            onChangeText={(tax) => change({ tax })}
          />
          <FloatingLabelInput
            placeholder={t('currency')}
            value={filters.currency}
            onChangeText={(currency) => change({ currency })}
          />
          {range(t('createdAt'), 'createDateFrom', 'createDateTo')}
          {failed.length ? (
            <RetryRow text={t('problem')} onRetry={() => void Promise.all(failed.map(({ refetch }) => refetch()))} />
          ) : null}
          {choice(t('paymentReminder'), 'notification', reminders)}
          {choice(t('paymentMethod'), 'paymentType', methods)}
          {choice(t('paymentFrequency'), 'frequency', frequencies)}
          {range(t(kind.texts.date), 'dateFrom', 'dateTo')}
          {range(t('paymentDeadline'), 'paymentDeadLineFrom', 'paymentDeadLineTo')}
        </>
      )}
    </FilterPage>
  );
});

type DateField = {
  [Field in keyof ExpenseFilters]: ExpenseFilters[Field] extends number | null ? Field : never;
}[keyof ExpenseFilters];
