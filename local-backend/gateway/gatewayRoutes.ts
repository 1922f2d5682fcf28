import type * as api from '@/api/gateway';
import { LONGEST_DESCRIPTION, LONGEST_TITLE } from '@/features/gateway/shared/longestTexts';
import { mayIn, rowOf } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { filePath } from '@/local-backend/server/files';
import {
  asSent,
  date,
  filled,
  flag,
  listOf,
  number,
  oneOf,
  optional,
  orNull,
  pageOf,
  read,
  record,
  text,
  upTo,
  type Sent,
} from '@/local-backend/server/input';
import { newId, newShareCode, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, get, post, put, type Answers } from '@/local-backend/server/router';
import { amountProblem, gatewayPayments, links, newestPayments, type Link, type PaymentEntry } from './payments';
import { isSettled, settleEarlierDays } from './settlements';
import {
  addTerminal,
  isIdentity,
  isTaken,
  payAddress,
  sharedLimits,
  switchTerminal,
  terminalFor,
  terminals,
  toReadTerminal,
  type Terminal,
} from './terminals';

const isQuestion = (value: unknown): value is api.RequiredData =>
  record(value) && filled(value.title) && flag(value.required);
const isProperty = (value: unknown): value is api.PaymentLinkProperty =>
  record(value) && upTo(LONGEST_TITLE)(value.title) && upTo(LONGEST_DESCRIPTION)(value.value);
const isItem = (value: unknown): value is api.LinkItem =>
  record(value) && filled(value.id) && text(value.title) && number(value.count) && number(value.totalUnitPrice);
const isCount = (value: unknown): value is number => Number.isSafeInteger(value) && Number(value) >= 0;
const isEvent = (value: unknown): value is api.EventDetail =>
  record(value) &&
  [value.startDate, value.endDate].every(optional(orNull(date))) &&
  [value.type, value.startTime, value.endTime].every(optional(text));

const linkShape = {
  type: oneOf('PURCHASE', 'EVENT', 'PAYMENT'),
  title: upTo(LONGEST_TITLE, filled),
  description: upTo(LONGEST_DESCRIPTION),
  enabled: flag,
  requiredData: listOf(isQuestion),
  price: optional(number),
  count: optional(isCount),
  expirationDate: optional(orNull(date)),
  redirectLink: optional(text),
  properties: optional(listOf(isProperty)),
  eventDetail: optional(isEvent),
  itemsDetail: optional(listOf(isItem)),
  headerMediaImageId: optional(filled),
  removeHeader: optional(flag),
};

/** What a whole link leaves out is gone afterwards, but for its picture and where it leads back to. */
const leftOut: Partial<Record<string, undefined>> = Object.fromEntries(
  Object.keys(linkShape)
    .filter((name) => name !== 'redirectLink')
    .map((name) => [name, undefined]),
);

function readLink(terminal: Kept<Terminal>, body: Sent<api.PaymentLinkBody>) {
  const { headerMediaImageId, removeHeader, ...sent } = read(body, linkShape);
  const problem = sent.price !== undefined && amountProblem(terminal, sent.price);
  if (problem) refuse(problem);
  return {
    ...leftOut,
    ...sent,
    ...(headerMediaImageId && { header: filePath(headerMediaImageId) }),
    ...(removeHeader && { header: undefined }),
  };
}

/** As the app reads it, with what it has sold until now. */
function toReadLink({ _id, companyId: _companyId, code, header, ...link }: Kept<Link>, origin: string) {
  const paid = gatewayPayments.filter(({ paymentLinkId, status }) => paymentLinkId === _id && status === 'PAID');
  return {
    ...link,
    id: _id,
    headerImageUrl: header && origin + header,
    paymentLink: payAddress(origin, terminals.get(link.terminalId)!.identity, code),
    paidTransactionsCount: paid.length,
    paidTransactionsAmount: paid.reduce((sum, { amount }) => sum + amount, 0),
  } as api.PaymentLink;
}

/** As the app reads a payment, wherever it is listed. */
export function toReadPayment(payment: Kept<PaymentEntry>) {
  const {
    _id,
    companyId: _companyId,
    terminalId: _terminalId,
    traceNumber,
    settlementId: _settlementId,
    ...rest
  } = payment;
  return {
    ...rest,
    id: _id,
    paymentAmount: payment.amount,
    paymentReferenceId: traceNumber,
    settled: isSettled(payment),
  } as api.PaymentLinkTransaction;
}

const linkOf = (id: string) => links.get(id) ?? refuse('SERVER_RECORD_GONE', 404);

export const gatewayRoutes: Answers<typeof api, 'getTerminalSummary'> = {
  getTerminals: allowed(
    'GET_REPORTS',
    get('/pay/terminals', ({ inBusiness, query, origin }) => {
      const business = inBusiness(query.companyId);
      return {
        data: terminals
          .filter(({ companyId }) => companyId === business._id)
          .map((terminal) => toReadTerminal(terminal, origin)),
      };
    }),
  ),
  createTerminal: allowed(
    'UPDATE_COMPANY',
    post('/pay/terminals', (call) => ({ data: { id: addTerminal(call)._id } })),
  ),
  updateTerminal: allowed(
    'UPDATE_COMPANY',
    put('/pay/terminals/:companyId/:terminalId', ({ business, params, body }) => {
      const before = rowOf(business, terminals, params.terminalId);
      const { logoImageMediaId, removeLogo, ...changes } = read(body, {
        title: filled,
        description: text,
        logoImageMediaId: optional(filled),
        removeLogo: optional(flag),
      });
      const logo = logoImageMediaId && filePath(logoImageMediaId);
      const terminal = terminals.put(before, {
        ...changes,
        ...(logo && { logo }),
        ...(removeLogo && { logo: undefined }),
      });
      return { data: { id: terminal._id } };
    }),
  ),
  changeTerminalStatus: allowed(
    'UPDATE_COMPANY',
    put('/pay/terminals/:companyId/:terminalId/:action', ({ business, params }) => {
      const { action } = read(asSent<object>(params), { action: oneOf('enable', 'disable') });
      const terminal = rowOf(business, terminals, params.terminalId);
      switchTerminal(terminal, action === 'enable');
    }),
  ),
  checkTerminalAvailabilty: get('/pay/terminals/identity/check-availability', ({ user, query }) => {
    if (!isIdentity(query.identity)) refuse('NOT_VALID_PAY_URL');
    return { data: { available: !isTaken(user, query.identity) } };
  }),
  getTerminalSettings: allowed(
    'UPDATE_COMPANY',
    get('/pay/terminals/:companyId/:terminalId/settings', ({ business, params }) => {
      if (params.terminalId !== 'payment-link') rowOf(business, terminals, params.terminalId);
      return { data: sharedLimits };
    }),
  ),

  getTerminalPaymentLinks: allowed(
    'GET_REPORTS',
    get('/pay/links', (call) => {
      const { query, origin } = call;
      const terminal = terminalFor(call, query.terminalId);
      const found = links
        .filter(({ terminalId }) => terminalId === terminal._id)
        .filter(({ enabled }) => !query.enabled || String(enabled) === query.enabled)
        .toSorted((first, second) => second.createDate - first.createDate);
      const { rows, ...totals } = pageOf(found, query);
      return { data: rows.map((link) => toReadLink(link, origin)), ...totals };
    }),
  ),
  getPaymentLinkDetails: allowed(
    'GET_REPORTS',
    get('/pay/links/:linkId', (call) => {
      const link = linkOf(call.params.linkId);
      terminalFor(call, link.terminalId);
      return { data: toReadLink(link, call.origin) };
    }),
  ),
  generatePaymentLink: allowed(
    'UPDATE_COMPANY',
    post('/pay/terminals/:terminalId/links', (call) => {
      const terminal = terminalFor(call, call.params.terminalId);
      if (terminal.status === 'LOCKED') refuse('SERVER_TERMINAL_LOCKED');
      const { _id: terminalId, companyId } = terminal;
      const link = {
        ...readLink(terminal, call.body),
        _id: newId(),
        companyId,
        terminalId,
        code: newShareCode(),
        createDate: now(),
      };
      return { data: toReadLink(links.put(link), call.origin) };
    }),
  ),
  updatePaymentLink: allowed(
    'GET_REPORTS',
    put('/pay/links/:linkId', (call) => {
      const { user, params, body } = call;
      const link = linkOf(params.linkId);
      const terminal = terminalFor(call, link.terminalId);
      const isWhole = record(body) && 'title' in body;
      if (!isWhole) {
        links.put(link, read(asSent<{ enabled: boolean }>(body), { enabled: flag }));
        return;
      }
      if (!mayIn(terminal.companyId, user._id, 'UPDATE_COMPANY')) refuse('SERVER_ROLE_MAY_NOT', 403);
      links.put(link, readLink(terminal, body));
    }),
  ),
  getLinkReport: allowed(
    'GET_REPORTS',
    get('/reports/:companyId/payments/history', ({ business, query }) => {
      settleEarlierDays();
      const { _id } = rowOf(business, links, query.paymentLinkId);
      const { rows, totalPages } = pageOf(
        newestPayments(({ paymentLinkId }) => paymentLinkId === _id),
        query,
      );
      return { data: { items: rows.map(toReadPayment), totalPages } };
    }),
  ),
};
