import type { EventDetail } from '@/api/gateway';
import { text } from '@/local-backend/server/input';
import { digitsIn, escapeHtml, fontFace } from '@/local-backend/server/pages';
import type { Kept } from '@/local-backend/server/records';
import { formatDate, type DateValue } from '@/ui/dates/dates';
import { questionOf, type Problems } from './payerForm';
import { amountLimits, type Link, type PaymentEntry } from './payments';
import { payScript } from './payScript';
import { eventKindIn } from './storedTexts';
import type { Terminal } from './terminals';

const words = {
  fa: {
    language: 'fa' as const,
    gone: 'چنین صفحه پرداختی وجود ندارد.',
    gatewayOff: 'این درگاه در حال حاضر پرداخت نمی‌پذیرد.',
    linkOff: 'این لینک پرداخت غیرفعال است.',
    expired: 'مهلت پرداخت تمام شده است.',
    soldOut: 'تمام شده است.',
    missing: 'این مورد را پر کنید.',
    mobile: 'شماره موبایل درست نیست.',
    email: 'نشانی ایمیل درست نیست.',
    amount: 'این مبلغ پذیرفته نیست.',
    newPrice: 'مبلغ تغییر کرده است. مبلغ جدید را ببینید.',
    amountLabel: 'مبلغ (ریال)',
    from: 'از',
    atLeast: 'دست‌کم',
    to: 'تا',
    event: 'رویداد',
    start: 'شروع',
    end: 'پایان',
    pay: 'پرداخت',
    fail: 'پرداخت ناموفق',
    paid: 'پرداخت انجام شد.',
    failed: 'پرداخت ناموفق بود.',
    nothingPaid: 'پولی پرداخت نشد.',
    unheard: 'پاسخی نرسید و شاید پرداخت انجام شده باشد. دوباره بزنید: دو بار پرداخت نمی‌شود.',
    date: 'زمان پرداخت',
    trace: 'شماره پیگیری',
    currency: 'ریال',
  },
  en: {
    language: 'en' as const,
    gone: 'There is no such payment page.',
    gatewayOff: 'Nobody can pay here at the moment.',
    linkOff: 'This payment link is switched off.',
    expired: 'The time for paying is over.',
    soldOut: 'Sold out.',
    missing: 'Please fill this in.',
    mobile: 'This mobile number isn’t right.',
    email: 'This email address isn’t right.',
    amount: 'This amount isn’t accepted.',
    newPrice: 'The price has changed. Please look at the new one.',
    amountLabel: 'Amount (rials)',
    from: 'From',
    atLeast: 'At least',
    to: 'to',
    event: 'Event',
    start: 'Start',
    end: 'End',
    pay: 'Pay',
    fail: 'Let it fail',
    paid: 'Paid.',
    failed: 'The payment has failed.',
    nothingPaid: 'Nothing was paid.',
    unheard: 'No answer came, and the payment may have gone through. Press again: you won’t pay twice.',
    date: 'Paid on',
    trace: 'Trace number',
    currency: 'rials',
  },
};

type Words = (typeof words)[keyof typeof words];

export const wordsFor = (language: string | undefined): Words => words[language === 'en' ? 'en' : 'fa'];

/** Paid, failed and closed have different colours. */
export const notice = (kind: 'paid' | 'failed' | 'closed', ...lines: string[]) =>
  `<p class="notice ${kind}" role="alert">${lines.join('<br>')}</p>`;

/** Texts of the business may be in another language than the page. */
const own = (written: string) => `<bdi>${escapeHtml(written)}</bdi>`;

const rials = (say: Words, amount: number) => `${amount.toLocaleString(say.language)} ${say.currency}`;

const row = (name: string, value: string) => (value ? `<dt>${name}</dt><dd>${value}</dd>` : '');

const dateIn = ({ language }: Words, value: DateValue, pattern = 'D MMMM YYYY') =>
  digitsIn(language, formatDate(value, pattern, { language, utcOffset: 210 }));

function eventRows(say: Words, { type = '', startDate, startTime, endDate, endTime }: Kept<EventDetail>) {
  const moment = (date: DateValue, time = '') =>
    [dateIn(say, date), digitsIn(say.language, escapeHtml(time))].filter(Boolean).join(' · ');
  return [
    row(say.event, own(eventKindIn(say.language, type))),
    row(say.start, moment(startDate, startTime)),
    row(say.end, moment(endDate, endTime)),
  ].join('');
}

type Offer = Partial<
  Pick<Link, 'title' | 'description' | 'price' | 'itemsDetail' | 'eventDetail' | 'properties' | 'header'>
>;

/** What is paid for. */
export function describe(say: Words, offer: Kept<Offer>) {
  const { title = '', description = '', price, itemsDetail = [], eventDetail, properties = [], header } = offer;
  const items = itemsDetail.map((item) => `<li>${own(item.title)} × ${item.count.toLocaleString(say.language)}</li>`);
  const rows = [
    eventDetail ? eventRows(say, eventDetail) : '',
    ...properties.map((one) => row(own(one.title), own(one.value))),
  ].join('');
  return `${header ? `<img src="${escapeHtml(header)}" alt="">` : ''}
${title && `<h2 dir="auto">${escapeHtml(title)}</h2>`}
${description && `<p dir="auto">${escapeHtml(description)}</p>`}
${price ? `<p class="price">${rials(say, price)}</p>` : ''}
${items.length ? `<ul>${items.join('')}</ul>` : ''}
${rows && `<dl>${rows}</dl>`}`;
}

/** What the payer keeps, with what was paid for as it was then. */
export const receipt = (say: Words, payment: Kept<PaymentEntry>, link: Kept<Link> | undefined) =>
  `${notice('paid', say.paid)}
${describe(say, { properties: link?.properties, ...payment, price: payment.amount })}
<dl>${row(say.date, dateIn(say, payment.createDate, 'D MMMM YYYY HH:mm'))}
${row(say.trace, digitsIn(say.language, payment.traceNumber))}</dl>`;

/** How phones help with the answers that they know. */
const helps = {
  mobile: 'type="tel" autocomplete="tel" dir="ltr"',
  FIRST_LAST_NAME: 'autocomplete="name"',
  email: 'inputmode="email" autocomplete="email" dir="ltr"',
  address: 'autocomplete="street-address"',
  NATIONAL_CODE: 'inputmode="numeric" dir="ltr"',
};

export interface PayForm {
  attempt: string;
  terminal: Kept<Terminal>;
  link: Kept<Link> | undefined;
  /** What was filled in before. */
  sent?: Record<string, unknown>;
  problems?: Problems;
}

export function form(say: Words, { attempt, terminal, link, sent = {}, problems = {} }: PayForm) {
  const [firstWrong] = Object.keys(problems);
  const field = (name: string, title: string, required: boolean, help = '', hint = '') => {
    const { [name]: value } = sent;
    const { [name]: problem } = problems;
    const below = [problem && `<b role="alert">${say[problem]}</b>`, hint].filter(Boolean).join(' ');
    const marks = [
      help,
      required && 'required',
      below && `aria-describedby="${name}-below"`,
      problem && 'aria-invalid="true"',
      name === firstWrong && 'autofocus',
    ];
    return `<div><label for="${name}">${title}${required ? ' *' : ''}</label>
<input id="${name}" name="${name}" value="${escapeHtml(text(value) ? value : '')}" ${marks.filter(Boolean).join(' ')}>
${below && `<small id="${name}-below">${below}</small>`}</div>`;
  };
  const { least, most } = amountLimits(terminal);
  const limits = most
    ? `${say.from} ${rials(say, least)} ${say.to} ${rials(say, most)}`
    : `${say.atLeast} ${rials(say, least)}`;
  const questions = (link?.requiredData ?? []).map((question, index) => {
    const kind = questionOf(question);
    return field(`answer${index}`, own(question.title), question.required, kind && helps[kind]);
  });
  return `<form method="post"><input type="hidden" name="attempt" value="${attempt}">
${
  link?.price
    ? `<input type="hidden" name="amount" value="${link.price}">`
    : field('amount', say.amountLabel, true, 'inputmode="numeric" dir="ltr"', limits)
}
${questions.join('\n')}
<p id="unheard" class="notice closed" role="alert" hidden>${say.unheard}</p>
<button name="result" value="pay">${say.pay}</button>
<button name="result" value="fail" class="fail">${say.fail}</button></form>`;
}

export const drawPage = (say: Words, terminal: Kept<Terminal> | undefined, content: string, isReceipt = false) =>
  `<!doctype html>
<html lang="${say.language}" dir="${say.language === 'fa' ? 'rtl' : 'ltr'}">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(terminal?.title ?? 'Pelora')}</title>
<style>
${fontFace}
body{font:16px/1.8 IranSans,Vazirmatn,Tahoma,sans-serif;margin:0 auto;max-width:400px;padding:24px;color:#1f2a1f;overflow-wrap:anywhere}
header{text-align:center}header img{height:64px}h1{font-size:20px;margin:0}h2{font-size:18px}img{max-width:100%;border-radius:12px}
.price{font-size:20px;font-weight:bold}dl{display:grid;grid-template-columns:auto 1fr;gap:4px 16px}dt{color:#55605a}dd{margin:0;text-align:end}
form{display:grid;gap:16px;margin-top:24px}input,button{font:inherit;padding:12px;border-radius:12px;border:1px solid #7d887d;
box-sizing:border-box;width:100%}button{background:#07743a;color:#fff;border:0}button:disabled{opacity:.5}.fail{background:#eee;color:#1f2a1f}
small{color:#55605a}small b{color:#b3261e}[aria-invalid]{border:2px solid #b3261e}
.notice{padding:16px;border-radius:12px;text-align:center;font-weight:bold}
.notice::before{display:block;font-size:32px;line-height:1.2}
.paid{background:#dcf3e2;color:#07592d}.paid::before{content:'✓';content:'✓'/''}
.failed{background:#fbe4e2;color:#8f1d16}.failed::before{content:'✕';content:'✕'/''}
.notice[hidden]{display:none}.closed{background:#ececec;color:#3d3d3d;border:1px dashed #7d7d7d}
</style>
<header>${terminal?.logo ? `<img src="${escapeHtml(terminal.logo)}" alt="">` : ''}<h1 dir="auto">${escapeHtml(terminal?.title ?? '')}</h1>
<p dir="auto">${escapeHtml(terminal?.description ?? '')}</p></header>
<main>${content}</main>
${isReceipt ? '' : `<script>${payScript}</script>`}
</html>`;
