import { observer } from 'mobx-react-lite';
import type { Invoice } from '@/api/invoices';
import type { InvoiceReturn } from '@/api/returns';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DocumentHeading } from '@/features/documents/details/DocumentHeading';
import { DocumentTotals, PaidRows } from '@/features/documents/details/DocumentTotals';
import { InvoiceStateChips } from '@/features/documents/InvoiceStateChips';
import { round, sumOf } from '@/features/figures/documentFigures';
import { getInvoiceStateChips } from '@/features/figures/invoiceState';

interface InvoiceSummaryProps {
  invoice: Invoice;
  returnedInvoices?: InvoiceReturn[];
}

/** Whose invoice it is, how it stands, and what it comes to. */
export const InvoiceSummary = observer(function InvoiceSummary({
  invoice,
  returnedInvoices = [],
}: InvoiceSummaryProps) {
  const { t } = useTranslation();
  const { createDate, sentDate, dueDate } = invoice;
  const marks = getInvoiceStateChips(invoice);
  const returned = round(sumOf(returnedInvoices.map(({ totalPrice = 0 }) => totalPrice)));
  return (
    <>
      <DocumentHeading
        document={invoice}
        dates={[
          [t('createDate'), createDate],
          [t('sentDate'), sentDate],
          [t('dueDate'), dueDate],
        ]}
      />
      <InvoiceStateChips marks={returnedInvoices.length ? [...marks, 'HAS_RETURNS'] : marks} />
      <DocumentTotals document={invoice}>
        <PaidRows document={invoice} returned={returned} />
      </DocumentTotals>
    </>
  );
});
