import type { PaymentStatus } from '@/api/gateway';
import type { VoucherReference } from '@/api/vouchers';
import { ofOnlinePayment, ofStatementLine } from '@/features/accounting/shared/vouchers/references';
import { bankLines, BANKS_OWN_DEPOSIT, moveMoney } from '@/local-backend/bank/ledger';
import { ibanOf } from '@/local-backend/bank/numbers';
import { MINUTE, now, tehranDay, tehranMidnight } from '@/local-backend/server/clock';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { gatewayPayments, type PaymentEntry } from './payments';
import { lacksDeposit, terminals, type Terminal } from './terminals';

/** What the bank has paid out to a business for one day. Its amounts are added up from the payments. */
interface SettlementEntry {
  _id: string;
  companyId: string;
  createdAt: number;
  status: PaymentStatus;
  depositNumber: string;
  /** The movement by which the bank has paid it. */
  referenceNumber?: string;
}

export const settlements = collection<SettlementEntry>('gatewaySettlements');

/** Whether the money has reached the business. A provider settles each night; the bank's settlements are kept here. */
export const isSettled = ({ terminalId, settlementId, createDate, status }: Kept<PaymentEntry>) =>
  terminals.get(terminalId)?.type === 'SHARED'
    ? settlements.get(settlementId)?.status === 'PAID'
    : status === 'PAID' && tehranDay(createDate) < tehranDay();

/** How long after midnight the bank settles. */
const SETTLED_AFTER = 60 * MINUTE;

export const paymentsIn = ({ _id }: { _id: string }) =>
  gatewayPayments.filter(({ settlementId }) => settlementId === _id);

/** As the app reads it. */
export function toReadSettlement(settlement: Kept<SettlementEntry>) {
  const { _id, createdAt, status, depositNumber } = settlement;
  const settled = paymentsIn(settlement);
  const amount = settled.reduce((sum, payment) => sum + payment.amount, 0);
  const totalTransactionFee = settled.reduce((sum, payment) => sum + payment.transactionFee, 0);
  return {
    _id,
    createdAt,
    status,
    amount,
    count: settled.length,
    totalTransactionFee,
    totalNetAmount: amount - totalTransactionFee,
    settlementIBAN: ibanOf(depositNumber),
  };
}

/**
 * What else is the same money, so that whoever has entered the one in the books has entered the other: a settlement comes
 * into its deposit as one line for all its payments, and a transfer between two deposits of a business is a line in each.
 */
export function sameMoney({ module, referenceId }: VoucherReference): VoucherReference[] {
  if (module === 'NEOBANK_TRANSACTION') {
    const line = bankLines.get(referenceId);
    if (!line) return [];
    const settlement = settlements.find(({ referenceNumber }) => referenceNumber === line.referenceNumber);
    const otherSide = bankLines.filter(
      ({ referenceNumber, amount }) => referenceNumber === line.referenceNumber && amount === -line.amount,
    );
    return [
      ...otherSide.map(({ _id }) => ofStatementLine(_id)),
      ...(settlement ? paymentsIn(settlement).map(({ _id }) => ofOnlinePayment(_id)) : []),
    ];
  }
  const settlement = module === 'IPG_TRANSACTION' && settlements.get(gatewayPayments.get(referenceId)?.settlementId);
  if (!settlement || !settlement.referenceNumber) return [];
  return bankLines
    .filter(
      ({ referenceNumber, depositNumber }) =>
        referenceNumber === settlement.referenceNumber && depositNumber === settlement.depositNumber,
    )
    .map(({ _id }) => ofStatementLine(_id));
}

/**
 * Pays out what came in through shared terminals before today. Nothing runs here at night, so whoever reads of payments calls
 * this first.
 */
export function settleEarlierDays() {
  const today = tehranDay();
  payOut((_terminal, day) => day < today);
}

/** Pays out at once what a business has still to get: once it is deleted, nobody knows where to. */
export const settleAll = (business: string) => payOut(({ companyId }) => companyId === business);

/** One settlement for each day and deposit. What has nowhere to go waits. */
function payOut(isDue: (terminal: Kept<Terminal>, day: number) => boolean) {
  const open = new Map<string, { terminal: Kept<Terminal>; day: number; payments: Kept<PaymentEntry>[] }>();
  for (const payment of gatewayPayments) {
    const day = tehranDay(payment.createDate);
    const terminal = terminals.get(payment.terminalId);
    if (payment.settlementId || payment.status !== 'PAID' || terminal?.type !== 'SHARED' || !isDue(terminal, day))
      continue;
    const key = `${day}|${terminal.companyId}|${terminal.depositNumber}`;
    const group = open.get(key) ?? { terminal, day, payments: [] };
    group.payments.push(payment);
    open.set(key, group);
  }
  for (const { terminal, day, payments } of open.values()) {
    if (lacksDeposit(terminal)) terminals.put(terminals.get(terminal._id)!, { heldAt: now() });
    else settle(terminal, day, payments);
  }
}

function settle(terminal: Kept<Terminal>, day: number, payments: Kept<PaymentEntry>[]) {
  const { companyId, depositNumber = '', heldAt = 0 } = terminal;
  const createdAt = Math.min(Math.max(tehranMidnight(day + 1) + SETTLED_AFTER, heldAt), now());
  const settlement = settlements.put({
    _id: newId(),
    companyId,
    createdAt,
    status: 'PAID',
    depositNumber,
  });
  for (const payment of payments) gatewayPayments.put(payment, { settlementId: settlement._id });
  const amount = toReadSettlement(settlement).totalNetAmount;
  const description = 'تسویه درگاه پرداخت';
  const order = { from: BANKS_OWN_DEPOSIT, to: depositNumber, amount, description, at: createdAt };
  settlements.put(settlement, { referenceNumber: moveMoney(order).referenceNumber });
}
