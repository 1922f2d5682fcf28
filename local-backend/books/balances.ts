import type * as api from '@/api/balances';
import type * as payments from '@/api/payments';
import { findNode, slugsOf } from '@/features/accounting/shared/coaTree';
import type { PostingRole } from '@/api/chartOfAccounts';
import type { AccountSide } from '@/core/stores/types';
import { chartOf, storedChart, yearOf } from './charts';
import { customers } from '@/local-backend/customers';
import { rowsOf, type Business } from '@/local-backend/server/businesses';
import { pageOf } from '@/local-backend/server/input';
import type { Kept } from '@/local-backend/server/records';
import { allowed, get, type Answers } from '@/local-backend/server/router';
import { linesOf, totalsOf, type PostedLine } from './vouchers';

/** The lines that have the same key, together. */
export function groupLines(
  lines: readonly PostedLine[],
  keyOf: (line: PostedLine) => string,
): Map<string, PostedLine[]> {
  const groups = new Map<string, PostedLine[]>();
  for (const line of lines) {
    const key = keyOf(line);
    const group = groups.get(key);
    if (group) group.push(line);
    else groups.set(key, [line]);
  }
  return groups;
}

/** The people for whom more stands on this side of the role's account than on the other, the largest sum first. */
function peopleOn(business: Kept<Business>, yearId: string, role: PostingRole, side: AccountSide) {
  const account = slugsOf(storedChart(business._id, yearOf(business, yearId)._id).paths[role]).join('/');
  const lines = linesOf(business._id, yearId, (line) => slugsOf(line).join('/') === account);
  const groups = groupLines(lines, ({ accountSlug2 = '' }) => accountSlug2);
  return rowsOf(business, customers)
    .map(({ _id: customerId, accCode, customerDisplayName, type }): payments.PersonBalance => {
      const { currentBalance } = totalsOf(groups.get(String(accCode)) ?? [], side);
      return { _id: String(accCode), customerId, customerDisplayName, type, currentBalance };
    })
    .filter(({ currentBalance }) => currentBalance > 0)
    .toSorted((one, other) => other.currentBalance - one.currentBalance);
}

const peoplePage = (path: 'receivable' | 'payable', role: PostingRole, side: AccountSide) =>
  allowed(
    'GET_ALL_CUSTOMER',
    get(`/gl/customer/customer-accounts-${path}/:companyId/:yearId`, ({ business, params, query }) => {
      const { rows: items, totalPages } = pageOf(peopleOn(business, params.yearId, role, side), query);
      return { itemInfo: { items, totalPages } };
    }),
  );

/** What the books say of people. */
export const balanceRoutes: Answers<
  typeof api,
  | 'getOpeningBalance'
  | 'createOpeningBalanceSheet'
  | 'updateOpeningBalance'
  | 'generateOpeiningVoucherFromAnotherYear'
  | 'getAllItems'
  | 'searchAllItems'
  | 'getAllCustomers'
  | 'searchAllCustomers'
  | 'getAllChecks'
  | 'getClosingTemporaryAccounts'
  | 'getClosingAccountsVoucher'
  | 'closeTemporaryAccounts'
  | 'closeBalanceSheet'
  | 'getPeopleCashFlowHistory'
> &
  Pick<Answers<typeof payments>, 'getDebitorsPaginated' | 'getCreditorsPaginated'> = {
  getDebitorsPaginated: peoplePage('receivable', 'INVOICE_ACCOUNTS_RECEIVABLE', 'DEBIT'),
  getCreditorsPaginated: peoplePage('payable', 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', 'CREDIT'),
  getPeopleCashFlowBalance: allowed(
    'GET_ALL_CUSTOMER',
    get('/gl/customer/customer-cash-flow-balance/:companyId/:yearId/:accCode', ({ business, params, query }) => {
      const chart = chartOf(business._id, yearOf(business, params.yearId)._id);
      const { createDateFrom = 0, createDateTo = Infinity } = query;
      const lines = linesOf(
        business._id,
        params.yearId,
        ({ accountSlug2, createDate }) =>
          accountSlug2 === params.accCode && Number(createDateFrom) <= createDate && createDate <= Number(createDateTo),
      );
      const itemInfo = [...groupLines(lines, (line) => slugsOf(line).join('/')).values()].map((group) => {
        const [{ generalType, subsidiaryType, detailedType, accountSlug, accountSlug2 }] = group;
        const side = findNode(chart, slugsOf(group[0]))?.debitCredit ?? 'DEBIT';
        return { generalType, subsidiaryType, detailedType, accountSlug, accountSlug2, ...totalsOf(group, side) };
      });
      return { itemInfo };
    }),
  ),
};
