import type { Voucher } from '@/api/vouchers';
import { findNode, slugsOf } from '@/features/accounting/shared/coaTree';
import { writtenBy, type Business } from '@/local-backend/server/businesses';
import type { Kept } from '@/local-backend/server/records';
import { storedChart } from './charts';
import { openLines } from './people';
import { recordOf } from './subLedgers';
import {
  groupLines,
  isOpening,
  isTemporary,
  postedLines,
  postVoucher,
  totalOfVoucher,
  totalsOf,
  vouchers,
  type PostedLine,
  type VoucherDraft,
} from './vouchers';

/** Whether a line says what the business has or owes, or whose it is. VAT follows from the rest. */
const isOwnedOrOwed = (line: PostedLine) => line.accountType !== 'VAT' && !isTemporary(line);

const byRecord = (lines: readonly PostedLine[]) =>
  groupLines(lines.filter(isOwnedOrOwed), (line) => [...slugsOf(line), line.accountSlug2].join('/'));

/**
 * Posts a voucher, or a changed one in its place, as a user has written it. It keeps who that was and, where there is less
 * since of what the business has or of a debt, what stood there: else whoever takes money could make the books fit, and nobody
 * would know how much there had been. The total needn't change for that, as what is missing in the till can be written down as
 * rent. An opening balance stands in the place of what the year before has left.
 */
export function postByHand(
  business: Kept<Business>,
  userId: string,
  draft: VoucherDraft,
  voucherId?: string,
): Kept<Voucher> {
  const before = vouchers.get(voucherId);
  const openedYearId = isOpening(draft) && draft.companyFinancialYearId;
  const carried = openedYearId ? openLines(business, openedYearId, () => true).filter((line) => !line.voucherId) : [];
  const voucher = postVoucher(business, { ...draft, ...writtenBy(userId, before) }, voucherId);

  if (!before && carried.length === 0) return voucher;

  const chart = storedChart(business._id, voucher.companyFinancialYearId);
  const stood = byRecord([...(before ? postedLines(before) : []), ...carried]);
  const stands = byRecord(postedLines(voucher));
  const moneyBefore = [...new Map([...stands, ...stood])].flatMap(([key, [line]]) => {
    const [amount, now] = [stood, stands].map(
      (groups) => totalsOf(groups.get(key) ?? [], line.defaultDebitCredit).currentBalance,
    );
    // More in the till is no loss. What is owed may be a colleague's wages, or below 0 what somebody has taken.
    if (now === amount || (now > amount && line.defaultDebitCredit === 'DEBIT')) return [];
    const account = findNode(chart.generalTypes, slugsOf(line))?.name ?? '';
    return { account, record: recordOf(business._id, line.accountType, line.accountSlug2 ?? '')?.title, amount };
  });
  const totalBefore = before && totalOfVoucher(before);
  const isSmaller = totalBefore !== undefined && totalOfVoucher(voucher) < totalBefore;
  if (!isSmaller && moneyBefore.length === 0) return voucher;
  const lowered = { by: userId, ...(isSmaller && { totalBefore }), moneyBefore };
  return vouchers.put(voucher, { lowered: [...(voucher.lowered ?? []), lowered] });
}
