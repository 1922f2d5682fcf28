import type { DepositBean } from '@/api/bankDeposits';
import { now } from '@/local-backend/server/clock';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';

/*
 * The partner bank's deposits and the lines of their statements. No balance is stored: each is the sum of its lines.
 *
 *   moveMoney({ from, to, amount, fee, description, toDescription, requestKey });
 *
 * is the only way in which money moves: transfers, bills, the opening of deposits, fees, prizes. Whoever calls it has
 * tested before that the caller may draw on `from` (`ownDeposit` in sessions.ts), and has used up the order's code.
 */

export interface BankDeposit {
  /** Its number: branch, type, customer and serial, joined by "-". */
  _id: string;
  /** The holder's customer number. */
  cif: string;
  title: string;
  status: DepositBean['depositStatus'];
  openedAt: number;
  /** Rials that belong to the holder and can't be taken out. */
  blocked?: number;
}

/** One line of a deposit's statement. */
interface BankLine {
  _id: string;
  depositNumber: string;
  /** Rials; below zero is money that left the deposit. */
  amount: number;
  at: number;
  description: string;
  /** As the app has sent it. */
  note?: string;
  /** The same for all lines of one movement. */
  referenceNumber: string;
  serial: string;
}

interface Movement {
  _id: string;
  referenceNumber: string;
  at: number;
}

export const bankDeposits = collection<BankDeposit>('bankDeposits');
export const bankLines = collection<BankLine>('bankLines');
/** By the sender's key, so that a repeated order is recognised. */
const movements = collection<Movement>('bankMovements');

/** From here the bank pays prizes and settlements. */
export const BANKS_OWN_DEPOSIT = '100-800-1000001-1';

/** A deposit's lines as they came, the oldest first, each with the balance after it. */
export function linesWithBalance(depositNumber: string): (Kept<BankLine> & { balance: number })[] {
  let balance = 0;
  return bankLines
    .filter((line) => line.depositNumber === depositNumber)
    .toSorted((first, second) => first.at - second.at)
    .map((line) => ({ ...line, balance: (balance += line.amount) }));
}

export const balanceOf = (depositNumber: string) =>
  bankLines.reduce((sum, line) => (line.depositNumber === depositNumber ? sum + line.amount : sum), 0);

export const availableOf = ({ _id, blocked = 0 }: Kept<BankDeposit>) => balanceOf(_id) - blocked;

interface Order {
  /** A deposit's number, or how another bank's account or card is known. */
  from: string;
  to: string;
  /** Rials. */
  amount: number;
  fee?: number;
  /** On the statement of `from`. */
  description: string;
  /** On the statement of `to`; the same when left out. */
  toDescription?: string;
  feeDescription?: string;
  /** The sender's key for this order: if it comes again, no money moves. */
  requestKey?: string;
  /** For samples. */
  at?: number;
}

/** Moves money whole or not at all, or refuses the request. Each side gets its lines where its deposit is in this bank. */
export function moveMoney(order: Order): { referenceNumber: string; at: number } {
  const { from, to, amount, fee = 0, description, toDescription = description, requestKey, at = now() } = order;
  const key = requestKey && [from, to, amount, requestKey].join('|');
  const earlier = movements.get(key);
  if (earlier) return earlier;

  if (!Number.isSafeInteger(amount) || amount <= 0) refuse('SERVER_AMOUNT_WRONG');
  if (from === to) refuse('SERVER_SAME_DEPOSIT');
  const source = bankDeposits.get(from);
  const destination = bankDeposits.get(to);
  if (source) {
    if (source.status !== 'OPEN') refuse('SERVER_SOURCE_NOT_OPEN');
    if (availableOf(source) < amount + fee) refuse('SERVER_BALANCE_TOO_LOW');
  }
  if (destination?.status === 'CLOSED') refuse('SERVER_DESTINATION_CLOSED');

  const count = bankLines.length + 1;
  const referenceNumber = String(at).slice(-9) + String(count).padStart(6, '0');
  const write = (depositNumber: string, value: number, text: string) =>
    bankLines.put({
      _id: newId(),
      depositNumber,
      amount: value,
      at,
      description: text,
      referenceNumber,
      serial: String(bankLines.length + 1),
    });
  if (source) {
    write(from, -amount, description);
    if (fee) write(from, -fee, order.feeDescription ?? 'کارمزد');
  }
  if (destination) write(to, amount, toDescription);
  return movements.put({ _id: key || newId(), referenceNumber, at });
}
