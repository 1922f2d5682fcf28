import { businesses } from '@/local-backend/server/businesses';
import { record, text } from '@/local-backend/server/input';
import type { Page } from '@/local-backend/server/pages';
import { newId, transaction, type Kept } from '@/local-backend/server/records';
import { describe, drawPage, form, notice, receipt, wordsFor, type PayForm } from './drawPayPage';
import { readPayerForm } from './payerForm';
import { closedReason, enterGatewayPayment, gatewayPayments, links, type Link } from './payments';
import { terminals } from './terminals';

/*
 * The page on which customers pay. No money changes hands: whoever tries it out chooses whether the payment works.
 *
 *   /pay/{terminal's name}               takes any amount
 *   /pay/{terminal's name}/{link's code}
 *   …?receipt={attempt}                  what was paid there
 *
 * In some builds these addresses begin with "/web/pay/".
 */

interface PageRequest {
  method: string;
  url: URL;
  body: unknown;
}

const isAttempt = (value: unknown): value is string => text(value) && /^[0-9a-f]{24}$/.test(value);

/** The payment page, or what comes of paying there; nothing for any other path. */
export function findPayPage({
  method,
  url,
  body,
}: PageRequest): (Page & { status?: number; headers?: Record<string, string> }) | undefined {
  const [, identity, code] = /^(?:\/web)?\/pay\/([^/]+)(?:\/([^/]+))?\/?$/.exec(url.pathname) ?? [];
  if (!identity) return undefined;
  const terminal = terminals.find((one) => one.identity === identity);
  const link = code ? links.find((one) => one.code === code && one.terminalId === terminal?._id) : undefined;
  const say = wordsFor(businesses.get(terminal?.companyId)?.settings.lang);
  const type = 'text/html; charset=utf-8';
  const page = (...content: string[]) => ({ type, content: drawPage(say, terminal, content.join('\n')) });
  const gone = { ...page(notice('closed', say.gone)), status: 404 };
  if (!terminal || (code && !link)) return gone;

  const asked = url.searchParams.get('receipt');
  if (asked) {
    const payment = gatewayPayments.get(asked);
    const isHere = payment?.terminalId === terminal._id && payment.paymentLinkId === link?._id;
    if (!isHere || payment.status !== 'PAID') return gone;
    return { type, content: drawPage(say, terminal, receipt(say, payment, link), true) };
  }

  const reason = closedReason(terminal, link);
  const offer = (news = '', entries: Partial<PayForm> = {}) =>
    page(
      news,
      reason ? notice('closed', say[reason]) : '',
      describe(say, link ?? {}),
      reason ? '' : form(say, { attempt: newId(), terminal, link, ...entries }),
    );
  const sent = method === 'POST' && record(body) ? body : undefined;
  if (!sent) return offer();
  const attempt = isAttempt(sent.attempt) ? sent.attempt : newId();
  // The same attempt sent again only shows its result.
  let payment = gatewayPayments.get(attempt);
  if (!payment && !reason) {
    const { problems, ...entry } = readPayerForm(terminal, link, sent);
    if (Object.keys(problems).length) {
      const hasNewPrice = problems.amount === 'newPrice';
      return offer(hasNewPrice ? notice('closed', say.newPrice, say.nothingPaid) : '', { attempt, sent, problems });
    }
    const status = sent.result === 'fail' ? 'FAILED' : 'PAID';
    payment = transaction(() => enterGatewayPayment(terminal, { ...entry, ...soldBy(link), _id: attempt, status }));
  }
  if (payment?.status !== 'PAID') return offer(notice('failed', say.failed, say.nothingPaid), { sent });
  return { type, content: '', status: 303, headers: { Location: `?receipt=${attempt}` } };
}

const soldBy = (link: Kept<Link> | undefined) =>
  link && {
    type: 'PAYMENT_LINK',
    paymentLinkId: link._id,
    title: link.title,
    itemsDetail: link.itemsDetail,
    eventDetail: link.eventDetail,
  };
