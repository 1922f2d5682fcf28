import { observer } from 'mobx-react-lite';
import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DocumentHeading } from '@/features/documents/details/DocumentHeading';
import { DocumentTotals, PaidRows } from '@/features/documents/details/DocumentTotals';
import { InvoiceStateChips } from '@/features/documents/InvoiceStateChips';
import { getPaymentMarks } from '@/features/figures/invoiceState';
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
      <DocumentTotals document={{ ...purchase, items: items?.map(toSaleLine) }} isPurchase>
        <PaidRows document={purchase} isPurchase />
      </DocumentTotals>
    </>
  );
});
