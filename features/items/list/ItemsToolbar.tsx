import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DEFAULT_ITEM_FILTERS } from '@/features/items/shared/itemQueries';
import { itemUseCaseOf, itemUseCases } from '@/features/items/shared/itemUseCases';
import { countDifferentKeys } from '@/ui/lists/filters';
import { ListToolbar } from '@/ui/lists/ListToolbar';
import { ItemFilterModal } from './ItemFilterModal';
import { ItemSortModal } from './ItemSortModal';
import type { ItemListState } from './useItemFilters';

/** What narrows and orders a list of items, with the dialogs for it. */
export const ItemsToolbar = observer(function ItemsToolbar({ list }: { list: ItemListState }) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<'filter' | 'sort'>();
  const close = () => setOpen(undefined);
  const { filters, sort, setSort } = list;
  // A filter that a chip shows isn't counted again.
  const shownByChip = { ...DEFAULT_ITEM_FILTERS, ...itemUseCases[itemUseCaseOf(filters)] };
  return (
    <>
      <ListToolbar
        search={list.search}
        searchPlaceholder={t('itemName')}
        onFilter={() => setOpen('filter')}
        filterCount={countDifferentKeys(filters, shownByChip)}
        onSort={() => setOpen('sort')}
        sortLabel={t(sort)}
      />
      {open === 'filter' ? (
        <ItemFilterModal
          onModalClose={close}
          filters={filters}
          handleFilter={(next) => {
            close();
            list.setFilters(next);
          }}
        />
      ) : null}
      <ItemSortModal
        isModalVisible={open === 'sort'}
        setIsModalVisible={close}
        selectedSort={sort}
        setSelectedSort={setSort}
      />
    </>
  );
});
