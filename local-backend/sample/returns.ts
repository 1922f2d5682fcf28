import type { Invoice } from '@/api/invoices';
import type { InvoiceReturnBody } from '@/api/returns';
import { createVoucherInfo } from '@/features/deliveries/returns/returnVoucher';
import { returnWorth } from '@/features/figures/returnWorth';
import { defaultYearOf, storedChart } from '@/local-backend/books/charts';
import { vatAccounts } from '@/local-backend/books/registers';
import { rowsOf, type Business } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import type { Kept } from '@/local-backend/server/records';

/** What the app sends when some pieces of an invoice's line come back. `invoice` is as the app reads it. */
export function returnOf(
  business: Kept<Business>,
  invoice: Partial<Invoice> & { _id: string },
  { indexId = 0, returnedQuantity = 1, sentDate = now(), description = 'بسته‌بندی آسیب دیده بود.' } = {},
) {
  const { _id: invoiceId, items = [], customerInfo, returnFromSaleInvoices = [] } = invoice;
  const { _id: yearId } = defaultYearOf(business);
  const isInRials = business.settings.currencyCode === 'IRR';
  const returned = [{ ...items[indexId], indexId, returnedQuantity }];
  const earlier = returnFromSaleInvoices.flatMap((one) => one.items);
  const voucherInfo = createVoucherInfo(returnWorth(invoice, { earlier, returned, isInRials }), {
    companyId: business._id,
    companyFinancialYearId: yearId,
    description,
    sentDate,
    customerCode: customerInfo?.accCode,
    paths: storedChart(business._id, yearId),
    vatAccounts: rowsOf(business, vatAccounts),
    isInRials,
  });
  return {
    invoiceId,
    items: returned,
    sentDate,
    description,
    type: 'RETURN_FROM_SALE',
    voucherInfo,
  } satisfies InvoiceReturnBody;
}
