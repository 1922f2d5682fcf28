import { observer } from 'mobx-react-lite';
import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DatesLine } from '@/features/invoices/shared/details/DatesLine';
import { DocumentTotals, PaidRows } from '@/features/invoices/shared/details/DocumentTotals';
import { getPaymentMarks } from '@/features/invoices/shared/invoiceState';
import { InvoiceStateChips } from '@/features/invoices/shared/InvoiceStateChips';
import { toSaleLine } from '@/features/purchases/shared/purchaseRecord';
import { AppText } from '@/ui/text/AppText';

/** From whom it was bought, how it stands, and what it comes to. */
export const PurchaseSummary = observer(function PurchaseSummary({ purchase }: { purchase: PurchaseInvoice }) {
  const { t } = useTranslation();
  const { customerInfo, referenceNumber, createDate, sentDate, dueDate, items } = purchase;
  return (
    <>
      <AppText accessibilityRole="header" style={{ fontSize: 18, lineHeight: 30, fontWeight: '900' }}>
        {[customerInfo?.customerDisplayName, referenceNumber && `(${referenceNumber})`].filter(Boolean).join(' ')}
      </AppText>
      <DatesLine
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
