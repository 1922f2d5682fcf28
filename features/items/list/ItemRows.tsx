/*
 * Loads the items that match the given filters and order, and draws them with this device's drafts
 * on top. The parent owns the question and passes it in; the rows report back through openItem,
 * selectUseCase and restart. A rising reloads counter asks for fresh data without changing the
 * question. The archive uses the same rows without drafts, chips or an add button.
 */
import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import type { ScrollViewProps } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useItemDrafts } from '@/features/items/shared/itemDrafts';
import { ItemListCard } from '@/features/items/shared/ItemListCard';
import { DEFAULT_ITEM_FILTERS, useItemsData } from '@/features/items/shared/itemQueries';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { itemUseCaseChips, itemUseCaseOf, type ItemUseCase } from '@/features/items/shared/itemUseCases';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { createFilterString } from '@/ui/lists/filters';
import { keyOfRow, RecordList } from '@/ui/lists/RecordList';
import type { ItemListState } from './useItemFilters';

type ItemRowsProps = ItemListState['question'] & {
  /** The archived items alone, without drafts and chips. */
  isArchived?: boolean;
  /**
   * Left out where no chips are wanted; its presence is what draws the chip row.
   */
  selectUseCase?: (useCase: ItemUseCase) => void;
  /** Loads the list without any filter. */
  restart: () => void;
  openItem: (item: ItemRecord) => void;
  onScroll?: ScrollViewProps['onScroll'];
};

/** The items that the filters leave, page by page. Nothing else of the screen is drawn again when a page arrives. */
export const ItemRows = observer(function ItemRows({
  filters,
  sort,
  isTyping,
  reloads,
  isArchived = false,
  selectUseCase,
  restart,
  openItem,
  onScroll,
}: ItemRowsProps) {
  const { t } = useTranslation();
  // listProps is spread into RecordList first, and the props after it win. Pulling to refresh
  // therefore calls restart, while the query's own onRefresh is used only by reload.
  const { listProps, totalCount, isReloading } = useItemsData(
    businessStore.selectedBusinessId,
    filters,
    sort,
    isArchived,
    DEFAULT_ITEM_FILTERS,
  );
  // Typing counts as loading, because the rows of the previous question no longer fit the text.
  const isLoading = isTyping || listProps.isLoading;
  const reload = useLatestCallback(() => {
    // Rows that weren't there yet, or are stale, are on their way already.
    if (!isReloading) void listProps.onRefresh();
  });
  // The counter starts the reload, not its value: going from 1 to 2 loads again. Zero is skipped,
  // so the first load isn't doubled.
  useEffect(() => {
    if (reloads > 0) reload();
  }, [reloads, reload]);

  // An empty filter string means that nothing differs from the defaults. The result decides on the
  // drafts and on the text of the empty page.
  const isFiltered = isTyping || createFilterString(filters, DEFAULT_ITEM_FILTERS) !== '';
  const mayCreate = !isArchived && businessStore.hasAuthority('CREATE_ITEM');
  // The server's filters can't judge what only this device knows.
  const drafts = useItemDrafts();
  const shownDrafts = isArchived || isFiltered ? [] : drafts;
  // Drafts come first. Two drafts and 20 loaded items make 22 rows; with a filter the 20 remain,
  // and while typing there are none.
  const rows: ItemRecord[] = isTyping ? [] : [...shownDrafts, ...listProps.data];
  return (
    <>
      {selectUseCase ? (
        <ChipRow
          chips={itemUseCaseChips()}
          selected={itemUseCaseOf(filters)}
          onSelect={(useCase) => {
            // A chip pressed during loading is ignored, so the use case can't change before the
            // current answer has arrived.
            if (!listProps.isLoading) selectUseCase(useCase);
          }}
          count={isLoading || listProps.hasFailed ? undefined : totalCount}
          label={t('ITEMS')}
        />
      ) : null}
      <RecordList
        {...listProps}
        question={[sort, filters]}
        data={rows}
        keyExtractor={keyOfRow}
        isLoading={isLoading}
        onRefresh={restart}
        onScroll={onScroll}
        skeletonCount={3}
        renderItem={({ item }) => <ItemListCard itemData={item} handleItemSelect={openItem} />}
        hasAddButton={mayCreate}
        emptyState={
          <EmptyPage
            hasAddButton={mayCreate}
            isFiltered={isFiltered}
            title={t(isArchived ? 'NO_ARCHIVED_ITEM' : isFiltered ? 'nothingFound' : 'noItem')}
            title2={mayCreate && !isFiltered ? t('NO_ITEMS_YET') : undefined}
          />
        }
      />
    </>
  );
});
