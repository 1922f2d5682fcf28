import { useState } from 'react';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getStaffName, useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { TeamNotice } from '@/features/business/shared/TeamNotice';
import { ChoiceField } from '@/ui/choices/ChoiceField';
import { SelectField } from '@/ui/choices/SelectField';
import { withChosen } from '@/ui/choices/withChosen';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { countDifferentKeys } from '@/ui/lists/filters';
import { FilterPage } from '@/ui/pages/frames/FilterPage';
import { DEFAULT_INVOICE_FILTERS, type InvoiceFilters } from './invoiceFilters';
import { DocumentDateFilters } from './list/DocumentDateFilters';

interface InvoiceFilterModalProps {
  onModalClose: () => void;
  /** What the dialog starts from. It never changes them. */
  filters: Partial<InvoiceFilters>;
  /** Receives what was set; hiding the dialog is up to whoever opened it. */
  handleFilter: (filters: InvoiceFilters) => void;
  /** The list is one of purchases. */
  isPurchaseInvoice?: boolean;
}

/** What each choice asks for. Its label is its own text key. */
const reviews = { ALL: '', YES: 'true', NO: 'false' } as const;
const returns = { ALL: '', HAVE: true, DONT_HAVE: false } as const;
const deliveries = {
  ALL: '',
  NOT_DELIVERED: 'NOT_DELIVERED',
  PARTIALLY_DELIVERED: 'PARTIALLY_DELIVERED',
  FULLY_DELIVERED: 'FULLY_DELIVERED',
} as const;

/** Narrows a list of invoices or purchases. */
export const InvoiceFilterModal = whileOpen(function InvoiceFilterModal({
  onModalClose,
  filters: initial,
  handleFilter,
  isPurchaseInvoice,
}: InvoiceFilterModalProps) {
  const { t } = useTranslation();
  const [filters, setFilters] = useState<InvoiceFilters>({ ...DEFAULT_INVOICE_FILTERS, ...initial });
  const change = (changes: Partial<InvoiceFilters>) => setFilters((before) => ({ ...before, ...changes }));
  const { staffList, nameOf } = useStaffListWithStates(businessStore.selectedBusinessId);
  const colleagues = staffList.filter(getStaffName).map(({ _id }) => _id);
  const issuers = withChosen(colleagues, filters.creatorUserId);
  return (
    <FilterPage
      onClose={onModalClose}
      onClear={
        countDifferentKeys(filters, DEFAULT_INVOICE_FILTERS) ? () => setFilters(DEFAULT_INVOICE_FILTERS) : undefined
      }
      onApply={() => handleFilter(filters)}
    >
      <DocumentDateFilters filters={filters} change={change} />
      {issuers.length > 1 ? (
        <SelectField
          selectorTitle={t('ISSUER')}
          items={['ALL', ...issuers.map(nameOf)]}
          defaultValueByIndex={issuers.indexOf(filters.creatorUserId) + 1}
          handleSelect={(_name, index) => change({ creatorUserId: index ? issuers[index - 1] : '' })}
        />
      ) : null}
      <TeamNotice />
      {isPurchaseInvoice ? (
        <ChoiceField
          title={t('REVIEW_REQUIRED')}
          choices={reviews}
          value={filters.reviewRequired}
          onChange={(reviewRequired) => change({ reviewRequired })}
        />
      ) : (
        <>
          <ChoiceField
            title={t('RETURNS')}
            choices={returns}
            value={filters.hasReturns}
            onChange={(hasReturns) => change({ hasReturns })}
          />
          <ChoiceField
            title={t('DELIVERY_STATUS')}
            choices={deliveries}
            value={filters.deliveryStatus}
            onChange={(deliveryStatus) => change({ deliveryStatus })}
          />
        </>
      )}
    </FilterPage>
  );
});
