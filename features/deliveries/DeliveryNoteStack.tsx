import type { DeliveryNote } from '@/api/deliveryNotes';
import type { Invoice } from '@/api/invoices';
import { stackOf } from '@/ui/pages/stackOf';
import AddDeliveryNoteScreen from './notes/AddDeliveryNoteScreen';
import AddDeliveryNoteScreenDetails from './notes/AddDeliveryNoteScreenDetails';
import DeliveryNoteDetailsScreen from './notes/DeliveryNoteDetailsScreen';
import SelectInvoiceForDeliveryNoteScreen from './notes/SelectInvoiceForDeliveryNoteScreen';
import type { MovedLine } from './quantities/quantities';

export type DeliveryNoteRoutes = {
  /** `deliveryNotes` is what was sent before. */
  AddDeliveryNoteScreen: { invoiceData: Invoice; deliveryNotes?: DeliveryNote[]; entryFromDeliveryNotesList?: boolean };
  SelectInvoiceForDeliveryNoteScreen: undefined;
  AddDeliveryNoteScreenDetails: {
    invoiceData: Invoice;
    selectedItems: MovedLine<'submittedQuantity'>[];
    entryFromDeliveryNotesList?: boolean;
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
