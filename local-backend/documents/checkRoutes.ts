import type * as api from '@/api/checks';
import type { Check } from '@/api/checks';
import { sumOf } from '@/features/figures/documentFigures';
import { firstStatuses, statusesOf } from '@/features/treasury/shared/checkSteps';
import { defaultYearOf } from '@/local-backend/books/charts';
import { bankAccounts } from '@/local-backend/books/registers';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import { openLines } from '@/local-backend/books/people';
import { isOnKind, totalsOf, type PostedLine } from '@/local-backend/books/vouchers';
import { customers } from '@/local-backend/customers/customers';
import { changeOfTotal, logActivity, rowOf, rowsOf, type Business } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import {
  asSent,
  date,
  filled,
  listOf,
  oneOf,
  optional,
  orNull,
  pageOf,
  read,
  text,
  upTo,
} from '@/local-backend/server/input';
import { findRows } from '@/local-backend/server/lists';
import { newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, del, get, post, put, type Answers } from '@/local-backend/server/router';
import { checks } from './checks';
import { changeStatus } from './checkStatus';
import { checkReader, isCheckUsed, isOver } from './checkUse';
import { amount, LONGEST_NUMBER, readFiles } from './documents';

const changeable = {
  number: upTo(LONGEST_NUMBER, filled),
  amount,
  description: optional(text),
  issuerBank: optional(text),
  issuerBranch: optional(text),
  bankAccountId: optional(text),
  dueDate: date,
  receivedDate: optional(date),
  sendToBankDate: optional(orNull(date)),
  attachments: optional(listOf(text)),
};

/**
 * What stands in the books of received cheques, or of issued ones, in the year in which the business works. The cheque tells
 * which it is, as both may stand on one account; where no cheque is named, the side on which the account grows.
 */
function inBooks(business: Kept<Business>, type: Check['type']) {
  const types = new Map(rowsOf(business, checks).map((check) => [String(check.accCode), check.type]));
  const isOnChecks = isOnKind('CHECK');
  const typeOf = ({ accountSlug2 = '', defaultDebitCredit }: PostedLine) =>
    types.get(accountSlug2) ?? (defaultDebitCredit === 'DEBIT' ? 'RECEIVED' : 'ISSUED');
  const lines = openLines(business, defaultYearOf(business)._id, (line) => isOnChecks(line) && typeOf(line) === type);
  return totalsOf(lines, 'DEBIT').currentBalance;
}

const list = allowed(
  'UPDATE_ALL_INVOICE',
  get('/accounting/list-check/:companyId', ({ business, query, origin }) => {
    const readCheck = checkReader(business, origin);
    const rows = rowsOf(business, checks).map((kept) => {
      const check = readCheck(kept);
      return {
        ...check,
        check,
        checkNumber: check.number,
        issuerText: `${check.issuerBank} ${check.issuerBranch}`,
        search: `${check.number} ${check.customerDisplayName} ${check.issuerBank}`,
      };
    });
    const found = findRows(rows, query, {
      type: 'value',
      customerId: 'value',
      bankAccountId: 'value',
      status: 'value',
      checkNumber: 'part',
      search: 'part',
      issuerText: 'part',
      dueDate: 'range',
      receivedDate: 'range',
    });
    const { rows: page, totalPages } = pageOf(found, query);
    return {
      itemInfo: {
        items: page.map(({ check }) => check),
        totalPages,
        // Leaves out settled cheques, unless the filter asks for their status.
        totalAmount: sumOf(found.map(({ check }) => (query.status || !isOver(check) ? check.amount : 0))),
        ...(query.type === 'ISSUED'
          ? { accountingIssuedNotesPayableTotal: inBooks(business, 'ISSUED') }
          : { accountingReceivedNotesTotal: inBooks(business, 'RECEIVED') }),
      },
    };
  }),
);

const status: Answers<typeof api>['updateCheckStatus'] = allowed(
  'UPDATE_COMPANY_SETTINGS',
  put('/accounting/update-check-status/:companyId/:checkId', ({ business, user, params, body }) => {
    const update = read(body, {
      status: oneOf(...statusesOf('RECEIVED'), ...statusesOf('ISSUED')),
      bankAccountId: optional(filled),
      transferToCustomerId: optional(filled),
    });
    changeStatus(business, rowOf(business, checks, params.checkId), update, user._id);
    return { message: 'SAVED' };
  }),
);

export const checkRoutes: Answers<typeof api> = {
  getCheckList: list,
  filterSortCheckList: list,
  createCheck: allowed(
    'UPDATE_ALL_INVOICE',
    post('/accounting/create-check', ({ inBusiness, user, body }) => {
      const { companyId, ...sent } = read(body, {
        ...changeable,
        companyId: filled,
        type: oneOf('RECEIVED', 'ISSUED'),
        status: oneOf(...firstStatuses.RECEIVED, ...firstStatuses.ISSUED),
        customerId: filled,
      });
      if (!firstStatuses[sent.type].includes(sent.status)) refuse('SERVER_INPUT_WRONG');
      const business = inBusiness(companyId);
      const { customerDisplayName } = rowOf(business, customers, sent.customerId);
      if (sent.bankAccountId) rowOf(business, bankAccounts, sent.bankAccountId);
      const check = checks.put({
        ...sent,
        _id: newId(),
        companyId,
        accCode: nextAccCode(companyId),
        customerDisplayName,
        enteredBy: user._id,
        createDate: now(),
        attachments: readFiles(sent.attachments ?? []),
      });
      const { _id, accCode, number: checkNumber } = check;
      return { itemInfo: { _id, accCode, number: checkNumber, customerDisplayName }, message: 'SERVER_CHECK_SAVED' };
    }),
  ),
  updateCheck: allowed(
    'UPDATE_ALL_INVOICE',
    put('/accounting/update-check/:companyId/:checkId', ({ business, user, params, body }) => {
      const before = rowOf(business, checks, params.checkId);
      const { attachments = before.attachments, ...changes } = read(body, changeable);
      const { bankAccountId = before.bankAccountId } = changes;
      if (changes.amount !== before.amount && isCheckUsed(before)) refuse('SERVER_CHECK_AMOUNT_IN_BOOKS');
      // Fixed once the cheque was cleared, as the books name the account.
      if (bankAccountId !== before.bankAccountId) {
        if (before.clearedVoucherId) refuse('SERVER_CHECK_AMOUNT_IN_BOOKS');
        rowOf(business, bankAccounts, bankAccountId);
      }
      const files = readFiles([...(attachments ?? [])], before.attachments);
      checks.put(before, { ...changes, enteredBy: user._id, attachments: files });
      if (changes.amount !== before.amount) {
        // Else whoever takes the paper could leave a smaller one, and nobody would know what it was worth.
        const { customerDisplayName } = before;
        const info = { customerDisplayName, ...changeOfTotal(before.amount, changes.amount) };
        logActivity(business._id, 'CUSTOMER', 'UPDATE', user._id, { info });
      }
      return { message: 'SERVER_CHECK_SAVED' };
    }),
  ),
  deleteCheck: allowed(
    'DELETE_ALL_INVOICE',
    del('/accounting/delete-check/:companyId/:checkId', ({ business, user, params }) => {
      const check = rowOf(business, checks, params.checkId);
      if (isCheckUsed(check)) refuse('SERVER_CHECK_IN_BOOKS');
      checks.remove(check);
      // Else nobody could tell who has the paper.
      const info = { customerDisplayName: check.customerDisplayName, deletedCheck: check.amount };
      logActivity(business._id, 'CUSTOMER', 'UPDATE', user._id, { info });
      return { message: 'SERVER_CHECK_REMOVED' };
    }),
  ),
  getCheckStatuses: get('/accounting/:list', ({ params }) => {
    const { list: name } = read(asSent<object>(params), {
      list: oneOf('received-check-status', 'issued-check-status'),
    });
    return { itemInfo: statusesOf(name === 'issued-check-status' ? 'ISSUED' : 'RECEIVED') };
  }),
  updateCheckStatus: status,
  updateCheckStatusWithBank: status,
};
