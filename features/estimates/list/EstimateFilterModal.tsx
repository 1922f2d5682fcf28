import { useState } from 'react';
import { t } from '@/core/translations/LanguageProvider';
import { DocumentDateFilters } from '@/features/documents/list/DocumentDateFilters';
import type { DocumentFilterProps } from '@/features/documents/list/DocumentToolbar';
import { DEFAULT_ESTIMATE_FILTERS, type EstimateFilters } from '@/features/estimates/shared/estimateFilters';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { countDifferentKeys } from '@/ui/lists/filters';
import { FilterPage } from '@/ui/pages/frames/FilterPage';

/** Narrows the list of estimates. */
export const EstimateFilterModal = whileOpen(function EstimateFilterModal({
  filters: initial,
  handleFilter,
  onModalClose,
}: DocumentFilterProps<EstimateFilters>) {
  const [filters, setFilters] = useState(initial);
  return (
    <FilterPage
      onClose={onModalClose}
      onClear={
        countDifferentKeys(filters, DEFAULT_ESTIMATE_FILTERS) ? () => setFilters(DEFAULT_ESTIMATE_FILTERS) : undefined
      }
      onApply={() => handleFilter(filters)}
    >
      <DocumentDateFilters
        filters={filters}
        change={(changes) => setFilters((before) => ({ ...before, ...changes }))}
        dueTitle={t('VALID_TILL')}
      />
    </FilterPage>
  );
});
