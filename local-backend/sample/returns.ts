import type { Invoice } from '@/api/invoices';
import type { InvoiceReturnBody } from '@/api/returns';
import { returnVoucher } from '@/local-backend/documents/returnPosting';
import type { Business } from '@/local-backend/server/businesses';
import { today } from '@/local-backend/server/clock';
import type { Kept } from '@/local-backend/server/records';

/** What the app sends when some pieces of an invoice's line come back. `invoice` is as the app reads it. */
export function returnOf(
  business: Kept<Business>,
  invoice: Partial<Invoice> & { _id: string },
  { indexId = 0, returnedQuantity = 1, sentDate = today(), description = 'بسته‌بندی آسیب دیده بود.' } = {},
) {
  const { _id: invoiceId, items = [], returnFromSaleInvoices = [] } = invoice;
  const returned = [{ ...items[indexId], indexId, returnedQuantity }];
  const earlier = returnFromSaleInvoices.flatMap((one) => one.items);
  return {
    invoiceId,
    items: returned,
    sentDate,
    description,
    type: 'RETURN_FROM_SALE',
    voucherInfo: returnVoucher(business, invoice, { earlier, returned }, { sentDate, description }),
  } satisfies InvoiceReturnBody;
}
