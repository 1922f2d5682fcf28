import type * as api from '@/api/gatewayReports';
import { rowOf, rowsOf } from '@/local-backend/server/businesses';
import { tehranDay, tehranMidnight } from '@/local-backend/server/clock';
import { date, filled, ignored, number, optional, pageOf, read } from '@/local-backend/server/input';
import type { Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, get, reading, type Answers, type SignedInCall } from '@/local-backend/server/router';
import { isPasswordOf } from '@/local-backend/server/users';
import { toReadPayment } from './gatewayRoutes';
import { newestPayments, type PaymentEntry } from './payments';
import { paymentsIn, settleEarlierDays, settlements, toReadSettlement } from './settlements';
import { terminalFor, terminals } from './terminals';

/** The provider's report of the terminal whose login it is, from before today's midnight or after it. */
function pspReport({ inBusiness, body }: SignedInCall<'', api.PspReportQuery>, isEarlier: boolean) {
  const { companyId, username, password, fromDate, toDate, page } = read(body, {
    companyId: filled,
    username: filled,
    password: filled,
    fromDate: optional(date),
    toDate: optional(date),
    page: number,
    limit: ignored,
  });
  const business = inBusiness(companyId);
  const terminal = rowsOf(business, terminals).find((one) => one.username === username && isPasswordOf(one, password));
  if (!terminal) refuse('SERVER_PSP_LOGIN_WRONG');
  const midnight = tehranMidnight(tehranDay());
  const isWanted = ({ terminalId, createDate }: Kept<PaymentEntry>) =>
    terminalId === terminal._id &&
    createDate < midnight === isEarlier &&
    createDate >= (fromDate ?? midnight) &&
    createDate <= (toDate ?? Infinity);
  const { rows, totalPages } = pageOf(newestPayments(isWanted), { page: String(page) });
  const items = rows.map(({ _id, amount, status, pan, traceNumber, createDate }) => ({
    id: _id,
    amount,
    success: status === 'PAID',
    pan,
    traceNumber,
    transactionDate: createDate,
  }));
  return { data: { items, totalPages } };
}

export const gatewayReportRoutes: Answers<typeof api> = {
  getSettledReport: allowed(
    'GET_REPORTS',
    reading.post('/ipg/transactions/psp/settled', (call) => pspReport(call, true)),
  ),
  getTodayReport: allowed(
    'GET_REPORTS',
    reading.post('/ipg/transactions/psp/today', (call) => pspReport(call, false)),
  ),
  getSharedTransactions: allowed(
    'GET_REPORTS',
    get('/pay/ipg-transactions/:terminalId', (call) => {
      const { params, query } = call;
      settleEarlierDays();
      const terminal = terminalFor(call, params.terminalId);
      const [from, to] = [Number(query.fromDate ?? 0), Number(query.todate ?? Infinity)];
      const { rows, totalPages } = pageOf(
        newestPayments(
          ({ terminalId, createDate }) => terminalId === terminal._id && createDate >= from && createDate <= to,
        ),
        query,
      );
      return { itemInfo: { data: rows.map(toReadPayment), totalPages } };
    }),
  ),
  getCompanySettlements: allowed(
    'GET_REPORTS',
    get('/c/:companyId/settlements/details', ({ business, query }) => {
      settleEarlierDays();
      const newest = rowsOf(business, settlements).toSorted((first, second) => second.createdAt - first.createdAt);
      const { rows, totalPages } = pageOf(newest, query);
      return { items: rows.map(toReadSettlement), totalPages };
    }),
  ),
  getSettlementItems: allowed(
    'GET_REPORTS',
    get('/c/:companyId/settlements/details/:settlementId/items', ({ business, params }) => ({
      data: paymentsIn(rowOf(business, settlements, params.settlementId)).map((payment) => {
        const { id, status, pan, ...rest } = toReadPayment(payment);
        return { ...rest, _id: id, paymentStatus: status, cardPan: pan };
      }),
    })),
  ),
};
