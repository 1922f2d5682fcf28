import { observer } from 'mobx-react-lite';
import { Pressable, useWindowDimensions, View } from 'react-native';
import type { Item } from '@/api/items';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Panel } from '@/ui/cards/Panel';
import { CatalogItemPicture } from './CatalogItemPicture';

interface CatalogItemCardProps {
  itemData: Item;
  onEdit: (item: Item) => void;
  onShare: (item: Item) => void;
  /** Left out where the catalogue chooses its items by itself. */
  onRemove?: (item: Item) => void;
}

/** One of the items that the catalogue shows, with what can be done to it. */
export const CatalogItemCard = observer(function CatalogItemCard({
  itemData,
  onEdit,
  onShare,
  onRemove,
}: CatalogItemCardProps) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  const window = useWindowDimensions();
  const { name, type, availableVariants } = itemData;
  return (
    <Panel style={{ padding: 0, width: (window.width - 40) / 2, margin: 5, overflow: 'hidden' }}>
      <Pressable accessibilityRole="button" accessibilityLabel={name} onPress={() => onEdit(itemData)}>
        <CatalogItemPicture item={itemData} hasPrice={type !== 'APPOINTMENT' && !availableVariants?.length} />
      </Pressable>
      <View style={{ flexDirection: 'row', justifyContent: 'flex-end' }}>
        <IconButton icon="share" size={20} label={`${t('SHARE')}, ${name}`} onPress={() => onShare(itemData)} />
        <IconButton icon="edit-circle" size={20} label={`${t('edit')}, ${name}`} onPress={() => onEdit(itemData)} />
        {onRemove ? (
          <IconButton
            icon="delete-circle"
            size={20}
            ink={errorRed}
            label={`${t('delete')}, ${name}`}
            onPress={() => onRemove(itemData)}
          />
        ) : null}
      </View>
    </Panel>
  );
});
