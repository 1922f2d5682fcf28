import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type DeliveryNoteRoutes = {
  AddDeliveryNoteScreen: { invoiceData: object; deliveryNotes?: object[]; entryFromDeliveryNotesList?: boolean };
  SelectInvoiceForDeliveryNoteScreen: undefined;
  AddDeliveryNoteScreenDetails: { invoiceData: object; selectedItems: object[]; entryFromDeliveryNotesList?: boolean };
  DeliveryNoteDetailsScreen: { noteData: object; invoiceData?: object };
};

/** What was sent to the customer of an invoice. */
export default stackOf<DeliveryNoteRoutes>({
  AddDeliveryNoteScreen: comingSoon,
  SelectInvoiceForDeliveryNoteScreen: comingSoon,
  AddDeliveryNoteScreenDetails: comingSoon,
  DeliveryNoteDetailsScreen: comingSoon,
});
