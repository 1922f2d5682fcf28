import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type PdfRoutes = {
  InvoicePdf: { data: object; type: string };
  PdfPreview: { selectedTemplate: string; templateWidth: number; templateHeight: number; shouldBeContinuous?: boolean };
  WebPreview: {
    title: string;
    data: object;
    type: string;
    estimateShareId?: string;
    paymentRecords?: object[];
    deliveryNotes?: object[];
    isFirstInvoice?: boolean;
  };
};

/** A document as it looks on paper. */
export default stackOf<PdfRoutes>({
  InvoicePdf: comingSoon,
  PdfPreview: comingSoon,
  WebPreview: comingSoon,
});
