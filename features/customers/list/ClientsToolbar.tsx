import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ClientFilterModal, sortFields } from '@/features/customers/shared/ClientFilterModal';
import { ExportDownloadModal } from '@/ui/files/ExportDownloadModal';
import { ActiveFilters } from '@/ui/lists/ActiveFilters';
import { ListToolbar, ToolButton } from '@/ui/lists/ListToolbar';
import { contactScopes, describeClientFilters } from './clientFilters';
import { ClientSortModal, ClientTypeFilterModal } from './ClientSortModal';
import { useClientExport } from './useClientExport';
import type { useClientFilters } from './useClientFilters';

/** What narrows and orders the list of people, with the dialogs for it. */
export const ClientsToolbar = observer(function ClientsToolbar({
  list,
}: {
  list: ReturnType<typeof useClientFilters>;
}) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<'filter' | 'sort' | 'type'>();
  const setVisible = (dialog: typeof open) => (isVisible: boolean) => setOpen(isVisible ? dialog : undefined);
  const { start, close, isOpen, ...exported } = useClientExport();
  const { filters, scope } = list;
  return (
    <>
      <ListToolbar
        search={list.search}
        searchPlaceholder={t('SEARCH_PEOPLE_NAME')}
        onFilter={() => setOpen('filter')}
        onSort={() => setOpen('sort')}
        sortLabel={t(list.sort ?? sortFields[filters.sortBy])}
      >
        <ToolButton icon="client-individual-outline" label={t('CUSTOMER_TYPE')} onPress={() => setOpen('type')} />
      </ListToolbar>
      <ActiveFilters texts={describeClientFilters(filters, t, userAccountStore.language)} onClear={list.clearFilters} />
      {open === 'filter' ? (
        <ClientFilterModal
          onModalClose={() => setOpen(undefined)}
          filters={filters}
          handleFilter={(next) => {
            setOpen(undefined);
            list.setFilters(next);
          }}
          handleExport={(next) => {
            setOpen(undefined);
            void start(next, contactScopes[scope]);
          }}
        />
      ) : null}
      <ClientSortModal
        isModalVisible={open === 'sort'}
        setIsModalVisible={setVisible('sort')}
        selectedSort={list.sort}
        setSelectedSort={list.selectSort}
      />
      <ClientTypeFilterModal
        isModalVisible={open === 'type'}
        setIsModalVisible={setVisible('type')}
        selectedType={filters.type}
        handleTypeSelect={list.selectType}
      />
      <ExportDownloadModal {...exported} isModalVisible={isOpen} onModalClose={close} modalTitle={t('exportClients')} />
    </>
  );
});
