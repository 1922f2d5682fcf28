import type { EventDetail } from '@/api/gateway';
import { businesses } from '@/local-backend/server/businesses';
import { record, text } from '@/local-backend/server/input';
import { escapeHtml, type Page } from '@/local-backend/server/pages';
import { newId, transaction, type Kept } from '@/local-backend/server/records';
import { readWrittenAmount } from '@/ui/text/writtenAmount';
import {
  amountProblem,
  closedReason,
  enterGatewayPayment,
  gatewayPayments,
  links,
  type Link,
  type PaymentEntry,
} from './payments';
import { terminals, type Terminal } from './terminals';

/*
 * The page on which customers pay. No money changes hands: whoever tries it out chooses whether the payment works.
 *
 *   /pay/{terminal's name}               takes any amount
 *   /pay/{terminal's name}/{link's code}
 *
 * In some builds these addresses begin with "/web/pay/".
 */

const words = {
  fa: {
    gone: 'چنین صفحه پرداختی وجود ندارد.',
    gatewayOff: 'این درگاه در حال حاضر پرداخت نمی‌پذیرد.',
    linkOff: 'این پیوند پرداخت غیرفعال است.',
    expired: 'مهلت پرداخت تمام شده است.',
    soldOut: 'تمام شده است.',
    answers: 'موارد ستاره‌دار را پر کنید.',
    amount: 'این مبلغ پذیرفته نیست.',
    newPrice: 'مبلغ تغییر کرده است. مبلغ جدید را ببینید.',
    amountLabel: 'مبلغ (ریال)',
    pay: 'پرداخت',
    fail: 'پرداخت ناموفق',
    paid: 'پرداخت انجام شد.',
    failed: 'پرداخت ناموفق بود.',
    again: 'تلاش دوباره',
    trace: 'شماره پیگیری',
    currency: 'ریال',
  },
  en: {
    gone: 'There is no such payment page.',
    gatewayOff: 'Nobody can pay here at the moment.',
    linkOff: 'This payment link is switched off.',
    expired: 'The time for paying is over.',
    soldOut: 'Sold out.',
    answers: 'Fill in everything that has a star.',
    amount: 'This amount isn’t accepted.',
    newPrice: 'The price has changed. Please look at the new one.',
    amountLabel: 'Amount (rials)',
    pay: 'Pay',
    fail: 'Let it fail',
    paid: 'Paid.',
    failed: 'The payment has failed.',
    again: 'Try again',
    trace: 'Trace number',
    currency: 'rials',
  },
};

type Words = typeof words.fa;

interface PageRequest {
  method: string;
  url: URL;
  body: unknown;
}

/** The payment page, or what comes of paying there; nothing for any other path. */
export function findPayPage({ method, url, body }: PageRequest): (Page & { status?: number }) | undefined {
  const [, identity, code] = /^(?:\/web)?\/pay\/([^/]+)(?:\/([^/]+))?\/?$/.exec(url.pathname) ?? [];
  if (!identity) return undefined;
  const terminal = terminals.find((one) => one.identity === identity);
  const link = code ? links.find((one) => one.code === code && one.terminalId === terminal?._id) : undefined;
  const lang = businesses.get(terminal?.companyId)?.settings.lang === 'en' ? 'en' : 'fa';
  const say = words[lang];
  const page = (content: string, status = 200) => ({
    type: 'text/html; charset=utf-8',
    status,
    content: draw(lang, terminal, content),
  });
  if (!terminal || (code && !link)) return page(notice(say.gone), 404);

  const sent = method === 'POST' && record(body) ? body : undefined;
  const attempt = text(sent?.attempt) && /^[0-9a-f]{24}$/.test(sent.attempt) ? sent.attempt : newId();
  // Sent again, by the browser or by a reload, it shows what came of it.
  const earlier = gatewayPayments.get(attempt);
  if (earlier) return page(receipt(say, earlier));
  const reason = closedReason(terminal, link);
  if (reason) return page(describe(say, link) + notice(say[reason]));
  if (!sent) return page(describe(say, link) + form(say, attempt, link));
  const answered = readPayment(terminal, link, sent);
  if (typeof answered === 'string')
    return page(describe(say, link) + notice(say[answered]) + form(say, attempt, link, sent));
  const status = sent.result === 'fail' ? 'FAILED' : 'PAID';
  const payment = transaction(() => enterGatewayPayment(terminal, { ...answered, _id: attempt, status }));
  return page(receipt(say, payment));
}

/** What the payer has filled in, or what is wrong with it. */
function readPayment(terminal: Kept<Terminal>, link: Kept<Link> | undefined, sent: Record<string, unknown>) {
  const requiredData = (link?.requiredData ?? []).map(({ title }, index) => {
    const answer = sent[`answer${index}`];
    return { title, value: text(answer) ? answer.trim().slice(0, 500) : '' };
  });
  if (link?.requiredData?.some(({ required }, index) => required && !requiredData[index].value)) return 'answers';
  const typed = Number(readWrittenAmount(text(sent.amount) ? sent.amount.trim() : ''));
  // The form holds the price that the payer has seen.
  if (link?.price && text(sent.amount) && typed !== link.price) return 'newPrice';
  const amount = link?.price ?? typed;
  if (amountProblem(terminal, amount)) return 'amount';
  return {
    amount,
    requiredData,
    pan: '603799******7893',
    ...(link && {
      type: 'PAYMENT_LINK',
      paymentLinkId: link._id,
      title: link.title,
      itemsDetail: link.itemsDetail,
      eventDetail: link.eventDetail,
    }),
  };
}

const notice = (content: string) => `<p class="notice" role="alert">${content}</p>`;

const money = (say: Words, amount: number) => `<b>${amount.toLocaleString('en')} ${say.currency}</b>`;

const receipt = (say: Words, { status, amount, traceNumber, title = '' }: Kept<PaymentEntry>) =>
  `<h2>${escapeHtml(title)}</h2>${money(say, amount)}
${notice(status === 'PAID' ? say.paid : say.failed)}
<p>${say.trace}: ${traceNumber}</p>${status === 'PAID' ? '' : `<a href="">${say.again}</a>`}`;

function eventLine(say: Words, { type = '', startDate, startTime = '' }: Kept<EventDetail>) {
  const locale = say === words.fa ? 'fa-IR' : 'en';
  const date = startDate ? new Date(startDate).toLocaleDateString(locale, { timeZone: 'Asia/Tehran' }) : '';
  return [type, date, startTime].filter(Boolean).map(escapeHtml).join(' · ');
}

function describe(say: Words, link: Kept<Link> | undefined) {
  if (!link) return '';
  const { title, description = '', price, itemsDetail = [], eventDetail, properties = [], header } = link;
  const items = itemsDetail.map((item) => `<li>${escapeHtml(item.title)} × ${item.count}</li>`).join('');
  return `${header ? `<img src="${escapeHtml(header)}" alt="">` : ''}<h2>${escapeHtml(title)}</h2>
<p>${escapeHtml(description)}</p>
${price ? money(say, price) : ''}
${items && `<ul>${items}</ul>`}
${eventDetail ? `<p>${eventLine(say, eventDetail)}</p>` : ''}
${properties.map((one) => `<p>${escapeHtml(one.title)}: ${escapeHtml(one.value)}</p>`).join('')}`;
}

function form(say: Words, attempt: string, link: Kept<Link> | undefined, sent: Record<string, unknown> = {}) {
  const field = (name: string) => `name="${name}" value="${escapeHtml(text(sent[name]) ? sent[name] : '')}"`;
  const questions = (link?.requiredData ?? []).map(
    ({ title, required }, index) =>
      `<label>${escapeHtml(title)}${required ? ' *' : ''}<input ${field(`answer${index}`)}${required ? ' required' : ''}></label>`,
  );
  const amount = `<label>${say.amountLabel} *<input ${field('amount')} inputmode="numeric" dir="ltr" required></label>`;
  return `<form method="post"><input type="hidden" name="attempt" value="${attempt}">
${link?.price ? `<input type="hidden" name="amount" value="${link.price}">` : amount}
${questions.join('\n')}
<button name="result" value="pay">${say.pay}</button>
<button name="result" value="fail" class="fail">${say.fail}</button></form>`;
}

const draw = (lang: string, terminal: Kept<Terminal> | undefined, content: string) => `<!doctype html>
<html lang="${lang}" dir="${lang === 'fa' ? 'rtl' : 'ltr'}">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(terminal?.title ?? 'Pelora')}</title>
<style>
body{font:16px/1.8 Vazirmatn,Tahoma,sans-serif;margin:0 auto;max-width:400px;padding:24px;color:#1f2a1f;overflow-wrap:anywhere}
header{text-align:center}header img{height:64px}h1{font-size:20px;margin:0}h2{font-size:18px}img{max-width:100%;border-radius:12px}
form{display:grid;gap:16px;margin-top:24px}input,button{font:inherit;padding:12px;border-radius:12px;border:1px solid #9aa59a;
box-sizing:border-box;width:100%}button{background:#07743a;color:#fff;border:0}.fail{background:#eee;color:#1f2a1f}
.notice{padding:12px;border-radius:12px;background:#eef4ea}
</style>
<header>${terminal?.logo ? `<img src="${escapeHtml(terminal.logo)}" alt="">` : ''}<h1>${escapeHtml(terminal?.title ?? '')}</h1>
<p>${escapeHtml(terminal?.description ?? '')}</p></header>
<main>${content}</main>
</html>`;
