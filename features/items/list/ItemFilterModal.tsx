import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useItemCategories } from '@/features/items/shared/itemCategories';
import { DEFAULT_ITEM_FILTERS, type ItemFilters } from '@/features/items/shared/itemQueries';
import { checkErrors } from '@/ui/amounts/checks';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { SelectField } from '@/ui/choices/SelectField';
import { countDifferentKeys } from '@/ui/lists/filters';
import { RetryRow } from '@/ui/lists/RetryRow';
import { ModalPage } from '@/ui/pages/ModalPage';
import { BarcodeScannerModal } from '@/ui/pictures/BarcodeScannerModal';
import { useCameraPermission } from '@/ui/pictures/useCameraPermission';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { ItemCategoryModal } from './ItemCategoryModal';
import { PriceRangeFields } from './PriceRangeFields';
import { TypeSegments } from './TypeSegments';
import { useTopPrice } from './useTopPrice';

interface ItemFilterModalProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  /** What the dialog starts from. It never changes them. */
  filters: ItemFilters;
  /** Receives what was set; hiding the dialog is up to whoever opened it. */
  handleFilter: (filters: ItemFilters) => void;
}

const INVENTORY_LIMITS = [
  { label: 'LESS_THAN_10', limit: 10 },
  { label: 'LESS_THAN_50', limit: 50 },
  { label: 'LESS_THAN_100', limit: 100 },
  { label: 'LESS_THAN_1000', limit: 1000 },
] as const;

/** Narrows a list of items by type, price, category, stock and barcode. It exists only while it is open. */
export const ItemFilterModal = observer(function ItemFilterModal({
  isModalVisible,
  onModalClose,
  filters: initial,
  handleFilter,
}: ItemFilterModalProps) {
  const { t } = useTranslation();
  const [filters, setFilters] = useState(initial);
  const [open, setOpen] = useState<'categories' | 'scanner'>();
  const close = () => setOpen(undefined);
  const change = (changes: Partial<ItemFilters>) => setFilters((before) => ({ ...before, ...changes }));
  const { withCamera, permissionDialog } = useCameraPermission({
    message: t('barcodePermissionTitle'),
    action: t('allow'),
    refusal: t('cameraPermissionToast'),
  });

  const products = useItemCategories('PRODUCT');
  const services = useItemCategories('SERVICE');
  const top = useTopPrice();
  const isLoading = products.isLoading || services.isLoading || top.isLoading;
  const failed = [products.hasFailed && products, services.hasFailed && services, top.isError && top].filter(
    (query) => query !== false,
  );

  const { type, itemCategory, itemSubCategory, barcodeData = '' } = filters;
  const categoryType = type === 'ALL' ? undefined : type === 'PRODUCT' ? 'PRODUCT' : 'SERVICE';
  const titles = [
    ...(categoryType === 'SERVICE' ? [] : products.categories),
    ...(categoryType === 'PRODUCT' ? [] : services.categories),
  ].map(({ title }) => title);
  // An emptied price is none.
  const chosen = { ...filters, fromPrice: filters.fromPrice || DEFAULT_ITEM_FILTERS.fromPrice };
  return (
    <ModalPage
      isModalVisible={isModalVisible}
      onModalClose={onModalClose}
      title={t('filters')}
      header={
        <FilterHeader
          onClear={
            countDifferentKeys(chosen, DEFAULT_ITEM_FILTERS) ? () => setFilters(DEFAULT_ITEM_FILTERS) : undefined
          }
        />
      }
      footer={
        <>
          <View style={{ flex: 1 }}>
            <SecondaryButton title={t('cancel')} onPress={onModalClose} />
          </View>
          <View style={{ flex: 1 }}>
            <PrimaryButton
              title={t('OK')}
              deactive={checkErrors(filters.fromPrice) || checkErrors(filters.toPrice)}
              onPress={() => handleFilter(chosen)}
            />
          </View>
        </>
      }
    >
      <TypeSegments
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
        />
      )}
      <SelectField
        selectorTitle={t('INVENTORY')}
        items={INVENTORY_LIMITS.map(({ label }) => label)}
        defaultValueByIndex={INVENTORY_LIMITS.findIndex(({ limit }) => limit === filters.inventoryCountTo)}
        handleSelect={(_label, index) => change({ inventoryCountTo: INVENTORY_LIMITS[index].limit })}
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
          isModalVisible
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
    </ModalPage>
  );
});

/** The title, and what removes all filters while there are any. */
const FilterHeader = observer(function FilterHeader({ onClear }: { onClear?: () => void }) {
  const { t } = useTranslation();
  const { errorRed, neutralBody } = preferencesStore.NEWCOLORS;
  return (
    <View
      style={{
        height: 58,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        paddingHorizontal: 16,
        backgroundColor: neutralBody,
      }}
    >
      <View style={{ flex: 1 }} />
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '900' }}>
        {t('filters')}
      </AppText>
      <View style={{ flex: 1, alignItems: 'flex-end' }}>
        {onClear ? (
          <TextButton
            title={t('REMOVE_ALL_FILTERS')}
            titleStyle={{ fontSize: 12, color: errorRed }}
            onPress={onClear}
          />
        ) : null}
      </View>
    </View>
  );
});
