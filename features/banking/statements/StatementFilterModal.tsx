import { useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Segments } from '@/ui/choices/Segments';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FilterPage } from '@/ui/pages/frames/FilterPage';
import { countFilters, noFilters, type StatementFilters } from './statementFilters';

interface StatementFilterModalProps {
  onModalClose: () => void;
  filters: StatementFilters;
  handleFilter: (filters: StatementFilters) => void;
}

/** Narrows a statement by direction and days. */
export const StatementFilterModal = whileOpen(function StatementFilterModal({
  filters: initial,
  handleFilter,
  onModalClose,
}: StatementFilterModalProps) {
  const { t } = useTranslation();
  const [filters, setFilters] = useState(initial);
  const change = (changes: Partial<StatementFilters>) => setFilters((before) => ({ ...before, ...changes }));
  return (
    <FilterPage
      onClose={onModalClose}
      onClear={countFilters(filters) ? () => setFilters(noFilters) : undefined}
      onApply={() => handleFilter(filters)}
    >
      <Segments
        label={t('type')}
        choices={[
          { id: '', name: t('ALL') },
          { id: 'DEBIT', name: t('DEBIT_STATEMENTS') },
          { id: 'CREDIT', name: t('CREDIT_STATEMENTS') },
        ]}
        selected={filters.action}
        onSelect={(action) => change({ action })}
      />
      <DateRangeFields
        title={t('date')}
        from={filters.fromDate}
        till={filters.toDate}
        setFrom={(fromDate) => change({ fromDate: fromDate ?? undefined })}
        setTill={(toDate) => change({ toDate: toDate ?? undefined })}
        style={{ marginTop: 24 }}
      />
    </FilterPage>
  );
});
