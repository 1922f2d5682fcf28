import type { CheckStatusUpdate } from '@/api/checks';
import type { PostingRole } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import { findNode, slugsOf } from '@/features/accounting/shared/coaTree';
import { round, sumOf } from '@/features/figures/documentFigures';
import { firstStatuses, nextStatuses, statusesOf, statusRules } from '@/features/treasury/shared/checkSteps';
import { chartOf, defaultYearOf, rolePath, yearsOf } from '@/local-backend/books/charts';
import { openLines } from '@/local-backend/books/people';
import { bankAccounts } from '@/local-backend/books/registers';
import { linesOf, postVoucher, roleLine, totalsOf, type PostedLine } from '@/local-backend/books/vouchers';
import { customers } from '@/local-backend/customers/customers';
import { expenses } from '@/local-backend/expenses';
import { leastAmount, rowOf, rowsOf, type Business } from '@/local-backend/server/businesses';
import { now, today } from '@/local-backend/server/clock';
import { newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { checks, type KeptCheck } from './checks';
import { givenAway, isCheckUsed, isVoucherGone, lifeOf, restOf, statusOf } from './checkUse';
import { invoices } from './invoices';
import { payments, purchasePayments, takeBackPayments } from './payments';

/**
 * The account on which a cheque stands, and how much: in the year in which the business works, also with what the years
 * before have left there, else in the newest. What happens to it after a year is over doesn't belong in that year's books.
 */
function standingOf(business: Kept<Business>, { accCode }: Kept<KeptCheck>) {
  const isOnCheck = ({ accountSlug2 }: PostedLine) => accountSlug2 === String(accCode);
  const { _id: current } = defaultYearOf(business);
  const places: [yearId: string, lines: PostedLine[]][] = [
    [current, openLines(business, current, isOnCheck)],
    ...yearsOf(business)
      .toReversed()
      .map(({ _id }): [string, PostedLine[]] => [_id, linesOf(business._id, _id, isOnCheck)]),
  ];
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
  const { moneyGoes } = statusRules[status];
  if (moneyGoes === 'TO_BANK') {
    if (!bankAccountId) refuse('SERVER_CHECK_WITHOUT_BANK');
    return ['PAYMENT_BANK', rowOf(business, bankAccounts, bankAccountId).accCode];
  }
  if (moneyGoes === 'ON') {
    if (!transferToCustomerId) refuse('SERVER_CHECK_WITHOUT_RECIPIENT');
    return ['PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', rowOf(business, customers, transferToCustomerId).accCode];
  }
  const owed = check.type === 'RECEIVED' ? 'INVOICE_ACCOUNTS_RECEIVABLE' : 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE';
  return [owed, rowOf(business, customers, check.customerId).accCode];
}

interface Holder {
  accCode?: number;
  amount: number;
}

/**
 * Who has got a received cheque, or a part of it: they have nothing in hand once it comes back. An expense needn't name
 * anybody; then the user says who it was, as nothing can be owed to nobody.
 */
const holdersOf = (business: Kept<Business>, uses: ReturnType<typeof givenAway>, chosenId?: string): Holder[] =>
  uses.map(({ voucher, amount }) => {
    const paid = new Set(voucher.voucherItems.map((line) => (line.debitAmount ? line.accountSlug2 : undefined)));
    const people = rowsOf(business, customers).filter(({ accCode }) => paid.has(String(accCode)));
    const named = rowsOf(business, expenses).find(({ voucherId }) => voucherId === voucher._id)?.customerId;
    const holderId = named || (people.length === 1 ? people[0]._id : chosenId);
    return {
      accCode: rowOf(business, customers, holderId ?? refuse('SERVER_CHECK_WITHOUT_RECIPIENT')).accCode,
      amount,
    };
  });

function whyNotInBooks(check: Kept<KeptCheck>) {
  if (!isCheckUsed(check)) return 'SERVER_CHECK_NOT_IN_BOOKS';
  return isVoucherGone(check) ? 'SERVER_CHECK_VOUCHER_DELETED' : 'SERVER_CHECK_SPENT';
}

/** Enters that a cheque goes to where a role leads. What others have got of it first comes back from them. */
function postChange(
  business: Kept<Business>,
  check: Kept<KeptCheck>,
  [role, accCode]: ReturnType<typeof destinationOf>,
  standing: ReturnType<typeof standingOf>,
  holders: readonly Holder[],
  enteredBy?: string,
) {
  const { yearId = defaultYearOf(business)._id, currentBalance = 0, line } = standing ?? {};
  // An account of the year before may be missing in this one.
  const isThere = line && findNode(chartOf(business._id, yearId), slugsOf(line));
  const path = isThere
    ? line
    : rolePath(business._id, yearId, check.type === 'RECEIVED' ? 'PAYMENT_CHECK' : 'OPENING_CHECK_ISSUED');
  const { generalType, subsidiaryType, detailedType, accountSlug } = path;
  const onCheck = { generalType, subsidiaryType, detailedType, accountSlug, accountSlug2: String(check.accCode) };
  const amount = round(Math.abs(currentBalance) + sumOf(holders.map((holder) => holder.amount)));
  const [goesTo, leaves] =
    currentBalance < 0 ? (['CREDIT', 'debitAmount'] as const) : (['DEBIT', 'creditAmount'] as const);
  const { _id: voucherId } = postVoucher(business, {
    companyFinancialYearId: yearId,
    createDate: today(),
    enteredBy,
    type: 'AUTO',
    autoOptions: { module: 'CHECK' },
    description: `${business.settings.lang === 'en' ? 'Cheque' : 'چک'} ${check.number}`,
    voucherItems: [
      ...holders.flatMap((holder) => [
        { ...onCheck, debitAmount: holder.amount },
        roleLine(
          business._id,
          yearId,
          'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE',
          'CREDIT',
          holder.amount,
          holder.accCode,
        ),
      ]),
      roleLine(business._id, yearId, role, goesTo, amount, accCode),
      { ...onCheck, [leaves]: amount },
    ],
  });
  return { voucherId, amount };
}

/** Gives a cheque its next status, and enters in the books what that means for the money. */
export function changeStatus(
  business: Kept<Business>,
  check: Kept<KeptCheck>,
  update: CheckStatusUpdate,
  userId?: string,
) {
  const { status, transferToCustomerId } = update;
  if (!statusesOf(check.type).includes(status)) refuse('SERVER_INPUT_WRONG');
  const life = lifeOf(check);
  const possible = nextStatuses({ ...check, status: statusOf(check, life) });
  if (!possible.includes(status)) refuse(possible.length > 0 ? 'SERVER_CHECK_SPENT' : 'SERVER_CHECK_STATUS_IS_LAST');
  if (firstStatuses[check.type].includes(status)) return checks.put(check, { status, enteredBy: userId });

  const destination = destinationOf(business, check, update);
  const { moneyGoes } = statusRules[status];
  const isBack = moneyGoes === 'BACK';
  const holders = isBack ? holdersOf(business, givenAway(check, life), transferToCustomerId) : [];
  const standing = life.stands === 0 ? undefined : standingOf(business, check);
  if (!standing && holders.length === 0) refuse(whyNotInBooks(check));
  // A cheque is cleared or passed on only as a whole.
  if (!isBack && restOf(check, life) >= leastAmount(business)) refuse('SERVER_CHECK_NOT_WHOLE');
  const { voucherId, amount } = postChange(business, check, destination, standing, holders, userId);
  const owedAgain = isBack ? takeBackPayments(business, check.accCode, voucherId) : [];
  const changed = checks.put(check, {
    status,
    enteredBy: userId,
    lastChange: {
      ...{ voucherId, status: check.status, bankAccountId: check.bankAccountId, owedAgain },
      before: check.lastChange,
    },
    ...(moneyGoes === 'TO_BANK' && {
      clearedVoucherId: voucherId,
      bankAccountId: update.bankAccountId ?? check.bankAccountId,
    }),
    ...(isBack && { bounceReversalVoucherIds: [voucherId] }),
  });
  if (moneyGoes === 'ON') payWithCheque(business, transferToCustomerId!, amount, voucherId);
  return changed;
}

/** Uses a cheque that was passed on to pay its new holder's purchases, the oldest first. */
function payWithCheque(business: Kept<Business>, customerId: string, amount: number, voucherId: string) {
  const times = { date: today(), createDate: now() };
  const payment = { companyId: business._id, invoiceId: '', customerId, method: 'CHECK', amount, voucherId, ...times };
  purchasePayments.put({ ...payment, _id: newId() });
}

/** The books say from or into which bank account a cheque was cleared, also once somebody has put that right there. */
export function followBank(business: Kept<Business>, { _id, voucherItems }: Kept<Voucher>) {
  const check = rowsOf(business, checks).find(({ clearedVoucherId }) => clearedVoucherId === _id);
  const codes = new Set(voucherItems.map(({ accountSlug2 }) => accountSlug2));
  const bank = check && rowsOf(business, bankAccounts).find(({ accCode }) => codes.has(String(accCode)));
  if (bank) checks.put(check, { bankAccountId: bank._id });
}

/** Takes back a change of status whose voucher goes: the cheque is as it was, and what it had paid counts again. */
export function takeBackStatus(business: Kept<Business>, voucherId: string) {
  const check = rowsOf(business, checks).find(({ lastChange }) => lastChange?.voucherId === voucherId);
  if (!check) return;
  const { status, bankAccountId, owedAgain, before } = check.lastChange!;
  const isLost = (id: string) => {
    const payment = payments.get(id) ?? purchasePayments.get(id);
    return !payment || invoices.get(payment.invoiceId)?.deleted;
  };
  if (owedAgain.some(isLost)) refuse('SERVER_CHECK_INVOICE_GONE');
  for (const rows of [payments, purchasePayments]) rows.remove((payment) => payment.voucherId === voucherId);
  const gone = { clearedVoucherId: undefined, bounceReversalVoucherIds: undefined };
  checks.put(check, { status, bankAccountId, lastChange: before, ...gone });
}
