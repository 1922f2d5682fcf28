import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { InvoiceFilterModal } from '@/features/invoices/shared/InvoiceFilterModal';
import { DEFAULT_INVOICE_FILTERS, type InvoiceFilters } from '@/features/invoices/shared/invoiceFilters';
import { InvoiceSortModal } from '@/features/invoices/shared/InvoiceSortModal';
import type { DocumentListState } from '@/features/invoices/shared/list/useDocumentFilters';
import { countDifferentKeys } from '@/ui/lists/filters';
import { ListToolbar } from '@/ui/lists/ListToolbar';

/** What narrows and orders a list of invoices, with the dialogs for it. */
export const InvoicesToolbar = observer(function InvoicesToolbar({
  list,
}: {
  list: DocumentListState<InvoiceFilters>;
}) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<'filter' | 'sort'>();
  const close = () => setOpen(undefined);
  const { filters, sort, setSort } = list;
  return (
    <>
      <ListToolbar
        search={list.search}
        searchPlaceholder={t('SEARCH_INVOICES')}
        onFilter={() => setOpen('filter')}
        filterCount={countDifferentKeys(filters, DEFAULT_INVOICE_FILTERS)}
        onSort={() => setOpen('sort')}
        sortLabel={t(sort)}
      />
      {open === 'filter' ? (
        <InvoiceFilterModal
          isModalVisible
          onModalClose={close}
          filters={filters}
          handleFilter={(next) => {
            close();
            list.reload(next);
          }}
        />
      ) : null}
      <InvoiceSortModal
        isModalVisible={open === 'sort'}
        setIsModalVisible={close}
        selectedSort={sort}
        setSelectedSort={setSort}
      />
    </>
  );
});
