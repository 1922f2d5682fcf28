import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import type { DocumentForm } from '@/features/documents/editor/documentForm';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** The purchases' part of the documents' stack. */
export type PurchaseRoutes = {
  /** `purchaseInvoice` is one as the server gave it, or a draft; `isDuplicate` begins a new one like it. */
  AddPurchaseInvoiceScreen:
    | { purchaseInvoice?: PurchaseInvoice | DocumentForm; isDuplicate?: boolean; shouldNavigateToItems?: boolean }
    | undefined;
  PurchaseInvoiceScreen: undefined;
  PurchaseInvoiceDetailsScreen: { invoiceDetails: PurchaseInvoice };
  PurchaseInvoiceArchiveListScreen: undefined;
  AddPurchasePaymentScreen: { invoiceData: PurchaseInvoice };
};

export const purchaseScreens: Screens<PurchaseRoutes> = {
  AddPurchaseInvoiceScreen: lazyScreen(() => import('./editor/AddPurchaseInvoiceScreen'), 'ADD_PURCHASE_INVOICE'),
  PurchaseInvoiceScreen: lazyScreen(() => import('./list/PurchaseInvoiceScreen'), 'PURCHASE_INVOICES'),
  PurchaseInvoiceDetailsScreen: lazyScreen(() => import('./details/PurchaseInvoiceDetailsScreen'), 'PURCHASE_INVOICE'),
  PurchaseInvoiceArchiveListScreen: lazyScreen(
    () => import('./list/PurchaseInvoiceArchiveListScreen'),
    'PURCHASE_INVOICES_ARCHIVE',
  ),
  AddPurchasePaymentScreen: lazyScreen(
    () => import('./details/AddPurchasePaymentScreen'),
    'ADD_PURCHASE_INVOICE_PAYMENT',
  ),
};
