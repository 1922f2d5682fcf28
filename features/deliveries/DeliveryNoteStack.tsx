import type { DeliveryNote } from '@/api/deliveryNotes';
import type { Invoice } from '@/api/invoices';
import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type DeliveryNoteRoutes = {
  AddDeliveryNoteScreen: { invoiceData: Invoice; deliveryNotes?: DeliveryNote[]; entryFromDeliveryNotesList?: boolean };
  SelectInvoiceForDeliveryNoteScreen: undefined;
  AddDeliveryNoteScreenDetails: { invoiceData: Invoice; selectedItems: object[]; entryFromDeliveryNotesList?: boolean };
  DeliveryNoteDetailsScreen: { noteData: DeliveryNote; invoiceData?: Invoice };
};

/** What was sent to the customer of an invoice. */
export default stackOf<DeliveryNoteRoutes>({
  AddDeliveryNoteScreen: comingSoon,
  SelectInvoiceForDeliveryNoteScreen: comingSoon,
  AddDeliveryNoteScreenDetails: comingSoon,
  DeliveryNoteDetailsScreen: comingSoon,
});
