import { useState, type ComponentType } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { InvoiceSortModal } from '@/features/documents/InvoiceSortModal';
import { countDifferentKeys } from '@/ui/lists/filters';
import { ListToolbar } from '@/ui/lists/ListToolbar';
import type { DocumentListState } from './useDocumentFilters';

export interface DocumentFilterProps<Filters> {
  onModalClose: () => void;
  filters: Filters;
  handleFilter: (filters: Filters) => void;
}

interface DocumentToolbarProps<Filters extends { state: string }> {
  list: DocumentListState<Filters>;
  defaults: Filters;
  /** Where the filters are set. */
  FilterModal: ComponentType<DocumentFilterProps<Filters>>;
  /** Says what can be searched for; left out where nothing can. */
  searchPlaceholder?: string;
}

/** What narrows and orders a list of documents, with the dialogs for it. */
export const DocumentToolbar = observer(function DocumentToolbar<Filters extends { state: string }>({
  list,
  defaults,
  FilterModal,
  searchPlaceholder,
}: DocumentToolbarProps<Filters>) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<'filter' | 'sort'>();
  const close = () => setOpen(undefined);
  const { filters, sort, setSort } = list;
  return (
    <>
      <ListToolbar
        search={searchPlaceholder ? list.search : undefined}
        searchPlaceholder={searchPlaceholder}
        onFilter={() => setOpen('filter')}
        filterCount={countDifferentKeys(filters, defaults)}
        onSort={() => setOpen('sort')}
        sortLabel={t(sort)}
      />
      {open === 'filter' ? (
        <FilterModal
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
