import { useState } from 'react';
import { View } from 'react-native';
import type { Item, ItemVariant } from '@/api/items';
import type { VatAccount } from '@/api/registers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { DocumentLine } from '@/features/figures/documentLines';
import { DEFAULT_ITEM_FILTERS, useItemsData } from '@/features/items/shared/itemQueries';
import { itemUseCaseChips, itemUseCases, type ItemUseCase } from '@/features/items/shared/itemUseCases';
import { QuickItemCreateModal } from '@/features/items/shared/pickers/QuickItemCreateModal';
import { useScannedItems } from '@/features/items/shared/pickers/useScannedItems';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { useListSearch } from '@/ui/lists/useListSearch';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { ItemCard } from './ItemCard';
import { toDocumentLine } from './pickedItems';

interface ItemSelectModalProps {
  onModalClose: () => void;
  /** Receives what was ticked, in that order. */
  handleItemsSelect: (lines: DocumentLine[]) => void;
  /** The VAT accounts for the new lines; without any, lines have none. */
  vatList: readonly VatAccount[];
  hasCreateButton?: boolean;
  /** Closes the picker when a barcode leads to nothing; `onModalClose` does when this is missing. */
  setIsModalVisible?: (isVisible: boolean) => void;
  /** Shows and takes what the business pays. */
  isPurchase?: boolean;
}

interface Pick {
  item: Item;
  variant?: ItemVariant;
}

const keyOf = ({ item, variant }: Pick) => variant?.id ?? item._id;

/** Ticks the items of a document, or their variants. */
export const ItemSelectModal = whileOpen(function ItemSelectModal({
  onModalClose,
  handleItemsSelect,
  vatList,
  hasCreateButton = false,
  setIsModalVisible,
  isPurchase = false,
}: ItemSelectModalProps) {
  const { t } = useTranslation();
  const [picks, setPicks] = useState<Pick[]>([]);
  const [useCase, setUseCase] = useState<ItemUseCase>('0');
  const [isCreating, setIsCreating] = useState(false);
  const search = useListSearch();
  const scanned = useScannedItems({
    // Items that are already ticked must stay.
    onNone: useLatestCallback(() => {
      if (picks.length) return;
      if (setIsModalVisible) setIsModalVisible(false);
      else onModalClose();
    }),
  });
  const { listProps } = useItemsData(
    businessStore.selectedBusinessId,
    { ...DEFAULT_ITEM_FILTERS, ...itemUseCases[useCase], ...(search.term && { name: search.term }) },
    'NEWEST',
    false,
    DEFAULT_ITEM_FILTERS,
  );
  const isLoading = listProps.isLoading || search.isTyping || scanned.isSearching;

  const toggle = useLatestCallback((item: Item, variant?: ItemVariant) => {
    const pick = { item, variant };
    const others = picks.filter((other) => keyOf(other) !== keyOf(pick));
    setPicks(others.length < picks.length ? others : [...picks, pick]);
  });
  const toLines = () => picks.map(({ item, variant }) => toDocumentLine(item, variant, vatList, isPurchase));
  const selected = new Set(picks.map(keyOf));

  return (
    <ModalPage
      onClose={onModalClose}
      title={t('SELECT_ITEMS')}
      hasFlatlist
      footer={
        <ButtonRow style={{ flex: 1 }}>
          {hasCreateButton && businessStore.hasAuthority('CREATE_ITEM') ? (
            <SecondaryButton title={t('NEW_ITEM')} onPress={() => setIsCreating(true)} />
          ) : null}
          <PrimaryButton
            title={picks.length ? `${t('ACCEPT')} (${picks.length})` : t('ACCEPT')}
            deactive={!picks.length}
            onPress={() => handleItemsSelect(toLines())}
          />
        </ButtonRow>
      }
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 }}>
        <FloatingSearchInput
          placeholder={t('searchByName')}
          value={search.text}
          onChangeText={(text) => {
            scanned.forget();
            search.setText(text);
          }}
          returnKeyType="search"
          onSubmitEditing={search.submit}
          containerStyle={{ flex: 1 }}
        />
        <IconButton icon="barcode" label={t('scanBarcode')} onPress={scanned.scan} style={{ marginTop: 16 }} />
      </View>
      <ChipRow
        chips={itemUseCaseChips()}
        selected={useCase}
        onSelect={(id) => {
          if (isLoading) return;
          scanned.forget();
          setUseCase(id);
        }}
        label={t('ITEMS')}
      />
      <List
        key={`${useCase} ${search.term}`}
        {...listProps}
        {...(scanned.scannedItems && { data: scanned.scannedItems, onEndReached: undefined })}
        {...(isLoading && { data: [], isLoading })}
        extraData={[selected, isPurchase]}
        skeleton={<RecordSkeleton />}
        skeletonCount={4}
        renderItem={({ item }) => (
          <ItemCard itemData={item} selected={selected} onSelect={toggle} isPurchase={isPurchase} />
        )}
        contentContainerStyle={{ flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 16 }}
        emptyState={
          <View style={{ flex: 1, justifyContent: 'center' }}>
            <EmptyList title={t(search.term ? 'nothingFound' : 'noItem')} />
          </View>
        }
      />
      {scanned.scannerDialogs}
      {isCreating ? (
        <QuickItemCreateModal
          isPurchase={isPurchase}
          onModalClose={() => setIsCreating(false)}
          onItemCreated={(line) => handleItemsSelect([...toLines(), line])}
        />
      ) : null}
    </ModalPage>
  );
});
