import type { Check, CheckStatus, CheckStatusUpdate } from '@/api/checks';
import type { PostingRole } from '@/api/chartOfAccounts';
import { defaultYearOf, yearsOf } from '@/local-backend/books/charts';
import { openLines } from '@/local-backend/books/people';
import { bankAccounts } from '@/local-backend/books/registers';
import { linesOf, post, roleLine, totalsOf, vouchers, type PostedLine } from '@/local-backend/books/vouchers';
import { customers } from '@/local-backend/customers/customers';
import { rowOf, type Business } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import type { Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { checkOf, checks, type KeptCheck } from './checks';
import { takeBackPayments } from './payments';

/** With these a cheque stands in the books as it was entered. */
export const firstStatuses: Record<Check['type'], CheckStatus[]> = {
  RECEIVED: ['RECEIVED', 'SENT_TO_BANK'],
  ISSUED: ['ISSUED', 'DELIVERED'],
};

/** These take it out of the books, and nothing comes after them. */
const lastStatuses: Record<Check['type'], CheckStatus[]> = {
  RECEIVED: ['CLEARED', 'BOUNCED', 'CANCELLED', 'TRANSFERRED'],
  ISSUED: ['CLEARED', 'BOUNCED', 'CANCELLED'],
};

export const statusesOf = (type: Check['type']) => [...firstStatuses[type], ...lastStatuses[type]];

const isOver = ({ type, status }: Kept<KeptCheck>) => lastStatuses[type].includes(status);

/** The account on which a cheque stands, and how much: in the year in which the business works, else in the newest. */
function standingOf(business: Kept<Business>, { accCode }: Kept<KeptCheck>) {
  const isOnCheck = ({ accountSlug2 }: PostedLine) => accountSlug2 === String(accCode);
  const { _id: current } = defaultYearOf(business);
  const others = yearsOf(business).map(({ _id }) => _id);
  const places: [yearId: string, lines: PostedLine[]][] = [...new Set([current, ...others.toReversed()])].map(
    (yearId) => [yearId, linesOf(business._id, yearId, isOnCheck)],
  );
  // The year before may be closed while this one has no opening yet.
  places.push([current, openLines(business, current, isOnCheck)]);
  for (const [yearId, lines] of places) {
    const { currentBalance } = totalsOf(lines, 'DEBIT');
    if (currentBalance !== 0) return { yearId, line: lines[lines.length - 1], currentBalance };
  }
  return undefined;
}

/** Where the amount goes: to the bank, back to the person of the cheque, or to whom it was passed on. */
function destinationOf(
  business: Kept<Business>,
  check: Kept<KeptCheck>,
  { status, bankAccountId = check.bankAccountId, transferToCustomerId }: CheckStatusUpdate,
): [role: PostingRole, accCode: number | undefined] {
  if (status === 'CLEARED') {
    if (!bankAccountId) refuse('SERVER_CHECK_WITHOUT_BANK');
    return ['PAYMENT_BANK', rowOf(business, bankAccounts, bankAccountId).accCode];
  }
  if (status === 'TRANSFERRED') {
    if (!transferToCustomerId) refuse('SERVER_CHECK_WITHOUT_RECIPIENT');
    return ['PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', rowOf(business, customers, transferToCustomerId).accCode];
  }
  const owed = check.type === 'RECEIVED' ? 'INVOICE_ACCOUNTS_RECEIVABLE' : 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE';
  return [owed, rowOf(business, customers, check.customerId).accCode];
}

/** Gives a cheque its next status, and enters in the books what that means for the money. */
export function changeStatus(business: Kept<Business>, check: Kept<KeptCheck>, update: CheckStatusUpdate) {
  const { status } = update;
  if (!statusesOf(check.type).includes(status)) refuse('SERVER_INPUT_WRONG');
  if (isOver(check)) refuse('SERVER_CHECK_STATUS_IS_LAST');
  if (firstStatuses[check.type].includes(status)) return checks.put(check, { status });

  const destination = destinationOf(business, check, update);
  const { yearId, line, currentBalance } = standingOf(business, check) ?? refuse('SERVER_CHECK_NOT_IN_BOOKS');
  const { generalType, subsidiaryType, detailedType, accountSlug, accountSlug2 } = line;
  const amount = Math.abs(currentBalance);
  const [goesTo, leaves] =
    currentBalance > 0 ? (['DEBIT', 'creditAmount'] as const) : (['CREDIT', 'debitAmount'] as const);
  const { _id: voucherId } = post(business, {
    companyFinancialYearId: yearId,
    createDate: now(),
    type: 'AUTO',
    autoOptions: { module: 'CHECK' },
    description: `${business.settings.lang === 'en' ? 'Cheque' : 'چک'} ${check.number}`,
    voucherItems: [
      roleLine(business._id, yearId, destination[0], goesTo, amount, destination[1]),
      { ...{ generalType, subsidiaryType, detailedType, accountSlug, accountSlug2 }, [leaves]: amount },
    ],
  });
  const isBack = status === 'BOUNCED' || status === 'CANCELLED';
  if (isBack) takeBackPayments(business, check.accCode, voucherId);
  return checks.put(check, {
    status,
    ...(status === 'CLEARED' && {
      clearedVoucherId: voucherId,
      bankAccountId: update.bankAccountId ?? check.bankAccountId,
    }),
    ...(isBack && { bounceReversalVoucherIds: [voucherId] }),
  });
}

/** A payment stays once its cheque has gone on: without it the cheques in the books would come to less than nothing. */
export function keepIfCheckMovedOn(business: Kept<Business>, voucherId: string | undefined) {
  const lines = vouchers.get(voucherId)?.voucherItems ?? [];
  const used = lines.map(({ accountSlug2 }) => accountSlug2 && checkOf(business, accountSlug2));
  if (used.some((check) => check && isOver(check))) refuse('SERVER_CHECK_MOVED_ON');
}
