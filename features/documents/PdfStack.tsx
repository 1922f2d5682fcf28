import type { DeliveryNote } from '@/api/deliveryNotes';
import type { Estimate } from '@/api/estimates';
import type { CustomerDocument, Invoice } from '@/api/invoices';
import type { Payment } from '@/api/payments';
import { InvoiceAppearanceScreen } from './paper/InvoiceAppearanceScreen';
import { PdfPreviewScreen } from './paper/PdfPreviewScreen';
import { WebPreviewScreen } from './paper/WebPreviewScreen';
import { stackOf } from '@/ui/pages/stackOf';

/** What the web app draws. */
export type PrintedType = 'INVOICE' | 'ESTIMATE';

/** An invoice or an estimate, or one that has not been saved yet. */
export type PrintedDocument = Omit<CustomerDocument, '_id'> & { _id?: string } & Partial<
    Pick<Invoice, 'invoiceNumber' | 'credit' | 'returnFromSaleInvoices'> & { state: (Invoice | Estimate)['state'] }
  >;

export type PdfRoutes = {
  InvoicePdf: { data: PrintedDocument; type: PrintedType };
  /** `selectedTemplate` is a page as HTML, of a size in points. */
  PdfPreview: { selectedTemplate: string; templateWidth: number; templateHeight: number; shouldBeContinuous?: boolean };
  WebPreview: {
    title?: string;
    data: PrintedDocument;
    type: PrintedType;
    estimateShareId?: string | null;
    paymentRecords?: Payment[];
    deliveryNotes?: DeliveryNote[];
    isFirstInvoice?: boolean;
  };
};

/** A document as it looks on paper. */
export default stackOf<PdfRoutes>({
  InvoicePdf: InvoiceAppearanceScreen,
  PdfPreview: PdfPreviewScreen,
  WebPreview: WebPreviewScreen,
});
