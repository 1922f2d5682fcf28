import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** What the documents' stack shows of payments. */
export type PurchasePaymentRoutes = {
  AddPurchasePaymentScreen: { invoiceData: PurchaseInvoice };
};

export const purchasePaymentScreens: Screens<PurchasePaymentRoutes> = {
  AddPurchasePaymentScreen: comingSoon,
};
