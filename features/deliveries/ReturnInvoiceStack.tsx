import type { Invoice } from '@/api/invoices';
import type { InvoiceReturn } from '@/api/returns';
import { stackOf } from '@/ui/pages/stackOf';
import type { MovedLine } from './quantities/quantities';
import AddReturnInvoiceScreen from './returns/AddReturnInvoiceScreen';
import AddReturnInvoiceScreenDetails from './returns/AddReturnInvoiceScreenDetails';

export type ReturnType = 'RETURN_FROM_SALE' | 'RETURN_FROM_PURCHASE';

/** What the second step asks for. */
export interface ReturnDetails {
  sentDate: number | null;
  description: string;
}

export type ReturnInvoiceRoutes = {
  /** `returnedInvoices` is what came back before. */
  AddReturnInvoiceScreen: {
    invoiceData: Invoice;
    returnedInvoices?: InvoiceReturn[];
    returnType: ReturnType;
    details?: ReturnDetails;
  };
  AddReturnInvoiceScreenDetails: {
    invoiceData: Invoice;
    returnedInvoices?: InvoiceReturn[];
    selectedItems: MovedLine<'returnedQuantity'>[];
    type: ReturnType;
    details?: ReturnDetails;
  };
};

/** What a customer gives back of an invoice. */
export default stackOf<ReturnInvoiceRoutes>({ AddReturnInvoiceScreen, AddReturnInvoiceScreenDetails });
