import type * as api from '@/api/checks';
import { checks, voucherCounts } from './checks';
import { customers } from '@/local-backend/customers';
import { readFiles } from './documents';
import { bankAccounts } from '@/local-backend/books/registers';
import { businessFor, rowOf, rowsOf } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { filePath } from '@/local-backend/server/files';
import { filled, listOf, number, oneOf, optional, read, text } from '@/local-backend/server/input';
import { listPage } from '@/local-backend/server/lists';
import { newId } from '@/local-backend/server/records';
import { allowed, get, post, type Answers } from '@/local-backend/server/router';
import { nextAccCode } from '@/local-backend/books/subLedgers';

const dateOrNone = (value: unknown): value is number | null | undefined =>
  value === undefined || value === null || number(value);

const statuses: api.CheckStatus[] = [
  'RECEIVED',
  'ISSUED',
  'DELIVERED',
  'SENT_TO_BANK',
  'CLEARED',
  'BOUNCED',
  'CANCELLED',
  'TRANSFERRED',
];

export const checkRoutes: Answers<
  typeof api,
  | 'deleteCheck'
  | 'filterSortCheckList'
  | 'getCheckStatuses'
  | 'updateCheck'
  | 'updateCheckStatus'
  | 'updateCheckStatusWithBank'
> = {
  getCheckList: allowed(
    'GET_ALL_INVOICE',
    get('/accounting/list-check/:companyId', ({ business, query, origin }) => {
      const counts = voucherCounts(business._id);
      const list = rowsOf(business, checks).map((check) => ({
        ...check,
        checkNumber: check.number,
        issuerText: `${check.issuerBank} ${check.issuerBranch}`,
        search: `${check.number} ${check.customerDisplayName} ${check.issuerBank}`,
      }));
      const { rows, totalPages } = listPage(list, query, {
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
      const items = rows.map(({ checkNumber: _number, issuerText: _text, search: _search, ...check }) => ({
        ...check,
        attachments: check.attachments?.map((id) => origin + filePath(id)),
        relatedVoucherCount: counts.get(String(check.accCode)) ?? 0,
      }));
      return { itemInfo: { items, totalPages } };
    }),
  ),
  // The body names the business, where the router doesn't look.
  createCheck: post('/accounting/create-check', ({ user, body }) => {
    const { companyId, ...sent } = read(body, {
      companyId: filled,
      type: oneOf('RECEIVED', 'ISSUED'),
      status: oneOf(...statuses),
      customerId: filled,
      number: filled,
      amount: number,
      description: optional(text),
      issuerBank: optional(text),
      issuerBranch: optional(text),
      bankAccountId: optional(text),
      dueDate: number,
      receivedDate: optional(number),
      sendToBankDate: dateOrNone,
      attachments: optional(listOf(text)),
    });
    const business = businessFor(user, companyId, 'UPDATE_ALL_INVOICE');
    const { customerDisplayName } = rowOf(business, customers, sent.customerId);
    if (sent.bankAccountId) rowOf(business, bankAccounts, sent.bankAccountId);
    const check = checks.put({
      ...sent,
      _id: newId(),
      companyId,
      accCode: nextAccCode(companyId),
      customerDisplayName,
      createDate: now(),
      attachments: readFiles(sent.attachments ?? []),
    });
    const { _id, accCode, number: checkNumber } = check;
    return { itemInfo: { _id, accCode, number: checkNumber, customerDisplayName }, message: 'SERVER_CHECK_SAVED' };
  }),
};
