import type { ItemBody, ItemVariant, ItemVariantBody } from '@/api/items';
import type { SentDraft } from '@/core/stores/drafts';

type VariantRecord = ItemVariantBody & Partial<Pick<ItemVariant, 'id' | 'accCode' | 'name'>>;

/**
 * An item as lists, pages and the form are given it: known to the server (`_id`), or only drafted on this device
 * (`isDraft`). A draft with an `_id` holds changes that could not be saved.
 */
export interface ItemRecord extends ItemBody, SentDraft {
  _id?: string;
  accCode?: number;
  availableVariants?: VariantRecord[];
  isDraft?: true;
  uniqueId?: number;
  /** The address of a picture of which `imageUrl` holds the media id. */
  uploadedImageUrl?: string;
  /** The server's record as a draft's changes to it were begun, as far as the device knows it. */
  opened?: ItemRecord;
}

/** The address of an item's picture; empty without one. */
export const itemPictureUrl = ({ uploadedImageUrl, imageUrl = '' }: Partial<ItemRecord>): string =>
  uploadedImageUrl || (imageUrl.includes('/') ? imageUrl : '');
