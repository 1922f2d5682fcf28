import { observer } from 'mobx-react-lite';
import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DocumentHeading } from '@/features/invoices/shared/details/DocumentHeading';
import { DocumentTotals, PaidRows } from '@/features/invoices/shared/details/DocumentTotals';
import { getPaymentMarks } from '@/features/invoices/shared/invoiceState';
import { InvoiceStateChips } from '@/features/invoices/shared/InvoiceStateChips';
import { toSaleLine } from '@/features/purchases/shared/purchaseRecord';

/** From whom it was bought, how it stands, and what it comes to. */
export const PurchaseSummary = observer(function PurchaseSummary({ purchase }: { purchase: PurchaseInvoice }) {
  const { t } = useTranslation();
  const { createDate, sentDate, dueDate, items } = purchase;
  return (
    <>
      <DocumentHeading
        document={purchase}
        dates={[
          [t('CREATED'), createDate],
          [t('SENT'), sentDate],
          [t('due'), dueDate],
        ]}
      />
      <InvoiceStateChips marks={getPaymentMarks(purchase)} />
      <DocumentTotals document={{ ...purchase, items: items?.map(toSaleLine) }}>
        <PaidRows document={purchase} />
      </DocumentTotals>
    </>
  );
});
