import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** The invoices' part of the documents' stack. */
export type InvoiceRoutes = {
  AddInvoiceScreen: { shouldNavigateToItems?: boolean; invoice?: object } | undefined;
  InvoiceDetailsScreen: { invoiceDetails: object; isFirstInvoice?: boolean; showShareModal?: boolean };
  InvoicesScreen: undefined;
  InvoiceArchiveListScreen: undefined;
};

export const invoiceScreens: Screens<InvoiceRoutes> = {
  AddInvoiceScreen: comingSoon,
  InvoiceDetailsScreen: comingSoon,
  InvoicesScreen: comingSoon,
  InvoiceArchiveListScreen: comingSoon,
};
