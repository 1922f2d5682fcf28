import type { Voucher } from '@/api/vouchers';
import { findNode, slugsOf } from '@/features/accounting/shared/coaTree';
import type { Business } from '@/local-backend/server/businesses';
import type { Kept } from '@/local-backend/server/records';
import { storedChart } from './charts';
import { isOnMoney } from './moneyAccounts';
import { recordOf } from './subLedgers';
import {
  groupLines,
  postedLines,
  postVoucher,
  totalOfVoucher,
  totalsOf,
  vouchers,
  type VoucherDraft,
} from './vouchers';

/** What stood on each account of money, and below it on each record, that has become smaller. */
function moneyBefore(before: Kept<Voucher>, voucher: Kept<Voucher>) {
  const chart = storedChart(before.companyId, before.companyFinancialYearId);
  const moneyOf = (one: Kept<Voucher>) =>
    groupLines(postedLines(one).filter(isOnMoney(chart)), (line) => [...slugsOf(line), line.accountSlug2].join('/'));
  const now = moneyOf(voucher);
  return [...moneyOf(before)].flatMap(([key, lines]) => {
    const [line] = lines;
    const balanceOf = (some: typeof lines) => totalsOf(some, line.defaultDebitCredit).currentBalance;
    const amount = balanceOf(lines);
    if (balanceOf(now.get(key) ?? []) >= amount) return [];
    const account = findNode(chart.generalTypes, slugsOf(line))?.name ?? '';
    return [{ account, record: recordOf(before.companyId, line.accountType, line.accountSlug2 ?? '')?.title, amount }];
  });
}

/**
 * Who has made a voucher smaller, and what stood there before. Else whoever takes money could make the books fit, and nobody
 * would know how much there had been. The total needn't change for that: what is missing in the till can be written down as
 * goods.
 */
function loweredBy(userId: string, before: Kept<Voucher>, voucher: Kept<Voucher>) {
  const totalBefore = totalOfVoucher(before);
  const isSmaller = totalOfVoucher(voucher) < totalBefore;
  const money = moneyBefore(before, voucher);
  const earlier = before.lowered ?? [];
  if (!isSmaller && money.length === 0) return earlier;
  return [...earlier, { by: userId, ...(isSmaller && { totalBefore }), moneyBefore: money }];
}

/** Posts a voucher, or a changed one in its place, as a user has written it, and keeps who that was. */
export function postByHand(
  business: Kept<Business>,
  userId: string,
  draft: VoucherDraft,
  voucherId?: string,
): Kept<Voucher> {
  const before = vouchers.get(voucherId);
  const posted = postVoucher(business, { ...draft, enteredBy: userId }, voucherId);
  return before ? vouchers.put(posted, { lowered: loweredBy(userId, before, posted) }) : posted;
}
