import type { Invoice } from '@/api/invoices';
import type { InvoiceReturn } from '@/api/returns';
import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type ReturnInvoiceRoutes = {
  /** `returnedInvoices` is what came back before. */
  AddReturnInvoiceScreen: {
    invoiceData: Invoice;
    returnedInvoices?: InvoiceReturn[];
    returnType: 'RETURN_FROM_SALE' | 'RETURN_FROM_PURCHASE';
  };
  AddReturnInvoiceScreenDetails: { invoiceData: Invoice; selectedItems: object[]; type: string };
};

/** What a customer gives back of an invoice. */
export default stackOf<ReturnInvoiceRoutes>({
  AddReturnInvoiceScreen: comingSoon,
  AddReturnInvoiceScreenDetails: comingSoon,
});
