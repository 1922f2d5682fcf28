import type { Invoice } from '@/api/invoices';
import { businessStore } from '@/core/stores/business';
import type { DocumentForm } from '@/features/documents/editor/documentForm';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** The invoices' part of the documents' stack. */
export type InvoiceRoutes = {
  /** `invoice` is one as the server gave it, or a draft; `isDuplicate` begins a new one like it. */
  AddInvoiceScreen:
    | { invoice?: Invoice | DocumentForm; isDuplicate?: boolean; shouldNavigateToItems?: boolean }
    | undefined;
  /** The id alone is enough: the page loads the invoice. */
  InvoiceDetailsScreen: {
    invoiceDetails: Partial<Invoice> & { _id: string };
    isFirstInvoice?: boolean;
    showShareModal?: boolean;
  };
  InvoicesScreen: undefined;
  InvoiceArchiveListScreen: undefined;
};

export const invoiceScreens: Screens<InvoiceRoutes> = {
  AddInvoiceScreen: guardedScreen(
    () => businessStore.hasAuthority('CREATE_INVOICE'),
    lazyScreen(() => import('./editor/AddInvoiceScreen')),
  ),
  InvoiceDetailsScreen: lazyScreen(() => import('./details/InvoiceDetailsScreen')),
  InvoicesScreen: lazyScreen(() => import('./list/InvoicesScreen'), 'INVOICES'),
  InvoiceArchiveListScreen: lazyScreen(() => import('./list/InvoiceArchiveListScreen'), 'INVOICES_ARCHIVE'),
};
