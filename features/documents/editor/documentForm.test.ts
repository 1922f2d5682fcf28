import type { Invoice } from '@/api/invoices';
import { businessStore } from '@/core/stores/business';
import { figuresOf } from '@/features/figures/documentArithmetic';
import { changeLine } from './formLine';
import { checkDocument, numberToSend, toDocumentForm, toInvoiceBody, withNewest } from './documentForm';

const stored: Invoice = {
  _id: 'a',
  invoiceNumber: 'INV7',
  referenceNumber: 'R1',
  customerId: 'c',
  customerInfo: { customerDisplayName: 'Lamiz' },
  items: [
    { _id: 'i', name: 'Cup', quantity: 2, unitPrice: 100, discountRate: 0, taxable: 10, vatId: 'v', totalPrice: 220 },
    { _id: 'i', variantId: 'x', comment: 'Green', quantity: 1, unitPrice: 50.5, discountFlat: 5, taxable: 0 },
  ],
  createDate: 1,
  dueDate: 9,
  discountRate: 5,
  shippingAmount: 30,
  shippingVatId: 'v',
  shippingVatRate: 10,
  gatewayIds: ['EMPTY'],
  attachments: ['https://files/1.png'],
  state: 'PAID',
  payments: 5,
};

test('an invoice that is opened and saved goes back as it came, with what the server adds left out', () => {
  expect(toInvoiceBody(toDocumentForm(stored), ['new'])).toEqual({
    _id: 'a',
    invoiceNumber: 'INV7',
    referenceNumber: 'R1',
    customerId: 'c',
    items: [
      { _id: 'i', variantId: null, quantity: 2, unitPrice: 100, discountRate: 0, discountFlat: 0, vatId: 'v' },
      { _id: 'i', variantId: 'x', quantity: 1, unitPrice: 50.5, discountRate: 0, discountFlat: 5, comment: 'Green' },
    ],
    subTotal: 265.5,
    createDate: 1,
    dueDate: 9,
    discountFlat: 0,
    discountRate: 5,
    shippingAmount: 30,
    shippingVatId: 'v',
    shippingVatRate: 10,
    gatewayIds: ['EMPTY'],
    attachments: ['https://files/1.png', 'new'],
    termsAndConditions: '',
    paymentDescription: '',
    notes: '',
  });
});

test('a copy has nothing that belongs to the first one', () => {
  const copy = toInvoiceBody(toDocumentForm(stored, true));
  expect(copy).toMatchObject({ invoiceNumber: '', attachments: [], discountRate: 5, customerId: 'c' });
  expect(copy.createDate).toBeGreaterThan(9);
  const { _id, dueDate, referenceNumber, state }: Partial<Invoice> = copy;
  expect([_id, dueDate, referenceNumber, state].filter(Boolean)).toEqual([]);
});

test.each([
  ['INV8', 'INV8', undefined, ''],
  ['A-1', 'INV8', undefined, 'A-1'],
  ['INV8', 'INV8', 'a', 'INV8'],
])(
  'the number %s, where %s was suggested, for %s is sent as "%s"',
  (invoiceNumber, fetchedInvoiceNumber, _id, sent) => {
    expect(numberToSend({ ...toDocumentForm(), invoiceNumber, fetchedInvoiceNumber, _id })).toBe(sent);
  },
);

test.each([
  ['', 0],
  ['-5', 0],
  ['x', 0],
  ['12.5', 12.5],
])('the amount "%s" is sent as %s, and VAT on shipping only with shipping', (text, amount) => {
  const form = { ...toDocumentForm(stored), discountFlat: text, shippingAmount: text };
  expect(toInvoiceBody(form)).toMatchObject({
    discountFlat: amount,
    shippingAmount: amount,
    shippingVatId: amount ? 'v' : null,
    shippingVatRate: amount ? 10 : 0,
  });
});

test('payment methods are ticked by themselves only where none were ever chosen', () => {
  expect(toDocumentForm(stored)).toMatchObject({ gatewayIds: [], wantsUsualMethods: false });
  expect(toDocumentForm()).toMatchObject({ gatewayIds: [], wantsUsualMethods: true });
});

test('what a colleague has changed meanwhile stays', () => {
  const opened = toDocumentForm(stored);
  const form = { ...opened, notes: 'mine' };
  const newest = { ...stored, termsAndConditions: 'theirs', items: stored.items!.slice(1) };
  expect(withNewest(form, opened, newest)).toMatchObject({ notes: 'mine', termsAndConditions: 'theirs' });
  expect(withNewest(form, opened, newest).items).toHaveLength(1);
});

test('lines are laid over a colleague’s one by one', () => {
  const opened = toDocumentForm(stored);
  const [cup, green] = stored.items!;
  const [mine, other] = opened.items;
  const added = { _id: 'j', quantity: 4, unitPrice: 10 };
  const changed = { ...mine, quantity: '3' };
  const quantities = (items: typeof opened.items, newest: NonNullable<Invoice['items']>) =>
    toInvoiceBody(withNewest({ ...opened, items }, opened, { ...stored, items: newest })).items.map(
      ({ _id, variantId, quantity, unitPrice }) => [_id, variantId, quantity, unitPrice].join(' '),
    );
  expect(quantities([changed, other], [{ ...cup, unitPrice: 90 }, green, added])).toEqual([
    'i  3 90',
    'i x 1 50.5',
    'j  4 10',
  ]);
  // The user and a colleague have each removed another line.
  expect(quantities([mine], [green, added])).toEqual(['j  4 10']);
  // Two lines with the same item stay apart.
  const twice = toDocumentForm({ ...stored, items: [cup, { ...cup, quantity: 5 }] });
  const more = { ...twice.items[1], quantity: '6' };
  const left = { ...stored, items: [{ ...cup, quantity: 5 }] };
  expect(withNewest({ ...twice, items: [twice.items[0], more] }, twice, left).items).toMatchObject([{ quantity: '6' }]);
  // What the user has changed stays; so does what both have added.
  const own = toDocumentForm({ ...stored, items: [added] }).items;
  expect(quantities([changed, other, ...own], [green, added])).toEqual([
    'i x 1 50.5',
    'j  4 10',
    'i  3 100',
    'j  4 10',
  ]);
});

test('three decimals in rials are thousands, unless a document has come with them', () => {
  businessStore.updateSelectedBusinessSettings({ ...businessStore.selectedBusinessSettings, currencyCode: 'IRR' });
  const items = [{ ...stored.items![0], unitPrice: 33.333 }];
  const opened = toDocumentForm({ ...stored, items, shippingAmount: 12.345 });
  const errorsOf = (form: typeof opened, initial = opened) => checkDocument(form, figuresOf(form), initial);
  const typed = { ...opened, shippingAmount: '450.000', discountFlat: '1.000' };
  expect(errorsOf(opened)).toMatchObject({ shippingAmount: false, discountFlat: false });
  expect(errorsOf(typed)).toMatchObject({ shippingAmount: true, discountFlat: true });
  expect(errorsOf(typed, { ...typed, isDraft: true })).toMatchObject({ shippingAmount: true, discountFlat: true });

  const [line] = opened.items;
  expect(changeLine(line, { quantity: '3' }).errors.unitPrice).toBe(false);
  expect(changeLine(line, { unitPrice: '450.000' }).errors.unitPrice).toBe(true);
});
