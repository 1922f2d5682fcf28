import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** The purchases' part of the documents' stack. */
export type PurchaseRoutes = {
  AddPurchaseInvoiceScreen: { shouldNavigateToItems?: boolean; invoice?: object } | undefined;
  PurchaseInvoiceScreen: undefined;
  PurchaseInvoiceDetailsScreen: { invoiceDetails: object };
  PurchaseInvoiceArchiveListScreen: undefined;
};

export const purchaseScreens: Screens<PurchaseRoutes> = {
  AddPurchaseInvoiceScreen: comingSoon,
  PurchaseInvoiceScreen: comingSoon,
  PurchaseInvoiceDetailsScreen: comingSoon,
  PurchaseInvoiceArchiveListScreen: comingSoon,
};
