import type { Invoice } from '@/api/invoices';
import { createVoucherInfo } from '@/features/deliveries/returns/returnVoucher';
import { returnWorth, type ReturnedGoods } from '@/features/figures/returnWorth';
import { defaultYearOf, storedChart } from '@/local-backend/books/charts';
import { vatAccounts } from '@/local-backend/books/registers';
import { countsInRials, rowsOf, type Business } from '@/local-backend/server/businesses';
import type { Kept } from '@/local-backend/server/records';

/** The voucher that takes back what was billed for goods, as the app sends it. `invoice` is as the app reads it. */
export function returnVoucher(
  business: Kept<Business>,
  invoice: Partial<Invoice>,
  goods: { earlier: readonly ReturnedGoods[]; returned: readonly ReturnedGoods[] },
  facts: { sentDate: number; description: string },
) {
  const { _id: yearId } = defaultYearOf(business);
  const isInRials = countsInRials(business);
  return createVoucherInfo(returnWorth(invoice, { ...goods, isInRials }), {
    companyId: business._id,
    companyFinancialYearId: yearId,
    description: facts.description,
    sentDate: facts.sentDate,
    customerCode: invoice.customerInfo?.accCode,
    paths: storedChart(business._id, yearId),
    vatAccounts: rowsOf(business, vatAccounts),
    isInRials,
  });
}
