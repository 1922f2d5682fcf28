import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, useWindowDimensions, View } from 'react-native';
import type { Item } from '@/api/items';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useCatalogSave } from '@/features/catalogue/records/useCatalogSave';
import { useItemsData } from '@/features/items/shared/itemQueries';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { RadioMark } from '@/ui/choices/RadioMark';
import { ListSheet } from '@/ui/dialogs/ListSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { Loading } from '@/ui/waiting/Loading';
import { CatalogItemPicture } from './CatalogItemPicture';
import { layMarks } from './layMarks';

interface CatalogItemPickerModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** What the catalogue shows so far. */
  selectedItemIds?: readonly string[];
  onModalClose?: () => void;
}

/** Chooses the catalogue's items out of all that the business has. */
export const CatalogItemPickerModal = whileOpen(function CatalogItemPickerModal({
  setIsModalVisible,
  selectedItemIds = [],
  onModalClose,
}: CatalogItemPickerModalProps) {
  const { t } = useTranslation();
  const [opened] = useState(() => [...selectedItemIds]);
  const [itemsIds, setItemsIds] = useState<readonly string[]>(opened);
  const { isSaving, save } = useCatalogSave();
  const { listProps } = useItemsData(businessStore.selectedBusinessId);

  const toggle = useLatestCallback((id: string) =>
    setItemsIds((marked) => (marked.includes(id) ? marked.filter((other) => other !== id) : [...marked, id])),
  );
  const handleSave = () =>
    save(({ itemsIds: newest = [] }) => ({ itemsIds: layMarks(newest, opened, itemsIds) }), {
      onSaved: () => setIsModalVisible(false),
    });

  return (
    <ListSheet
      onClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
      }}
      isBusy={isSaving}
      label={t('ADD_CATALOG_ITEMS')}
    >
      <List
        {...listProps}
        numColumns={2}
        extraData={itemsIds}
        renderItem={({ item }) => <ItemTile item={item} isMarked={itemsIds.includes(item._id)} onToggle={toggle} />}
        emptyState={<EmptyList title={t('noItem')} />}
        contentContainerStyle={{ flexGrow: 1, paddingHorizontal: 10, paddingBottom: 20 }}
      />
      <View style={{ padding: 16, borderTopWidth: 1, borderColor: preferencesStore.NEWCOLORS.border }}>
        {isSaving ? <Loading small height={48} /> : <PrimaryButton title={t('save')} onPress={handleSave} />}
      </View>
    </ListSheet>
  );
});

interface ItemTileProps {
  item: Item;
  isMarked: boolean;
  onToggle: (id: string) => void;
}

const ItemTile = observer(function ItemTile({ item, isMarked, onToggle }: ItemTileProps) {
  const { border, primary } = preferencesStore.NEWCOLORS;
  const window = useWindowDimensions();
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={item.name}
      aria-checked={isMarked}
      onPress={() => onToggle(item._id)}
      style={{
        width: (window.width - 40) / 2,
        margin: 5,
        borderWidth: isMarked ? 3 : 1,
        borderRadius: 10,
        borderColor: isMarked ? primary : border,
        overflow: 'hidden',
      }}
    >
      <CatalogItemPicture item={item} hasPrice={item.type !== 'APPOINTMENT'}>
        <View style={{ position: 'absolute', top: 8, start: 8 }}>
          <RadioMark isChecked={isMarked} />
        </View>
      </CatalogItemPicture>
    </Pressable>
  );
});
