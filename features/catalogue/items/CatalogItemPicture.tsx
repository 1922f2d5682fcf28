import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Item } from '@/api/items';
import { ItemPrice } from '@/features/items/shared/ItemPrice';
import { itemPictureUrl } from '@/features/items/shared/itemRecord';
import { storedFileAddress } from '@/ui/files/storedFiles';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';

interface CatalogItemPictureProps {
  item: Item;
  hasPrice: boolean;
  children?: ReactNode;
}

const whole = { width: '100%', height: '100%' } as const;
const label = { maxWidth: '100%', paddingHorizontal: 6, borderRadius: 4, backgroundColor: '#ffffffd9' } as const;

/** A square with an item's picture, and over its lower edge what buyers ask first: name and price. */
export const CatalogItemPicture = observer(function CatalogItemPicture({
  item,
  hasPrice,
  children,
}: CatalogItemPictureProps) {
  const address = itemPictureUrl(item);
  return (
    <View style={{ width: '100%', aspectRatio: 1 }}>
      <Picture
        source={address ? storedFileAddress(address) : undefined}
        cachePolicy="memory"
        contentFit="cover"
        fallback={
          <Picture source={require('@/assets/images/no-image.svg') as number} contentFit="cover" style={whole} />
        }
        style={whole}
      />
      <View style={{ position: 'absolute', bottom: 6, start: 6, end: 6, alignItems: 'flex-start', gap: 2 }}>
        <View style={label}>
          <AppText numberOfLines={2} style={{ fontSize: 12, fontWeight: '700', color: Palette.neutralDarkest }}>
            {item.name}
          </AppText>
        </View>
        {hasPrice ? (
          <View style={label}>
            <ItemPrice record={item} style={{ fontSize: 12, color: Palette.neutralDarkest }} />
          </View>
        ) : null}
      </View>
      {children}
    </View>
  );
});
