import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { storedFileAddress } from '@/ui/files/storedFiles';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Picture } from '@/ui/look/Picture';
import { itemPictureUrl, type ItemRecord } from './itemRecord';

const typeIcons: Record<string, IconName> = { PRODUCT: 'product', SERVICE: 'service', APPOINTMENT: 'appointment' };

interface ItemPictureProps {
  item: ItemRecord;
  /** The width; as wide as its place when left out. */
  size?: number;
  /** How many times as wide as high. */
  aspectRatio?: number;
  /** The size of what stands for an item without a picture. */
  iconSize?: number;
  borderRadius?: number;
}

/** An item's picture, or the sign of its type. */
export const ItemPicture = observer(function ItemPicture({
  item,
  size,
  aspectRatio = 1,
  iconSize = 24,
  borderRadius = 10,
}: ItemPictureProps) {
  const address = itemPictureUrl(item);
  return (
    <View
      aria-hidden
      style={{
        width: size ?? '100%',
        aspectRatio,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderRadius,
        backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
      }}
    >
      <Picture
        source={address ? storedFileAddress(address) : undefined}
        cachePolicy="memory"
        contentFit="cover"
        fallback={<AppIcon name={typeIcons[item.type]} size={iconSize} />}
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  );
});
