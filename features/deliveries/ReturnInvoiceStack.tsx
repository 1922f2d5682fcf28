import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type ReturnInvoiceRoutes = {
  AddReturnInvoiceScreen: { invoiceData: object };
  AddReturnInvoiceScreenDetails: { invoiceData: object; selectedItems: object[]; type: string };
};

/** What a customer gives back of an invoice. */
export default stackOf<ReturnInvoiceRoutes>({
  AddReturnInvoiceScreen: comingSoon,
  AddReturnInvoiceScreenDetails: comingSoon,
});
