import type { DeliveryNote } from '@/api/deliveryNotes';
import { filePath } from './server/files';
import { collection, type Kept } from './server/records';

/** Its files are ids of stored ones. The customer is that of its invoice. */
export type KeptNote = Omit<DeliveryNote, 'id' | 'customerInfo'> & { _id: string; companyId: string };

export const deliveryNotes = collection<KeptNote>('deliveryNotes');

export function toReadNote(note: Kept<KeptNote>, origin: string): DeliveryNote {
  const { _id: id, packingSlipUrl, attachments = [], ...facts } = note as KeptNote;
  const address = (file: string) => origin + filePath(file);
  return {
    ...facts,
    id,
    packingSlipUrl: packingSlipUrl ? address(packingSlipUrl) : '',
    attachments: attachments.map(address),
  };
}
