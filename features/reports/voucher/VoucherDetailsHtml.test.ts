/*
 * Builds a voucher's form from one fixed voucher and checks the parsed result. A helper writes the
 * form for a given currency, language and logo, then returns both the parsed page and the text of
 * its table rows. The first test goes through the form in Persian with rials, the second varies
 * language and currency to see when the total is put in words.
 */
import type { NamedVoucherItem, VoucherDetails } from '@/api/vouchers';
import { VoucherDetailsHtml, voucherLabels } from './VoucherDetailsHtml';

/**
 * Each label's text is its own key, so the expectations show which label stands where.
 */
const texts = Object.fromEntries([...voucherLabels, 'VOUCHER_LOCK_STATUS'].map((key) => [key, key])) as Parameters<
  typeof VoucherDetailsHtml
>[1];
const line = (facts: Partial<NamedVoucherItem>) =>
  ({ accountSlug: '1102', accountSlug_Name: 'Banks', accountType: 'BANK', ...facts }) as NamedVoucherItem;
/**
 * Both sides come to 1500, as the credits are -200 + 1700, which matches the totals passed in
 * below.
 */
const voucher = {
  number: 12,
  description: '<b>Rent</b>',
  voucherItems: [
    line({ accountSlug2: '1064', accountSlug2_Name: 'A & B', lineDescription: ' "May" ', debitAmount: 1500 }),
    line({ accountType: 'ACCOUNT', accountSlug2: '7', creditAmount: -200 }),
    line({ creditAmount: 1700 }),
  ],
} as VoucherDetails;

function read(currencyCode: string, lang: string, logoUrl = '') {
  const settings = { currencyCode, currencyDecimalPlaces: '0', currencyformat: ',.' };
  const language = { lang, dir: lang === 'fa' ? 'rtl' : 'ltr' };
  const text = VoucherDetailsHtml(voucher, texts, 1500, 1500, settings, language, '', { name: 'Shop' }, logoUrl);
  const page = new DOMParser().parseFromString(text, 'text/html');
  const textOf = (element: Element) => element.textContent.replaceAll(/\s+/g, ' ').trim();
  // The heading row is dropped, so index 3 is the total after the three voucher lines.
  const rows = [...page.querySelectorAll<HTMLTableRowElement>('.amounts tr')].slice(1);
  return { page, lines: rows.map(({ cells }) => [...cells].map(textOf)) };
}

test('a voucher’s form has its lines, its total in words and what was written, as it was written', () => {
  const { page, lines } = read('IRR', 'fa', 'https://files/logo.png?a="&b');
  expect(lines).toEqual([
    ['1102', '1064', '"May" Banks > A & B', '1,500', '0'],
    ['1102', '', 'Banks >', '0', '(200)'],
    ['1102', '', 'Banks >', '0', '1,700'],
    ['SUM: یک هزار و پانصد ریال', '1,500', '1,500'],
    ['VOUCHER_DESCRIPTION: <b>Rent</b>'],
    ['VOUCHER_CREATOR: VOUCHER_APPROVER: VOUCHER_FINALIZER:'],
  ]);
  expect([...page.querySelectorAll('.negative')].map(({ textContent }) => textContent)).toEqual(['(200)']);
  // The debit and the negative credit align to the start, and only the positive credit to the end.
  const names = [...page.querySelectorAll<HTMLElement>('[style*="text-align"]')];
  expect(names.map(({ style }) => style.textAlign)).toEqual(['start', 'start', 'end']);
  expect(page.querySelector('img')?.getAttribute('src')).toBe('https://files/logo.png?a="&b');
  // The text isn't trimmed here, so the space after the empty voucher number counts.
  expect([...page.querySelectorAll('.line p')].map(({ textContent }) => textContent)).toEqual([
    'VOUCHER_NUMBER: ',
    'ATF_NUMBER: 12',
  ]);
});

test('the words are Persian in every language, and only for rials', () => {
  // Outside Persian the currency's code replaces its Persian name, though the words stay.
  expect(read('IRR', 'en').lines[3][0]).toBe('SUM: یک هزار و پانصد IRR');
  const { page, lines } = read('EUR', 'en');
  expect(lines[3][0]).toBe('SUM: EUR');
  expect(page.querySelector('img')).toBeNull();
});
