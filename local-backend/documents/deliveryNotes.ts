import type { DeliveryNote } from '@/api/deliveryNotes';
import { customers, toReadAddressee, type Addressee } from '@/local-backend/customers/customers';
import { toReadLine, type KeptLine } from './documents';
import { filePath } from '@/local-backend/server/files';
import { collection, type Kept } from '@/local-backend/server/records';

/** Its files are ids of stored ones. The customer is that of its invoice. */
type KeptNote = Omit<DeliveryNote, 'id' | 'customerInfo' | 'submittedItems'> & {
  _id: string;
  companyId: string;
  addressee?: Addressee;
  submittedItems: (KeptLine & { submittedQuantity: number })[];
};

export const deliveryNotes = collection<KeptNote>('deliveryNotes');

export function toReadNote(note: Kept<KeptNote>, customerId: string | undefined, origin: string): DeliveryNote {
  const { _id: id, addressee, packingSlipUrl, attachments = [], submittedItems, ...facts } = note as KeptNote;
  const address = (file: string) => origin + filePath(file);
  const customer = customers.get(customerId);
  return {
    ...facts,
    id,
    customerInfo: customer && toReadAddressee(customer, addressee, origin),
    submittedItems: submittedItems.map((line) => ({
      ...toReadLine(line, origin),
      submittedQuantity: line.submittedQuantity,
    })),
    packingSlipUrl: packingSlipUrl ? address(packingSlipUrl) : '',
    attachments: attachments.map(address),
  };
}
