/*
 * Edits a private copy of the item filters and hands it back through handleFilter when the user
 * applies it. Each field reports its part to change, which merges it into the copy, so closing the
 * page discards everything. Categories of both types and the top price are loaded for the choices,
 * and a failed load can be retried on its own. The category list and the barcode scanner open on
 * top of the page.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useItemCategories } from '@/features/items/shared/itemCategoryQueries';
import { DEFAULT_ITEM_FILTERS, type ItemFilters } from '@/features/items/shared/itemQueries';
import { priceError } from '@/ui/amounts/moneyError';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { Segments } from '@/ui/choices/Segments';
import { SelectField } from '@/ui/choices/SelectField';
import { withChosen } from '@/ui/choices/withChosen';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { countDifferentKeys } from '@/ui/lists/filters';
import { RetryRow } from '@/ui/lists/RetryRow';
import { FilterPage } from '@/ui/pages/frames/FilterPage';
import { BarcodeScannerModal } from '@/ui/pictures/BarcodeScannerModal';
import { useCameraPermission } from '@/ui/pictures/useCameraPermission';
import { Loading } from '@/ui/waiting/Loading';
import { ItemCategoryModal } from './ItemCategoryModal';
import { PriceRangeFields } from './PriceRangeFields';
import { useTopPrice } from './useTopPrice';

interface ItemFilterModalProps {
  onModalClose: () => void;
  /** What the dialog starts from. It never changes them. */
  filters: ItemFilters;
  /** Receives what was set; hiding the dialog is up to whoever opened it. */
  handleFilter: (filters: ItemFilters) => void;
}

/**
 * The label is a translation key, and the limit is what goes into inventoryCountTo. The select
 * field works with positions in this list: picking the second entry sets 50, and a filter of 50
 * finds index 1 again.
 */
const INVENTORY_LIMITS = [
  { label: 'LESS_THAN_10', limit: 10 },
  { label: 'LESS_THAN_50', limit: 50 },
  { label: 'LESS_THAN_100', limit: 100 },
  { label: 'LESS_THAN_1000', limit: 1000 },
] as const;

/** Narrows a list of items by type, price, category, stock and barcode. */
export const ItemFilterModal = whileOpen(function ItemFilterModal({
  onModalClose,
  filters: initial,
  handleFilter,
}: ItemFilterModalProps) {
  const { t } = useTranslation();
  // The prop is read only for the first render, so a later change of it doesn't overwrite what the
  // user has set.
  const [filters, setFilters] = useState(initial);
  // One value for both dialogs, so they can't be open at the same time. Undefined means neither.
  const [open, setOpen] = useState<'categories' | 'scanner'>();
  const close = () => setOpen(undefined);
  // Merges into the latest state, not into the filters of this render, so two changes in quick
  // succession are both kept.
  const change = (changes: Partial<ItemFilters>) => setFilters((before) => ({ ...before, ...changes }));
  const { withCamera, permissionDialog } = useCameraPermission({
    message: t('barcodePermissionTitle'),
    action: t('allow'),
    refusal: t('cameraPermissionToast'),
  });

  // Both types are loaded whatever the filter says, because 'ALL' offers them together and the
  // type can be switched on the page.
  const products = useItemCategories('PRODUCT');
  const services = useItemCategories('SERVICE');
  const top = useTopPrice();
  const isLoading = products.isLoading || services.isLoading || top.isLoading;
  // Each entry is either false or the query that failed. With only the services failing, the list
  // is [false, services, false] and then [services], so a retry leaves the loaded ones alone.
  const failed = [products.hasFailed && products, services.hasFailed && services, top.isError && top].filter(
    (query) => query !== false,
  );

  const { type, itemCategory, itemSubCategory, barcodeData = '' } = filters;
  // Undefined for 'ALL', which hides the row for subcategories, as the category dialog needs
  // exactly one type.
  const categoryType = type === 'ALL' ? undefined : type === 'PRODUCT' ? 'PRODUCT' : 'SERVICE';
  // Each type leaves out the other's categories: 'SERVICE' gives only services, 'PRODUCT' only
  // products, and undefined gives products followed by services.
  const categories = [
    ...(categoryType === 'SERVICE' ? [] : products.categories),
    ...(categoryType === 'PRODUCT' ? [] : services.categories),
  ];
  // The select field marks the chosen category by its position in this list, so its index must be
  // looked up here and not in categories.
  const titles = withChosen(
    categories.map(({ title }) => title),
    itemCategory,
  );
  // An empty price is no filter.
  const chosen = { ...filters, fromPrice: filters.fromPrice || DEFAULT_ITEM_FILTERS.fromPrice };
  // Applying and counting both use chosen, so a cleared lowest price neither offers the clear
  // button nor reaches the list. The error check reads the raw fields instead. Switching the type
  // empties category and subcategory, since they may belong to the other type, and a new category
  // empties the subcategory.
  return (
    <FilterPage
      onClose={onModalClose}
      onClear={countDifferentKeys(chosen, DEFAULT_ITEM_FILTERS) ? () => setFilters(DEFAULT_ITEM_FILTERS) : undefined}
      hasErrors={[filters.fromPrice, filters.toPrice].some((price) => priceError(price))}
      onApply={() => handleFilter(chosen)}
    >
      <Segments
        label={t('type')}
        choices={(['ALL', 'PRODUCT', 'SERVICE'] as const).map((id) => ({ id, name: t(id) }))}
        selected={type}
        onSelect={(next) => change({ type: next, itemCategory: '', itemSubCategory: '' })}
      />
      {top.data ? (
        <PriceRangeFields
          fromPrice={filters.fromPrice}
          toPrice={filters.toPrice}
          topPrice={top.data}
          onChange={change}
        />
      ) : null}
      {failed.length ? (
        <RetryRow text={t('problem')} onRetry={() => void Promise.all(failed.map((query) => query.refetch()))} />
      ) : null}
      {isLoading ? (
        <Loading small height={64} />
      ) : (
        <SelectField
          selectorTitle={t('category')}
          items={titles}
          defaultValueByIndex={itemCategory ? titles.indexOf(itemCategory) : undefined}
          handleSelect={(title) => change({ itemCategory: title, itemSubCategory: '' })}
          onClear={() => change({ itemCategory: '', itemSubCategory: '' })}
        />
      )}
      <SelectField
        selectorTitle={t('INVENTORY')}
        items={INVENTORY_LIMITS.map(({ label }) => label)}
        defaultValueByIndex={INVENTORY_LIMITS.findIndex(({ limit }) => limit === filters.inventoryCountTo)}
        handleSelect={(_label, index) => change({ inventoryCountTo: INVENTORY_LIMITS[index].limit })}
        onClear={() => change({ inventoryCountTo: DEFAULT_ITEM_FILTERS.inventoryCountTo })}
      />
      <View style={{ gap: 16, marginTop: 16 }}>
        {categoryType ? (
          <EntryRow
            icon="category"
            title={t('ITEM_CATEGORIES')}
            value={itemSubCategory ? `${t(itemCategory)} - ${t(itemSubCategory)}` : undefined}
            onPress={() => setOpen('categories')}
          />
        ) : null}
        <EntryRow
          icon="barcode"
          title={t('scanBarcode')}
          value={barcodeData}
          onPress={() => void withCamera(() => setOpen('scanner'))}
        />
      </View>
      {open === 'categories' && categoryType ? (
        <ItemCategoryModal
          onModalClose={close}
          itemType={categoryType}
          selectedCat={itemCategory}
          selectedSubCat={itemSubCategory}
          handleCatSelect={({ title }, subCategory) => change({ itemCategory: title, itemSubCategory: subCategory })}
        />
      ) : null}
      {permissionDialog}
      <BarcodeScannerModal
        isModalVisible={open === 'scanner'}
        onModalClose={close}
        onBarCodeScanned={({ data }) => change({ barcodeData: data })}
      />
    </FilterPage>
  );
});
