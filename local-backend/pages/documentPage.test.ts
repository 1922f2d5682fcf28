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

test('amounts and quantities are separated as the business writes them', async () => {
  const answer = await fetch(`${backend.url}/web/invoice-embed.html?embed=1&draft=1`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      data: { companyId: 'business-export', items: [{ _id: 'a', unit: 'kg', quantity: 1.375, unitPrice: 1036.45 }] },
    }),
  });
  const page = await answer.text();
  expect(page).toContain('1.036,45');
  expect(page).toContain('1,375 Kilogram');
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
