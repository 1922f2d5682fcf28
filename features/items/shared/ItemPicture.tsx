import type { ItemType } from '@/api/items';
import { RecordPicture, type RecordPictureSize } from '@/ui/files/RecordPicture';
import type { IconName } from '@/ui/icons/AppIcon';
import { itemPictureUrl, type ItemRecord } from './itemRecord';

const typeIcons: Record<ItemType, IconName> = { PRODUCT: 'product', SERVICE: 'service', APPOINTMENT: 'appointment' };

/** An item, or a document's line that sells it. */
type PicturedItem = Partial<Pick<ItemRecord, 'imageUrl' | 'uploadedImageUrl' | 'type'>>;

/** An item's picture, or the sign of its type. */
export function ItemPicture({ item, ...size }: RecordPictureSize & { item: PicturedItem }) {
  return <RecordPicture {...size} picture={itemPictureUrl(item)} icon={item.type && typeIcons[item.type]} />;
}
