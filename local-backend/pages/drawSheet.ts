/*
 * Builds the printed page of an invoice or an estimate as one string of HTML. `drawSheet` settles
 * the language, the words and the number formats once, packs them into a `Shown` and passes it to
 * the functions that draw the lines, the sums, the ways to pay and the stamp. Each of those
 * returns a piece of markup, or an empty string when it has nothing to show. The pieces are joined
 * as plain strings, so any text from a document or a business has to be escaped before it goes in.
 * Sums come from `billedFigures` at the time of drawing.
 */
import { renderSVG } from 'uqr';
import type { Estimate } from '@/api/estimates';
import type { CustomerDocument, Invoice, InvoiceItem } from '@/api/invoices';
import { generateAddress } from '@/features/customers/shared/customerAddress';
import { remainingOf, usedCredit } from '@/features/figures/amountDue';
import { billedFigures } from '@/features/figures/billedFigures';
import { getLineUnitBreakdown, numberOf, sumOf, type Figure } from '@/features/figures/documentFigures';
import { resolveItemUnitForDisplay } from '@/features/items/shared/units/units';
import { paymentGateways } from '@/local-backend/documents/payments';
import { units } from '@/local-backend/items';
import type { Business } from '@/local-backend/server/businesses';
import { record } from '@/local-backend/server/input';
import { digitsIn, escapeHtml, fontFace } from '@/local-backend/server/pages';
import type { Kept } from '@/local-backend/server/records';
import { displayDate } from '@/ui/dates/dates';
import { styleOf, type Look } from './documentLooks';
import { documentScript } from './documentScript';
import { documentWords } from './documentWords';
import { currencyIn, figureOf, moneyOf } from './moneyOf';

/** An invoice or an estimate, as much of it as there is. */
export type Printed = Omit<CustomerDocument, '_id'> &
  Partial<
    Pick<
      Invoice,
      'invoiceNumber' | 'payments' | 'credit' | 'deleted' | 'paymentDescription' | 'returnFromSaleInvoices'
    > &
      Pick<Estimate, 'estimateNumber'> & { state: (Invoice | Estimate)['state'] }
  >;

/**
 * `type` is given apart from the document and has to agree with it: it picks the title, the label
 * of the due date and whether payments count.
 */
export interface Sheet {
  type: 'INVOICE' | 'ESTIMATE';
  document: Printed;
  /**
   * Without a business the page falls back to Persian, default number formats and no logo, seal or
   * currency.
   */
  business?: Kept<Business>;
  look: Look;
  /**
   * Goes in front of picture paths that start with a slash; other addresses are used as they are.
   */
  origin: string;
  /** Where the customer finds it on the web. */
  link?: string;
  /**
   * Left undefined, it gets no row; a balance of 0 is still printed.
   */
  balance?: number;
  /**
   * Only sets a class on the root element, which the page's script takes off again in its copies
   * for paper.
   */
  isThumbnail: boolean;
}

/**
 * The page's script finds this element by its id to drop the fonts from the HTML it hands over,
 * while the copy for an image keeps them.
 */
const fontRule = `<style id="fonts">${fontFace}</style>`;

/** Stands where there is no document: none was found, or the app hasn't sent it yet. */
export const emptyPage = (state: 'waiting' | 'missing') => `<!doctype html>
<html lang="fa" dir="rtl" data-state="${state}">
<head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Pelora</title></head>
<body style="font:16px/1.8 Vazirmatn,Tahoma,sans-serif;text-align:center;padding:24px">${state === 'missing' ? `${documentWords.fa.missing}<br><bdi>${documentWords.en.missing}</bdi>` : ''}
<script>${documentScript}</script></body></html>`;

/**
 * Anything but a string or a number becomes empty, so null or an object never shows up as a word
 * on paper. The number 0 stays, as "0".
 */
const plain = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
const safe = (value: unknown) => escapeHtml(plain(value));
/**
 * The `bdi` keeps the direction of this text from reordering what stands around it, such as an
 * English name on a Persian page. Empty input gives an empty string, which lets `row` leave itself
 * out.
 */
const text = (value: unknown) => (plain(value) ? `<bdi class="text">${safe(value)}</bdi>` : '');

/** The page of a document, as the business wants its paper to look. */
export function drawSheet(sheet: Sheet): string {
  const { type, document, business, look, origin, isThumbnail } = sheet;
  const language = business?.settings.lang === 'en' ? 'en' : 'fa';
  const word = documentWords[language];
  // An invoice number wins if it is a string, even an empty one; otherwise the estimate's number
  // is taken.
  const number = typeof document.invoiceNumber === 'string' ? document.invoiceNumber : document.estimateNumber;
  const picture = (path: unknown, looks: string) =>
    typeof path === 'string' && path
      ? `<img class="${looks}" alt="" src="${escapeHtml(path.startsWith('/') ? origin + path : path)}">`
      : '';
  // `value` is markup that the caller has already escaped, since it goes in unchanged. An empty
  // one drops the whole row.
  const row = (name: string, value: string, looks = '') =>
    value ? `<tr class="${looks}"><td>${name}</td><td>${value}</td></tr>` : '';
  const digits = (value: unknown) => escapeHtml(digitsIn(language, plain(value)));
  const coded = (name: string, value: unknown) =>
    safe(value) && `<span class="number">${name}: <span class="code">${digits(value)}</span></span>`;
  // A missing date and a date of 0 both give an empty string, so their row disappears.
  const date = (value: unknown) => (value ? digits(displayDate(Number(value), language)) : '');
  const paragraph = (name: string, value: unknown) => (safe(value) ? `<p><b>${name}</b>${text(value)}</p>` : '');
  const { customerInfo: customer = {} } = document;
  // One phone number at most, the mobile before the other, then the email. Below, an "@" marks the
  // email, whose digits aren't turned into Persian ones.
  const contact = [customer.mobile || customer.phone, customer.email].filter(Boolean);
  const { settings } = business ?? {};
  // The formats are made here once, so that the lines and the sums write their figures alike.
  const shown: Shown = {
    ...{ ...sheet, language, word },
    money: moneyOf(settings, language),
    figure: figureOf(settings, language),
  };

  // The script at the end depends on this markup. It answers requests for HTML or an image only
  // while `data-state` is "drawn", reads `data-orientation` as 0 or 1 to choose a width of 794 or
  // 1123 pixels, and measures the height of `.invoice-page`.
  return `<!doctype html>
<html lang="${language}" dir="${language === 'fa' ? 'rtl' : 'ltr'}" data-state="drawn" data-orientation="${Number(look.isLandscape)}"${
    isThumbnail ? ' class="thumbnail"' : ''
  }>
<head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${word[type]} ${safe(number)}</title>${fontRule}<style>${styleOf(look)}</style></head>
<body><main class="invoice-page ${look.head} ${look.table} ${look.ground}">
${picture(business?.invoiceHeader, 'banner')}
<header><div class="seller">${picture(business?.logo, 'logo')}<div><h1>${safe(business?.name)}</h1>
<p class="soft">${text(business?.address)}</p>
<p class="soft">${coded(word.phone, business?.phone)} ${coded(word.taxId, business?.taxId)}</p></div></div>
<div class="title"><h2>${word[type]}</h2><span class="code">${safe(number)}</span></div></header>
<section class="facts"><div class="customer"><span class="soft">${word.customer}</span>
<p><b>${safe(customer.customerDisplayName)}</b></p>
<p class="soft">${contact.map((one) => `<span class="code">${String(one).includes('@') ? safe(one) : digits(one)}</span>`).join(' · ')}</p>
<p class="soft">${text(record(customer.billingAddress) ? generateAddress(customer.billingAddress) : '')}</p></div>
<table>${row(word.referenceNumber, text(document.referenceNumber), 'reference')}${row(word.createDate, date(document.createDate))}${row(type === 'ESTIMATE' ? word.validUntil : word.dueDate, date(document.dueDate))}</table></section>
${drawLines(shown)}
${drawEnd(shown)}
${drawMethods(shown)}
<section class="texts">${paragraph(word.payment, document.paymentDescription)}${paragraph(word.notes, document.notes)}${paragraph(
    word.terms,
    document.termsAndConditions,
  )}</section>
${business?.signature || business?.seal ? `<div class="marks">${picture(business.signature, '')}${picture(business.seal, '')}</div>` : ''}
${drawStamp(shown)}
</main><script>${documentScript}</script></body></html>`;
}

type Shown = Sheet & {
  language: 'fa' | 'en';
  word: typeof documentWords.fa;
  money: (amount: number) => string;
  figure: (quantity: number) => string;
};

function drawLines({ document, business, look, language, word, money, figure }: Shown): string {
  const lines = document.items ?? [];
  // Both lists are read by the index of the line below, so `lines` has to keep the order of
  // `document.items`.
  const { nets, adjustedLines } = billedFigures(document, business?.settings ?? {});
  // These names head the cells built below by position, seven for the official form and five for
  // the others. A column added or moved here needs the same change in `cells`.
  const columns = look.isOfficial
    ? [word.quantity, word.price, word.amount, word.discount, word.net, word.vat, word.withVat]
    : [word.quantity, word.price, word.discount, word.vat, word.amount];
  const draw = (line: InvoiceItem, index: number) => {
    const { quantity, originalUnitPrice, discountPerUnit, vatRate } = getLineUnitBreakdown(line);
    // The amount before any discount, from which both forms work out the discount they show. With
    // 2 pieces at 500, `gross` is 1000; if the net is 900, the discount cell says 100.
    const gross = quantity * originalUnitPrice;
    const unit = resolveItemUnitForDisplay(typeof line.unit === 'string' ? line.unit : '', units, language);
    const { adjustedNet, adjustedVat, adjustedTotal } = adjustedLines[index];
    const common = [`${figure(quantity)} ${safe(unit)}`, money(originalUnitPrice)];
    // The official form takes the document's discount off each line; the others take it off their sum.
    const cells = look.isOfficial
      ? [...common, ...[gross, gross - adjustedNet, adjustedNet, adjustedVat, adjustedTotal].map(money)]
      : [
          ...common,
          discountPerUnit ? money(gross - nets[index]) : '–',
          vatRate ? `${figure(vatRate)}${language === 'fa' ? '٪' : '%'}` : '–',
          money(nets[index]),
        ];
    // The app also writes the variant into the line's comment, which stands below.
    const values = Object.values(record(line.variantInfo) ? line.variantInfo : {}).map(plain);
    // The variant is printed only if at least one of its values is missing from the comment. A
    // line without a variant has no values, so `every` holds and nothing is added.
    const variant = values.every((value) => plain(line.comment).includes(value)) ? '' : safe(values.join(' '));
    // Takes only full web addresses; unlike the logo, a path that starts with a slash gets no
    // picture here.
    const picture =
      look.showsPictures && typeof line.imageUrl === 'string' && /^https?:/.test(line.imageUrl)
        ? `<img alt="" src="${escapeHtml(line.imageUrl)}">`
        : '';
    return `<tr><td>${figure(index + 1)}</td><td class="item">${picture}${safe(line.name)} ${variant}<br>
<span class="soft">${text(line.comment)}</span></td>
${cells.map((cell, place) => `<td class="amount" data-name="${columns[place]}">${cell}</td>`).join('')}</tr>`;
  };
  return `<table class="lines"><thead><tr><th>${word.row}</th><th>${word.item}</th>
${columns.map((name) => `<th class="amount">${name}</th>`).join('')}</tr></thead>
<tbody>${lines.map(draw).join('')}</tbody></table>`;
}

function drawEnd({ type, document, business, look, language, word, money, figure, link, balance }: Shown): string {
  const { netSum, discount, shipping, vatByRate, total } = billedFigures(document, business?.settings ?? {});
  // An estimate counts as unpaid, whatever its document holds.
  const paid = type === 'INVOICE' ? numberOf(document.payments) : 0;
  const returns: unknown[] = Array.isArray(document.returnFromSaleInvoices) ? document.returnFromSaleInvoices : [];
  // Entries that aren't records add 0 instead of breaking the sum.
  const returned = sumOf(returns.map((one) => (record(one) ? numberOf(one.totalPrice as Figure) : 0)));
  // The total just worked out replaces the stored one, so that the credit used and the amount due
  // are reckoned from the same total that the page prints.
  const billed = { ...document, totalInvoicePrice: total, returned };
  const used = usedCredit(billed);
  const row = (name: string, amount: number, looks = '') =>
    `<tr class="${looks}"><td>${name}</td><td>${money(amount)}</td></tr>`;
  const currency = business ? currencyIn(business.settings, language) : '';
  const rate = (percent: number) => `${figure(percent)}${language === 'fa' ? '٪' : '%'}`;
  // The sum gets a row of its own only when a discount, shipping or VAT stands between it and the
  // total.
  const hasParts = discount || shipping || vatByRate.length;
  // Discounts and returns are kept as positive amounts and negated just for display. The amount
  // due follows only a payment or a return: with 400 paid of 1000, the rows for total, paid and
  // due appear, but credit used doesn't bring up the due row by itself.
  const rows = [
    hasParts ? row(word.sum, netSum) : '',
    discount ? row(word.discount, -discount) : '',
    shipping ? row(word.shipping, shipping) : '',
    ...vatByRate.map(([percent, amount]) => row(`${word.vat} ${rate(percent)}`, amount)),
    row(currency ? `${word.total} (${currency})` : word.total, total, 'total'),
    returned ? row(word.returned, -returned) : '',
    paid ? row(word.paid, paid) : '',
    used ? row(word.used, used) : '',
    paid || returned ? row(word.due, remainingOf(billed)) : '',
    balance === undefined ? '' : row(word.balance, balance),
  ];
  // The empty element takes the place of the code, so that the section has two children either
  // way.
  const code =
    look.showsQrCode && link ? `<div class="qr">${renderSVG(link, { border: 1 })}${word.scan}</div>` : '<i></i>';
  return `<section class="end">${code}<table class="sums">${rows.join('')}</table></section>`;
}

/**
 * How to pay, in the order in which the ways were chosen. What was voided asks for no money, and none goes where the business
 * wants none any more, such as to a former manager's card.
 */
function drawMethods({ document, word }: Shown): string {
  const { companyId, gatewayIds, deleted } = document;
  if (deleted || !Array.isArray(gatewayIds)) return '';
  // Going through the chosen ids, not the stored gateways, is what keeps their order. An id that
  // is unknown, belongs to another business or is switched off yields an empty list, which
  // `flatMap` drops. A gateway without an `active` field counts as active.
  const methods = gatewayIds.flatMap((id) => {
    const method = paymentGateways.get(id);
    return method && method.companyId === companyId && method.active !== false ? method : [];
  });
  if (!methods.length) return '';
  const draw = ({ title, cardNumber, accountNumber, iban }: (typeof methods)[number]) => {
    // Numbers that weren't filled in leave no empty label behind.
    const numbers = [
      [word.card, cardNumber],
      [word.account, accountNumber],
      [word.iban, iban],
    ].filter(([, number]) => number);
    return `<div><b>${safe(title)}</b>
${numbers.map(([name, number]) => `<p><span class="soft">${name}</span> <span class="code">${safe(number)}</span></p>`).join('')}</div>`;
  };
  return `<section class="methods"><h3>${word.methods}</h3>${methods.map(draw).join('')}</section>`;
}

function drawStamp({ document, look, word }: Shown): string {
  // Comes first, so a voided document that was paid shows only the void stamp, and it does so
  // whatever the look says about stamps.
  if (document.deleted) return `<div class="stamp void">${word.VOIDED}</div>`;
  return look.showsPaidStamp && document.state === 'PAID' ? `<div class="stamp">${word.PAID}</div>` : '';
}
