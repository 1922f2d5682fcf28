import { queryOptions } from '@tanstack/react-query';
import { filterSortExpense, filterSortIncome } from '@/api/expenses';
import { getVoucherWithReferenceId, type Voucher, type VoucherReference } from '@/api/vouchers';
import { expectSuccess } from '@/core/request/apiRequest';
import { createFilterString } from '@/ui/lists/filters';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { openVoucherDetails } from './openVoucherDetails';
import { voucherKeys } from './voucherQueries';

/**
 * The vouchers that enter money from outside in the books, and those that hang `together` with them by other lines of a
 * statement. Deleted ones leave it free for another.
 */
export const moneyEntriesQuery = (companyId: string, { module, referenceId }: VoucherReference) =>
  queryOptions({
    queryKey: voucherKeys.ofRecord(companyId, module, referenceId),
    queryFn: async () => {
      const reply = await expectSuccess(getVoucherWithReferenceId(companyId, module, referenceId));
      const entries = (reply.itemInfo ?? []).filter(({ deletedBy }) => !deletedBy);
      return { entries, together: reply.together ?? entries };
    },
    staleTime: 0,
  });

/** The expense or income that has made a voucher. The server can't find it by its id, but by its day and its amount. */
async function findRecord({ _id, companyId, createDate, voucherItems, autoOptions }: Voucher) {
  const getList = { INCOME: filterSortIncome, EXPENSE: filterSortExpense }[autoOptions?.module ?? ''];
  const amount = voucherItems.reduce((sum, line) => sum + (line.creditAmount ?? 0), 0);
  const facts = { dateFrom: createDate, dateTo: createDate, amount };
  const reply = await getList?.(companyId, 0, createFilterString(facts, {}));
  return reply?.items?.find(({ voucherId }) => voucherId === _id);
}

/** Leads to what has entered the money: an expense or an income has a page of its own. */
export async function openMoneyEntry(
  navigation: Pick<AppNavigation, 'navigate'>,
  voucher: Voucher,
  isHere: () => boolean,
) {
  const record = await findRecord(voucher);
  if (!isHere()) return;
  if (!record) openVoucherDetails(navigation, voucher._id, voucher.companyFinancialYearId);
  else if (record.isIncome)
    navigation.navigate('AddIncomeStack', { screen: 'IncomeDetailsScreen', params: { incomeData: record } });
  else navigation.navigate('AddExpenseStack', { screen: 'ExpenseDetailsScreen', params: { expenseData: record } });
}
