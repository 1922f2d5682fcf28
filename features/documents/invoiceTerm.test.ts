import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from '@/ui/look/Palette';
import { invoiceTerm } from './invoiceTerm';

declare const setTimeZone: (zone: string) => void;

const DAY = 86_400_000;
const noon = new Date(2027, 0, 20, 12).getTime();
const { neutralDark, warningDark } = Palette;
const { errorRed } = preferencesStore.NEWCOLORS;

test.each([
  ['due today', -10, 0, 0, errorRed, 1, 1000],
  ['late', -10, -3, 400, errorRed, 1, 600],
  ['more than half of the time over', -10, 5, 0, warningDark, 2 / 3, 1000],
  ['just written', -1, 9, 0, neutralDark, 0.1, 1000],
  ['to be written tomorrow', 1, 9, 0, neutralDark, 0, 1000],
  ['due the moment it was written', 0, 0, 0, errorRed, 1, 1000],
  ['settled', -10, -3, 1000, neutralDark, 0, 0],
  ['paid twice', -10, -3, 2000, neutralDark, 0, -1000],
  ['without a due day', -10, undefined, 0, neutralDark, 0, 1000],
])('an invoice %s', (_name, created, due, payments, colour, share, remaining) => {
  const dueDate = due === undefined ? undefined : noon + due * DAY;
  const invoice = { _id: '1', invoiceNumber: 'INV1', totalInvoicePrice: 1000, createDate: noon + created * DAY };
  const term = invoiceTerm({ ...invoice, payments, dueDate }, noon);
  expect(term).toMatchObject({ colour, remaining, isSettled: remaining <= 0 });
  expect(term.share).toBeCloseTo(share);
});

test('the day on which an invoice is due is the same east of the date line', () => {
  setTimeZone('Pacific/Auckland');
  const dueDate = Date.UTC(2027, 0, 20, 12);
  const invoice = { _id: '1', invoiceNumber: 'INV1', totalInvoicePrice: 1000, createDate: dueDate - 30 * DAY, dueDate };
  expect(['2027-01-19T10:59Z', '2027-01-19T11:00Z'].map((now) => invoiceTerm(invoice, Date.parse(now)).colour)).toEqual(
    [warningDark, errorRed],
  );
  setTimeZone('Asia/Tehran');
});
