/*
 * Serves deposits, their statements, the notes on lines and the files attached to them. There are
 * two ways in: a bank customer reaches their own deposits through `customerOf` and `ownDeposit`,
 * while a member of a business reaches those shared with them through `connectionFor` and
 * `sharedDeposits`, without the bank's sign-in. Both ways end in `toDepositBean` and
 * `statementPage`, which test no rights themselves, so a handler has to do that first. Notes are
 * stored on the bank's line, but files are stored for each pair of business and line, so two
 * businesses that see the same line have separate files.
 */
import type * as api from '@/api/bankDeposits';
import type { DepositBean, StatementBean, StatementFilter } from '@/api/bankDeposits';
import { LONGEST_NOTE, NOTE_MARK } from '@/features/banking/shared/statements/statementNote';
import { memberOf } from '@/local-backend/server/businesses';
import { filePath } from '@/local-backend/server/files';
import {
  filled,
  ignored,
  listOf,
  number,
  oneOf,
  optional,
  read,
  text,
  upTo,
  type Sent,
} from '@/local-backend/server/input';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, atBank, get, post, put, type Answers } from '@/local-backend/server/router';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { connectionFor, sharedDeposits } from './connections';
import { availableOf, balanceOf, bankDeposits, bankLines, linesWithBalance, type BankDeposit } from './ledger';
import { ibanOf, writeBankDate } from './numbers';
import { customerOf, ownDeposit } from './sessions';

/** The files that a business has attached to a line. */
interface LineFiles {
  _id: string;
  companyId: string;
  /**
   * The `_id` of the bank line, which statements send as `statementId`.
   */
  transactionId: string;
  /** Media ids. */
  attachments: string[];
}

export const lineFiles = collection<LineFiles>('bankLineFiles');

/** What the bank calls a deposit, by the second group of its number. */
const kinds: Record<string, Pick<DepositBean, 'depositType' | 'group'> | undefined> = {
  455: { depositType: 'SHORT_TERM_INVESTMENT', group: 'SHORT_ACCOUNT' },
  456: { depositType: 'SHORT_TERM_INVESTMENT', group: 'SHORT_ACCOUNT' },
  813: { depositType: 'SAVING_DEPOSIT', group: 'SAVING_ACCOUNT' },
};
/**
 * Stands in for every second group that `kinds` doesn't list: 100-800-1000001-1 has 800 there and
 * so counts as a current deposit.
 */
const usualKind = { depositType: 'CURRENT_DEPOSIT', group: 'CURRENT_ACCOUNT' };

/**
 * Both balances are summed from the deposit's lines on each call. With lines that add up to
 * 5,000,000 and 1,000,000 blocked, `balance` is 5,000,000 and `availableBalance` 4,000,000.
 */
const toDepositBean = (deposit: Kept<BankDeposit>): DepositBean => ({
  depositNumber: deposit._id,
  ibanNumber: ibanOf(deposit._id),
  depositTitle: deposit.title,
  balance: balanceOf(deposit._id),
  availableBalance: availableOf(deposit),
  depositStatus: deposit.status,
  ...(kinds[deposit._id.split('-')[1]] ?? usualKind),
  personality: 'ACTUAL',
  signature: 'SINGLE',
  owner: 'DEPOSIT_OWNER',
  referenceCif: deposit.cif,
  inaugurationDate: writeBankDate(deposit.openedAt),
});

/**
 * Gives undefined if the business has attached nothing to the line, and also if no business is
 * given, since each record is stored with one. The stored ids become full addresses only in the
 * copy that is returned, so the record doesn't depend on the origin of a request.
 */
const filesOf = (companyId: string | undefined, transactionId: string, origin: string) => {
  const found = lineFiles.find((one) => one.companyId === companyId && one.transactionId === transactionId);
  return found && { ...found, attachments: found.attachments.map((id) => origin + filePath(id)) };
};

/** Dates in requests are UTC, without a zone. */
const instantOf = (date: string | undefined, missing: number) => (date ? Date.parse(`${date}Z`) : missing);

/** Besides the filters, it names the deposit, and for the files of its lines the business. */
type StatementQuery = StatementFilter & { depositNumber: string; length: number; offset: number };

/**
 * Shared by the customer's and the accountant's statement, so that both take the same filters.
 * Only the deposit, `length` and `offset` are required.
 */
const readStatementQuery = (body: Sent<StatementQuery>) =>
  read(body, {
    depositNumber: filled,
    companyId: optional(filled),
    length: number,
    offset: number,
    description: optional(text),
    action: optional(oneOf('DEBIT', 'CREDIT')),
    fromDate: optional(text),
    toDate: optional(text),
    order: optional(oneOf('DESC', 'ASC')),
    // Members see what the connection's owner lets them, whoever the customer is.
    cif: ignored,
  });

/** A page of a deposit's statement, with the files of one business. */
function statementPage(
  depositNumber: string,
  { length, offset, description, action, fromDate, toDate, order }: ReturnType<typeof readStatementQuery>,
  origin: string,
  companyId?: string,
) {
  // A missing or empty date leaves its side of the range open. A date that can't be parsed gives
  // NaN, with which every comparison is false, so the page comes back empty.
  const from = instantOf(fromDate, -Infinity);
  // The last second counts whole.
  const to = instantOf(toDate, Infinity) + 999;
  // The balances are worked out over the whole statement before the filters apply, so a line that
  // is found shows the deposit's real balance after it, not a sum of the lines found. A line of
  // -500 passes for DEBIT, as true === true, and is dropped for CREDIT. The search covers the note
  // as well as the description.
  const lines = linesWithBalance(depositNumber).filter(
    (line) =>
      line.at >= from &&
      line.at <= to &&
      (!action || line.amount < 0 === (action === 'DEBIT')) &&
      (!description || matchesSearch(line.description + (line.note ?? ''), description)),
  );
  // The lines come oldest first, so anything but ASC puts the newest on top. This has to happen
  // before the page is cut, or `offset` would count from the wrong end.
  if (order !== 'ASC') lines.reverse();
  const statementBeans = lines.slice(offset, offset + length).map((line): StatementBean => {
    // Stays undefined for a line without files, and then the spread below leaves the field out
    // altogether.
    const transactionMeta = filesOf(companyId, line._id, origin);
    return {
      statementId: line._id,
      transferAmount: line.amount,
      date: writeBankDate(line.at),
      description: line.description + (line.note ?? ''),
      balance: line.balance,
      referenceNumber: line.referenceNumber,
      serial: line.serial,
      ...(transactionMeta && { transactionMeta }),
    };
  });
  // `lines` still holds everything that passed the filters. Of 25 lines, a page of 10 from offset
  // 10 has more after it (25 > 20), and one from offset 20 holds the last 5 and has none (25 > 30
  // is false).
  return { data: { result: { statementBeans, hasMoreItem: lines.length > offset + length } } };
}

/**
 * Answers both the plain and the filtered statement, as they share one path and differ only in
 * what the body holds.
 */
const ownStatement: Answers<typeof api>['getDepositStatement'] = atBank.post('/neobank/deposit/statement', (call) => {
  const sent = readStatementQuery(call.body);
  const { depositNumber, companyId } = sent;
  const deposit = ownDeposit(customerOf(call), depositNumber);
  // The business matters only for the attached files. Without one the customer still gets the
  // statement, just with no files on its lines.
  if (companyId && !memberOf(companyId, call.user._id)) refuse('SERVER_NOT_A_MEMBER', 403);
  return statementPage(deposit._id, sent, call.origin, companyId);
});

/**
 * Replaces the whole list of files rather than adding to it, so the caller sends those that are to
 * stay too. An existing record is reused, which keeps to one record for each business and line.
 */
const putFiles = (companyId: string, transactionId: string, attachments: string[], origin: string) => {
  // Runs through all ids before the store is touched, so that one on which `filePath` throws
  // leaves the earlier list as it was.
  for (const id of attachments) filePath(id);
  const found = lineFiles.find((one) => one.companyId === companyId && one.transactionId === transactionId);
  if (found) lineFiles.put(found, { attachments });
  else lineFiles.put({ _id: newId(), companyId, transactionId, attachments });
  return { data: filesOf(companyId, transactionId, origin) };
};

export const bankDepositRoutes: Answers<typeof api, 'getDepositBalance'> = {
  getDeposits: get('/neobank/deposits', (call) => {
    const customer = customerOf(call);
    return {
      data: { result: { depositBeans: bankDeposits.filter(({ cif }) => cif === customer._id).map(toDepositBean) } },
    };
  }),
  getDepositsAccountant: get('/neobank/general/accounting/deposits/:accountId', ({ user, params }) => {
    const shared = sharedDeposits(connectionFor(user, params.accountId), user);
    // The numbers come from the connection, whose deposits were tested with `ownDeposit` when they
    // were connected. The `!` relies on those deposits still being in the collection.
    return { data: { result: { depositBeans: shared.map((id) => toDepositBean(bankDeposits.get(id)!)) } } };
  }),
  getDepositStatement: ownStatement,
  filterDepositStatement: ownStatement,
  getDepositStatementAccountant: atBank.post(
    '/neobank/general/accounting/deposit/statement/:accountId',
    ({ user, params, body, origin }) => {
      const connection = connectionFor(user, params.accountId);
      const sent = readStatementQuery(body);
      const { depositNumber } = sent;
      // The deposit's number comes from the body, so it is tested against what was shared with
      // this user before any line is read. The files are then those of the connection's business,
      // whatever `companyId` the body has.
      if (!sharedDeposits(connection, user).includes(depositNumber)) refuse('SERVER_NO_DEPOSIT_ACCESS', 403);
      return statementPage(depositNumber, sent, origin, connection.companyId);
    },
  ),
  addNoteToStatement: atBank.post('/neobank/deposit/statement/note', (call) => {
    const customer = customerOf(call);
    const { depositNumber, statementId, note } = read(call.body, {
      depositNumber: filled,
      statementId: filled,
      note: upTo(NOTE_MARK.length + LONGEST_NOTE),
    });
    const line = bankLines.get(statementId);
    // The line must belong to the deposit that is named, and that deposit is looked up for this
    // customer. Otherwise a customer could put a note on a line of somebody else's deposit by
    // sending its id.
    if (!line || line.depositNumber !== ownDeposit(customer, depositNumber)._id) refuse('SERVER_RECORD_GONE', 404);
    // Replaces the earlier note and leaves the bank's own description alone. The two are joined
    // only when a statement is written.
    bankLines.put(line, { note });
  }),
  getStatementAttachement: get(
    '/neobank/:companyId/transaction-metas/:statementId',
    ({ business, params, origin }) => ({
      data: filesOf(business._id, params.statementId, origin),
    }),
  ),
  createStatementAttachment: allowed(
    'UPDATE_COMPANY_SETTINGS',
    post('/neobank/:companyId/transaction-metas/', ({ business, body, origin }) => {
      const { transactionId, attachments } = read(body, { transactionId: filled, attachments: listOf(filled) });
      return putFiles(business._id, transactionId, attachments, origin);
    }),
  ),
  updateStatementAttachment: allowed(
    'UPDATE_COMPANY_SETTINGS',
    put('/neobank/:companyId/transaction-metas/:statementId', ({ business, params, body, origin }) =>
      putFiles(business._id, params.statementId, read(body, { attachments: listOf(filled) }).attachments, origin),
    ),
  ),
};
