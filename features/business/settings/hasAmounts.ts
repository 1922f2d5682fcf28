import type { ApiEnvelope } from '@/core/request/apiRequest';
import { filterSortEstimate } from '@/api/estimates';
import { getFinancialYears } from '@/api/financialYears';
import { filterSortInvoice } from '@/api/invoices';
import { getJournalLedgerList } from '@/api/vouchers';

/** Whether a list has no rows. One that can't be read may have some. */
async function isEmpty<Reply>(
  asked: Promise<ApiEnvelope<Reply> | undefined>,
  rowsOf: (reply: ApiEnvelope<Reply>) => readonly unknown[] | undefined,
) {
  const reply = await asked;
  return Boolean(reply?.success) && rowsOf(reply!)?.length === 0;
}

/** Whether a business has offered, billed or posted anything, or may have. */
export async function hasAmounts(companyId: string): Promise<boolean> {
  const years = await getFinancialYears(companyId);
  if (!years?.success) return true;
  const areEmpty = await Promise.all([
    isEmpty(filterSortInvoice(companyId), ({ data }) => data),
    isEmpty(filterSortEstimate(companyId), ({ data }) => data),
    ...(years.itemInfo ?? []).map(({ _id }) =>
      isEmpty(getJournalLedgerList(companyId, _id), ({ itemInfo }) => itemInfo?.items),
    ),
  ]);
  return areEmpty.includes(false);
}
