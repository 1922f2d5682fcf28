import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** What the documents' stack shows of payments. */
export type PurchasePaymentRoutes = {
  AddPurchasePaymentScreen: { invoiceData: PurchaseInvoice };
};

export const purchasePaymentScreens: Screens<PurchasePaymentRoutes> = {
  AddPurchasePaymentScreen: lazyScreen(
    () => import('@/features/purchases/details/AddPurchasePaymentScreen'),
    'ADD_PURCHASE_INVOICE_PAYMENT',
  ),
};
