import type { StatementBean } from '@/api/bankDeposits';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { serverNow } from '@/core/serverClock';
import { businessStore } from '@/core/stores/business';
import { findUnsettled, lastSent, notePayment, settlePayments } from '@/core/stores/unsettledPayments';
import { userAccountStore } from '@/core/stores/userAccount';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { waitAtMost } from '@/core/waitAtMost';
import { readStatement } from '@/features/banking/shared/statements/readStatement';
import { splitDescription } from '@/features/banking/shared/statements/statementNote';
import { rialText } from '@/ui/amounts/RialAmountText';
import { convertBankDateToMiliseconds, convertMillisecondsToBankDate } from '@/ui/dates/bankDates';
import { displayDate } from '@/ui/dates/dates';
import { numbersInOrder } from '@/ui/look/leftToRight';
import type { News } from './orderNews';
import { isResultUnknown } from './reportBankFailure';

/** What makes two payments equal, whichever way the money goes and whichever deposit it leaves. */
export interface Payment {
  /** Rials, of all receivers together. */
  amount: number;
  /** The number of each receiver or bill, in a group with its amount. Empty where only the bank knows them. */
  to: readonly string[];
  /** Whether the order finds an earlier one by itself, so that nobody needs to be asked. */
  isLookedFor?: () => boolean;
}

/** What the statement says of an earlier payment whose answer got lost. */
interface Finding {
  message: TextKey;
  /** The lines that may be it. */
  lines?: StatementBean[];
}

/** Whether to pay again, for `orderNews`. */
export interface Question extends Pick<News, 'message' | 'proof'> {
  /** The number of the deposit that the earlier payment left. */
  source: string;
}

/** By how much the server's clock may be ahead of the bank's. */
const CLOCKS_DIFFER_MS = 10 * 60_000;
/** The code that was typed holds for two minutes. */
const PATIENCE_MS = 15_000;

const timeOf = ({ date }: StatementBean) => Number(convertBankDateToMiliseconds(date));
const sumOf = (lines: StatementBean[]) => lines.reduce((sum, line) => sum - line.transferAmount, 0);

/** What has left a deposit since then, the oldest line first; nothing if that can't be loaded. */
async function readDebits(source: string, since: number): Promise<StatementBean[] | undefined> {
  const filters = { action: 'DEBIT', fromDate: convertMillisecondsToBankDate(since), order: 'ASC' } as const;
  const debits: StatementBean[] = [];
  for (let page = 0; ; page += 1) {
    const reply = await readStatement(source, page, filters);
    const { statementBeans, hasMoreItem } = (reply?.success && reply.data?.result) || {};
    if (!statementBeans) return undefined;
    debits.push(...statementBeans);
    if (!hasMoreItem || !statementBeans.length) return debits;
  }
}

function findPayment({ amount, to }: Payment, debits: StatementBean[]): Finding {
  if (to.length === 1) {
    const [number] = to[0].split(' ');
    const equal = debits.filter((line) => sumOf([line]) === amount);
    // Others may have got as much. Their bank's text tells the user, where no line names this receiver.
    const line = equal.find(({ description }) => description.includes(number)) ?? equal.at(0);
    return line ? { message: 'EQUAL_IN_STATEMENT', lines: [line] } : { message: 'EQUAL_NOT_IN_STATEMENT' };
  }
  // The bank writes a group as one line, or as one for each receiver, with its fees in between.
  const paid = debits.filter(({ description }) => !description.includes('کارمزد'));
  let first = 0;
  for (let end = 1; end <= paid.length; end += 1) {
    while (sumOf(paid.slice(first, end)) > amount) first += 1;
    const lines = paid.slice(first, end);
    if (sumOf(lines) === amount) return { message: 'EQUAL_IN_STATEMENT', lines };
  }
  // Its lines may lie among others.
  return { message: sumOf(debits) < amount ? 'EQUAL_NOT_IN_STATEMENT' : 'EQUAL_PERHAPS_IN_STATEMENT' };
}

/** The same, as long as the user has the patience. */
async function readInTime(source: string, since: number) {
  let debits: StatementBean[] | undefined;
  const reading = source && readDebits(source, since).then((read) => (debits = read));
  if (reading) await waitAtMost(PATIENCE_MS, reading);
  return debits;
}

/** Looks for an earlier payment in the statement of the deposit that it may have left. */
async function look(source: string, since: number, payment: Payment): Promise<Finding> {
  const debits = await readInTime(source, since);
  return debits ? findPayment(payment, debits) : { message: 'EQUAL_STATEMENT_UNREAD' };
}

/** Whether to pay again, after what was found. */
function questionOf({ message, lines = [] }: Finding, source: string, isOtherSource: boolean): Question {
  const date = lines.length ? displayDate(timeOf(lines[0]), userAccountStore.language, true) : '';
  return {
    message: `${t('EQUAL_WAS_SENT')} ${t(message)}`,
    source,
    proof: [
      isOtherSource && source !== '' && { label: t('SOURCE_DEPOSIT'), value: source, isNumber: true },
      date && { label: date, value: rialText(sumOf(lines)) },
      lines.length === 1 && { label: numbersInOrder(splitDescription(lines[0].description).bankText) },
    ],
  };
}

/**
 * Call it just before a payment goes out: where the end of an equal one is unknown, it looks for that one and asks. Then it
 * notes the payment, and gives what takes its reply; nothing if the user doesn't want to pay again.
 */
export async function beginPayment(
  source: string,
  payment: Payment,
  ask: (question: Question) => Promise<boolean>,
): Promise<((reply: ApiEnvelope | undefined) => Promise<void>) | undefined> {
  const { amount, to } = payment;
  const key = JSON.stringify([businessStore.selectedBankDetailsObj.cif, amount, [...to].sort()]);
  const isLookedFor = payment.isLookedFor?.();
  const earlier = isLookedFor ? [] : await findUnsettled(key);
  // Also those from other deposits: the one that has paid may have too little left for the same again.
  for (const from of new Set(earlier.map((one) => one.source))) {
    const oldest = earlier.find((one) => one.source === from)!;
    const isOpen = async () => (await findUnsettled(key)).some((one) => one.source === from);
    let finding: Finding;
    let isNews: boolean;
    do {
      const wasOpen = await isOpen();
      finding = await look(from, oldest.since, payment);
      if (!(await ask(questionOf(finding, from, from !== source)))) return undefined;
      // Its answer may have come while the user was reading.
      isNews = wasOpen && !(await isOpen());
    } while (isNews);
    if (finding.lines) await settlePayments(key, (one) => one.source === from);
  }
  // Each has a moment of its own, by which it is settled.
  let since = Math.max(serverNow() - CLOCKS_DIFFER_MS, ...earlier.map((one) => one.since + 1));
  // What the statement has by now, of an earlier one or of as much for somebody else, must not be taken for this one.
  if (earlier.length || (!isLookedFor && lastSent.get(amount)! > since - CLOCKS_DIFFER_MS)) {
    const last = (await readInTime(source, since))?.at(-1);
    if (last) since = Math.max(since, timeOf(last) + 1000);
  }
  await notePayment(key, source, since);
  return async (reply) => {
    const isUnknown = isResultUnknown(reply);
    if (isUnknown || reply?.success) lastSent.set(amount, serverNow());
    if (isUnknown) return;
    // Once one was carried out, nobody needs to be asked about the equal ones before it either.
    await settlePayments(key, (one) => (reply?.success ? one.since <= since : one.since === since));
  };
}
