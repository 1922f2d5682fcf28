import type { DeliveryNote } from '@/api/deliveryNotes';
import type { Invoice } from '@/api/invoices';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { stackOf } from '@/ui/pages/stackOf';
import AddDeliveryNoteScreen from './notes/AddDeliveryNoteScreen';
import AddDeliveryNoteScreenDetails from './notes/AddDeliveryNoteScreenDetails';
import DeliveryNoteDetailsScreen from './notes/DeliveryNoteDetailsScreen';
import SelectInvoiceForDeliveryNoteScreen from './notes/SelectInvoiceForDeliveryNoteScreen';
import type { MovedLine } from './quantities/quantities';

/** What the second step asks for. */
export interface DeliveryDetails {
  form: {
    dateOfSending: number | null;
    carrier: string;
    deliveryMethod: string;
    totalWeight: string;
    sendPartNumber: string;
    dispatchNote: string;
    itemsReceivedNote: string;
    packingSlipUrl: string;
  };
  slipAddress: string;
  files: PickedFile[];
}

export type DeliveryNoteRoutes = {
  /** `deliveryNotes` is what was sent before. */
  AddDeliveryNoteScreen: {
    invoiceData: Invoice;
    deliveryNotes?: DeliveryNote[];
    entryFromDeliveryNotesList?: boolean;
    details?: DeliveryDetails;
  };
  SelectInvoiceForDeliveryNoteScreen: undefined;
  AddDeliveryNoteScreenDetails: {
    invoiceData: Invoice;
    selectedItems: MovedLine<'submittedQuantity'>[];
    entryFromDeliveryNotesList?: boolean;
    details?: DeliveryDetails;
  };
  DeliveryNoteDetailsScreen: { noteData: DeliveryNote; invoiceData?: Invoice };
};

/** What was sent to the customer of an invoice. */
export default stackOf<DeliveryNoteRoutes>({
  AddDeliveryNoteScreen,
  SelectInvoiceForDeliveryNoteScreen,
  AddDeliveryNoteScreenDetails,
  DeliveryNoteDetailsScreen,
});
