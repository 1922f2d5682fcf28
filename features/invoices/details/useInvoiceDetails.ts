import { useQuery } from '@tanstack/react-query';
import { getInvoiceById, type Invoice } from '@/api/invoices';
import { getPaymentByInvoiceId, type Payment } from '@/api/payments';
import { getInvoiceReturnList, type InvoiceReturn } from '@/api/returns';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useOutdatedLists } from '@/features/documents/details/useOutdatedLists';
import { invoiceKeys } from '@/features/documents/invoiceQueries';
import { withReturnTotals } from '@/features/figures/documentArithmetic';

interface LoadedInvoice {
  invoice: Invoice;
  /** Missing when they could not be loaded. */
  paymentRecords?: Payment[];
  returnedInvoices?: InvoiceReturn[];
}

/** Servers may leave payments and returns out of the invoice. They are then asked for, one after the other. */
async function loadInvoice(companyId: string, invoiceId: string): Promise<LoadedInvoice> {
  const { data: invoice } = await expectSuccess(getInvoiceById(companyId, invoiceId));
  if (!invoice) throw new Error('problem');
  let { paymentRecords, returnFromSaleInvoices: returnedInvoices } = invoice;
  if (!paymentRecords?.length && Number(invoice.payments) > 0) {
    const reply = await getPaymentByInvoiceId(companyId, invoiceId);
    paymentRecords = reply?.success ? reply.items : undefined;
  }
  if (!returnedInvoices?.length) {
    const reply = await getInvoiceReturnList(companyId, invoiceId);
    returnedInvoices = reply?.success ? reply.items : undefined;
  }
  return { invoice, paymentRecords, returnedInvoices };
}

type OpenedInvoice = Partial<Invoice> & { _id: string };

/**
 * An invoice as the opener of its page has it, and then as the server does. It is loaded anew each time the page comes
 * into view.
 */
export function useInvoiceDetails(opened: OpenedInvoice) {
  const companyId = businessStore.selectedBusinessId;
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: [...invoiceKeys.all, 'details', companyId, opened._id],
    enabled: Boolean(companyId && opened._id),
    queryFn: () => loadInvoice(companyId, opened._id),
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });
  useOutdatedLists('invoices', opened._id, data?.invoice, error?.message);
  const invoice = data?.invoice ?? { invoiceNumber: '', ...opened };
  return {
    invoice,
    paymentRecords: data?.paymentRecords,
    returnedInvoices: data?.returnedInvoices && withReturnTotals(invoice, data.returnedInvoices),
    isLoading: isFetching,
    failure: error?.message,
    /** Loads all of it again. */
    reload: refetch,
  };
}

export type PageOfInvoice = ReturnType<typeof useInvoiceDetails>;
