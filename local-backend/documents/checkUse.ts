import type { AccountLevels } from '@/api/chartOfAccounts';
import type { CheckStatus } from '@/api/checks';
import type { Voucher } from '@/api/vouchers';
import type { AccountSide } from '@/core/stores/types';
import { round, sumOf } from '@/features/figures/documentFigures';
import { findNode, slugsOf } from '@/features/accounting/shared/coaTree';
import { yearsInOrder } from '@/features/accounting/shared/years/yearsBefore';
import { firstStatuses } from '@/features/treasury/shared/checkSteps';
import { allYearsOf, chartOf, defaultYearOf } from '@/local-backend/books/charts';
import { openLines } from '@/local-backend/books/people';
import { bankAccounts } from '@/local-backend/books/registers';
import {
  groupLines,
  isOpening,
  type PostedLine,
  totalsOf,
  vouchersNaming,
  watchVouchers,
} from '@/local-backend/books/vouchers';
import { customers } from '@/local-backend/customers/customers';
import { expenses } from '@/local-backend/expenses';
import { businesses, rowsOf, type Business } from '@/local-backend/server/businesses';
import { filePath } from '@/local-backend/server/files';
import type { Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { checkOf, checks, type KeptCheck } from './checks';
import { payments, purchasePayments } from './payments';

/*
 * What a cheque may still be used for. It comes into the books with at most its amount, leaves them with at most what stands
 * there, and stays as it is once it was cleared, passed on or returned. Every voucher is looked at, so the rule holds for
 * payments, expenses, opening balances and what is written by hand alike.
 */

/** Whether a cheque was cleared, passed on or returned, and can't be used any more. */
export const isOver = ({ type, status }: Pick<KeptCheck, 'type' | 'status'>) => !firstStatuses[type].includes(status);

type KeptVoucher = Kept<Voucher>;

const hasPayment = ({ _id }: KeptVoucher) =>
  [payments, purchasePayments].some((rows) => rows.by('voucherId', _id).length > 0);

const codesIn = (voucher: KeptVoucher | undefined) =>
  new Set(voucher?.voucherItems.map(({ accountSlug2 }) => String(accountSlug2)));

/**
 * The vouchers that name a cheque. A payment or an expense was made with its cheque even if somebody has deleted its
 * voucher.
 */
const vouchersOf = ({ companyId, accCode }: Kept<KeptCheck>) =>
  vouchersNaming(companyId, accCode).filter(
    (voucher) => !voucher.deletedBy || hasPayment(voucher) || expenses.by('voucherId', voucher._id).length > 0,
  );

export const isCheckUsed = (check: Kept<KeptCheck>) => vouchersOf(check).length > 0;

/** Whether a payment or an expense names a cheque that nothing in the books names any more. */
export const isVoucherGone = (check: Kept<KeptCheck>) => vouchersOf(check).every(({ deletedBy }) => deletedBy);

/** The side on which cheques of a type stand: received ones are owed to the business, issued ones by it. */
const sideOf = ({ type }: Kept<KeptCheck>): AccountSide => (type === 'RECEIVED' ? 'DEBIT' : 'CREDIT');

/** How much of a cheque vouchers bring into the books, and how much they take out. What passes through one does neither. */
function movedBy(list: readonly KeptVoucher[], check: Kept<KeptCheck>) {
  const grown = list.map(({ voucherItems }) => {
    const lines = voucherItems.filter(({ accountSlug2 }) => accountSlug2 === String(check.accCode));
    const debit = sumOf(lines.map(({ debitAmount, creditAmount }) => (debitAmount ?? 0) - (creditAmount ?? 0)));
    return round(sideOf(check) === 'DEBIT' ? debit : -debit);
  });
  const sumAbove0 = (amounts: number[]) => round(sumOf(amounts.map((amount) => Math.max(0, amount))));
  return { came: sumAbove0(grown), went: sumAbove0(grown.map((amount) => -amount)) };
}

/** The place of the voucher's year among the business's years. */
const yearNumberOf = ({ companyId, companyFinancialYearId }: KeptVoucher) =>
  yearsInOrder(allYearsOf(businesses.get(companyId)!)).findIndex(({ _id }) => _id === companyFinancialYearId);

/** How much of a cheque has come into the books in all years, how much of it stands there, and what took the rest out. */
export function lifeOf(check: Kept<KeptCheck>, named: readonly KeptVoucher[] = vouchersOf(check)) {
  const entered = named.filter(({ voucherKind }) => voucherKind !== 'CLOSING_BALANCE');
  const first = Math.min(...entered.map(yearNumberOf));
  // Of the openings only the first year's counts: later ones repeat what stands there already.
  const counted = entered.filter((voucher) => !isOpening(voucher) || yearNumberOf(voucher) === first);
  const standing = counted.filter(({ deletedBy }) => !deletedBy);
  const { came, went } = movedBy(standing, check);
  const uses = standing
    .map((voucher) => ({ voucher, amount: movedBy([voucher], check).went }))
    .filter(({ amount }) => amount > 0);
  return { came: movedBy(counted, check).came, stands: round(came - went), went, uses };
}

type Life = ReturnType<typeof lifeOf>;

/** How much of a cheque hasn't come into the books yet. */
export const restOf = (check: Kept<KeptCheck>, { came }: Life) => Math.max(0, round(check.amount - came));

/** Whether a voucher brings a received cheque's money to a bank account of the business, or takes an issued one's from there. */
function isByBank({ companyId, voucherItems }: KeptVoucher, check: Kept<KeptCheck>) {
  const side = sideOf(check) === 'DEBIT' ? 'debitAmount' : 'creditAmount';
  const codes = new Set(voucherItems.filter((line) => line[side]).map(({ accountSlug2 }) => accountSlug2));
  return rowsOf({ _id: companyId }, bankAccounts).some(({ accCode }) => codes.has(String(accCode)));
}

/** By which vouchers others have got a received cheque or a part of it, and how much. */
export const givenAway = (check: Kept<KeptCheck>, { uses }: Life) =>
  check.type === 'RECEIVED' ? uses.filter(({ voucher }) => !isByBank(voucher, check)) : [];

/**
 * How far a cheque has come. Nobody says so of one that an expense or a voucher written by hand has used: once nothing is
 * left of it, it was passed on, or cleared if the bank has its money.
 */
export function statusOf(check: Kept<KeptCheck>, { went, uses }: Life = lifeOf(check)): CheckStatus {
  if (isOver(check) || went < round(check.amount)) return check.status;
  if (uses.every(({ voucher }) => isByBank(voucher, check))) return 'CLEARED';
  return check.type === 'RECEIVED' ? 'TRANSFERRED' : check.status;
}

/** How much can still be entered on each side of a cheque's account. */
function roomOf(check: Kept<KeptCheck>, life: Life): Record<AccountSide, number> {
  const [rest, standing] = isOver(check) ? [0, 0] : [restOf(check, life), Math.max(0, life.stands)];
  return sideOf(check) === 'DEBIT' ? { DEBIT: rest, CREDIT: standing } : { DEBIT: standing, CREDIT: rest };
}

/** The account on which vouchers have entered a cheque: the default one may have changed since. */
function accountOf(check: Kept<KeptCheck>, named: readonly KeptVoucher[]): AccountLevels | undefined {
  const side = sideOf(check) === 'DEBIT' ? 'debitAmount' : 'creditAmount';
  const entered = named
    .flatMap(({ deletedBy, voucherItems }) => (deletedBy ? [] : voucherItems))
    .findLast((line) => line.accountSlug2 === String(check.accCode) && line[side]);
  if (!entered) return undefined;
  const { generalType, subsidiaryType, detailedType, accountSlug } = entered;
  return { generalType, subsidiaryType, detailedType, accountSlug };
}

/** Reads cheques of a business as the app gets them. */
export function checkReader(business: Kept<Business>, origin: string) {
  const chart = chartOf(business._id, defaultYearOf(business)._id);
  return ({ lastChange: _lastChange, ...check }: Kept<KeptCheck>) => {
    const related = vouchersOf(check);
    const life = lifeOf(check, related);
    const customer = customers.get(check.customerId);
    const account = accountOf(check, related);
    return {
      ...(check as KeptCheck),
      status: statusOf(check, life),
      // One of the year before may be missing in this one.
      account: account && findNode(chart, slugsOf(account)) ? account : undefined,
      customerDisplayName: customer?.customerDisplayName ?? check.customerDisplayName,
      customerAccCode: customer?.accCode,
      bankAccountDisplayName: bankAccounts.get(check.bankAccountId)?.accountName,
      attachments: check.attachments?.map((id) => origin + filePath(id)),
      attachmentIds: [...(check.attachments ?? [])],
      voucherId: related.at(0)?._id,
      relatedVoucherCount: related.length,
      room: roomOf(check, life),
    };
  };
}

/** Tells what stands on cheques in the year of a voucher, with what the years before have left there. */
function standingsIn({ companyId, companyFinancialYearId }: KeptVoucher) {
  const business = businesses.get(companyId)!;
  const isOnCheck = ({ accountSlug2 }: PostedLine) => checkOf(business, accountSlug2) !== undefined;
  const lines = groupLines(openLines(business, companyFinancialYearId, isOnCheck), (line) => line.accountSlug2!);
  return (check: Kept<KeptCheck>) => totalsOf(lines.get(String(check.accCode)) ?? [], sideOf(check)).currentBalance;
}

/** Refuses vouchers that use a cheque in a way that isn't possible any more. Unchanged lines are accepted. */
function keepCheckSound(check: Kept<KeptCheck>, voucher: KeptVoucher, before: KeptVoucher | undefined) {
  const [now, then] = [voucher, before].map((one) => movedBy(one && !one.deletedBy ? [one] : [], check));
  if (now.came === then.came && now.went === then.went) return;
  const isNew = !then.came && !then.went;
  if (isOpening(voucher)) {
    // The opening takes over the whole cheque, or what earlier years have left of it.
    const earlier = vouchersOf(check).filter((one) => yearNumberOf(one) < yearNumberOf(voucher));
    const whole = earlier.length > 0 ? lifeOf(check, earlier).stands : round(check.amount);
    if (![0, whole].includes(round(now.came - now.went))) {
      refuse(whole > 0 ? 'SERVER_CHECK_OPENING_AMOUNT' : 'SERVER_CHECK_OVER');
    }
    if (standingsIn(voucher)(check) < 0) refuse('SERVER_CHECK_MOVED_ON');
    if (earlier.length > 0) return;
  } else {
    if (isOver(check)) refuse(isNew ? 'SERVER_CHECK_OVER' : 'SERVER_CHECK_MOVED_ON');
    if (!isNew && !voucher.deletedBy && hasPayment(voucher)) refuse('SERVER_CHECK_OF_PAYMENT');
  }
  const { came, stands } = lifeOf(check);
  if (now.came > then.came && came > round(check.amount)) refuse('SERVER_CHECK_TOO_SMALL');
  const more = now.came - now.went - (then.came - then.went);
  if (stands >= 0 || more >= 0) return;
  if (!isNew) refuse('SERVER_CHECK_MOVED_ON');
  refuse(round(stands - more) > 0 ? 'SERVER_CHECK_TOO_SMALL' : 'SERVER_CHECK_NOT_IN_BOOKS');
}

watchVouchers((voucher, before) => {
  if (voucher.voucherKind === 'CLOSING_BALANCE') return;
  const business = { _id: voucher.companyId };
  for (const code of new Set([...codesIn(voucher), ...codesIn(before)])) {
    const check = checkOf(business, code);
    if (check) keepCheckSound(check, voucher, before);
  }
  if (!isOpening(voucher) || before) return;
  // What the year before has left stands in a year only until this has an opening balance.
  const standingOf = standingsIn(voucher);
  if (rowsOf(business, checks).some((check) => standingOf(check) < 0)) refuse('SERVER_CHECK_LEFT_OUT');
});
