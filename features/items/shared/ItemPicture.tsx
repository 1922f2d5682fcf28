import { RecordPicture, type RecordPictureSize } from '@/ui/files/RecordPicture';
import type { IconName } from '@/ui/icons/AppIcon';
import { itemPictureUrl, type ItemRecord } from './itemRecord';

const typeIcons: Record<string, IconName> = { PRODUCT: 'product', SERVICE: 'service', APPOINTMENT: 'appointment' };

/** An item's picture, or the sign of its type. */
export function ItemPicture({ item, ...size }: RecordPictureSize & { item: ItemRecord }) {
  return <RecordPicture {...size} picture={itemPictureUrl(item)} icon={typeIcons[item.type]} />;
}
