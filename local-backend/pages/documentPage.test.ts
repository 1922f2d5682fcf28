import type { KeptLine } from '@/local-backend/documents/documents';
import { invoices } from '@/local-backend/documents/invoices';
import { paymentGateways } from '@/local-backend/documents/payments';
import { businesses } from '@/local-backend/server/businesses';
import { newId, transaction } from '@/local-backend/server/records';
import { startBackend, type Backend } from '@/local-backend/startBackend';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

test('a document from the app may hold anything, and is drawn all the same', async () => {
  const hostile = '</td><script>alert(1)</script>';
  const answer = await fetch(`${backend.url}/web/invoice-embed.html?embed=1&draft=1`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      data: {
        companyId: 'business-toranj',
        notes: hostile,
        customerInfo: { customerDisplayName: { name: hostile } },
        items: [
          null,
          { _id: 'a', name: hostile, unit: hostile, comment: 5, quantity: '2', unitPrice: '1500', taxable: 'x' },
        ],
      },
      invoiceSettings: { selectedColor: 'red}</style>', selectedTemplate: { template: 'constructor' } },
    }),
  });
  const page = await answer.text();
  expect(answer.status).toBe(200);
  expect(page).not.toContain('<script>alert');
  expect(page).not.toContain('red}');
  expect(page).toContain('۳٬۰۰۰');
});

const draw = (data: object) =>
  fetch(`${backend.url}/web/invoice-embed.html?embed=1&draft=1`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ data }),
  });

test('a paper so long that all others would wait for it is not drawn', async () => {
  expect((await draw({ items: [{ _id: 'a', comment: 'a'.repeat(10_001) }] })).status).toBe(400);
  expect((await draw({ items: Array.from({ length: 10_000 }, () => ({ _id: 'a' })) })).status).toBe(413);
});

test('amounts and quantities are separated as the business writes them', async () => {
  const line = { _id: 'a', unit: 'kg', quantity: 1.375, unitPrice: 1036.45 };
  const page = await (await draw({ companyId: 'business-export', items: [line] })).text();
  expect(page).toContain('1.036,45');
  expect(page).toContain('1,375 Kilogram');
});

test('a variant stands once on paper, also where the app has written it to the line', async () => {
  const line = { _id: 'a', name: 'Band', quantity: 1, unitPrice: 9, variantInfo: { Strength: 'Heavy' } };
  const answer = await fetch(`${backend.url}/web/invoice-embed.html?embed=1&draft=1`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      data: { companyId: 'business-export', items: [line, { ...line, comment: 'Strength: Heavy' }] },
    }),
  });
  expect((await answer.text()).match(/Heavy/g)).toHaveLength(2);
});

test('what is taken off a line is what its amount lacks, to the last rial', async () => {
  const answer = await fetch(`${backend.url}/web/invoice-embed.html?embed=1&draft=1`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      data: {
        companyId: 'business-toranj',
        items: [{ _id: 'a', quantity: 7, unitPrice: 7_433_333, discountRate: 3.3 }],
      },
    }),
  });
  const page = await answer.text();
  // Of 52,033,331.
  for (const amount of ['۱٬۷۱۷٬۱۰۰', '۵۰٬۳۱۶٬۲۳۱']) expect(page).toContain(amount);
});

test('a document that nobody can find is said to be missing', async () => {
  for (const path of [
    'inv/nothing',
    'e/nothing',
    'invoice-embed.html?id=nothing',
    'invoice-embed.html?id=nothing&est=1',
  ]) {
    const page = await (await fetch(`${backend.url}/web/${path}`)).text();
    expect(page).toContain('data-state="missing"');
  }
});

test('an invoice says how to pay, for which order, and in which units', async () => {
  const invoice = invoices.find(({ companyId, deleted }) => companyId === 'business-toranj' && !deleted)!;
  const card = paymentGateways.find(({ companyId, cardNumber }) => companyId === invoice.companyId && cardNumber)!;
  const foreign = paymentGateways.find(({ companyId }) => companyId === 'business-export')!;
  const deposit = {
    ...card,
    _id: newId(),
    title: 'سپرده ترنج',
    cardNumber: '',
    iban: '',
    accountNumber: '110-456-1034567-1',
  };
  transaction(() => {
    paymentGateways.put(deposit);
    const [line, ...others] = invoice.items as KeptLine[];
    invoices.put(invoice, {
      items: [{ ...line, unit: 'cup' }, ...others],
      gatewayIds: [deposit._id, foreign._id, card._id],
      referenceNumber: 'PO-7',
    });
  });
  const read = async () => {
    const page = await (await fetch(`${backend.url}/web/inv/${invoice._id}`)).text();
    return new DOMParser().parseFromString(page, 'text/html').querySelector('main')!.textContent;
  };
  const page = await read();
  const { title, cardNumber, iban } = card;
  const facts = ['PO-7', 'فنجان', deposit.title, deposit.accountNumber, title, cardNumber, iban];
  const places = facts.map((fact) => page.indexOf(fact));
  expect(places).not.toContain(-1);
  expect(places).toEqual(places.toSorted((one, other) => one - other));
  expect(page).not.toContain(foreign.accountNumber);
  transaction(() => paymentGateways.put(deposit, { active: false }));
  expect(await read()).not.toContain(deposit.accountNumber);
  // A voided invoice doesn't say how to pay.
  transaction(() => invoices.put(invoices.get(invoice._id)!, { deleted: true }));
  expect(await read()).not.toContain(cardNumber);
});

test('an address that names another host as well shows nothing of that one', async () => {
  const { _id } = invoices.find(({ companyId }) => companyId === 'business-toranj')!;
  const page = await (await fetch(`${backend.url}//evil.example/web/inv/${_id}`)).text();
  expect(page).not.toContain('evil.example');
});

test('paper in English names rials and dirhams in its own letters', async () => {
  const invoice = invoices.find(({ companyId }) => companyId === 'business-toranj')!;
  for (const [currencyCode, currencySymbol, inPersian, inEnglish] of [
    ['IRR', 'ریال', 'ریال', 'IRR'],
    ['AED', 'د.إ', 'د.إ', 'AED'],
    ['EUR', '€', '€', '€'],
  ]) {
    for (const [lang, written] of [
      ['fa', inPersian],
      ['en', inEnglish],
    ]) {
      const business = businesses.get(invoice.companyId)!;
      const settings = { ...business.settings, lang, currencyCode, currencySymbol };
      transaction(() => businesses.put(business, { settings }));
      const page = await fetch(`${backend.url}/web/inv/${invoice._id}`);
      expect(await page.text()).toContain(`(${written})`);
    }
  }
});
