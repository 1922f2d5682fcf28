import { getCustomerTotalTransactions, getClientCredit, getClientDebit } from '@/api/customers';
import { setDefaultFinancialYear } from '@/api/financialYears';
import * as api from '@/api/invoices';
import { getItemByItemId } from '@/api/items';
import { getVatReport } from '@/api/ledger';
import { deletePayment, getPaymentByInvoiceId } from '@/api/payments';
import { getVatList } from '@/api/registers';
import { getInvoiceReturnList } from '@/api/returns';
import { updateBusinessSettings } from '@/api/company';
import { logIn, testBackend } from '@/testing/testSession';
import { deviceStore } from '@/core/stores/device';
import { defaultYearOf, yearsOf } from '@/local-backend/books/charts';
import { customers } from '@/local-backend/customers/customers';
import { invoices } from './invoices';
import { items } from '@/local-backend/items';
import { enterPayment } from './payments';
import { businesses, rowsOf } from '@/local-backend/server/businesses';
import { transaction } from '@/local-backend/server/records';
import { linesOf, vouchers } from '@/local-backend/books/vouchers';

const backend = testBackend();
const coffee = 'business-toranj';
const business = () => businesses.get(coffee)!;
const itemOf = (name: string) => rowsOf(business(), items).find((item) => item.name === name)!;
/** Somebody without documents. */
const buyer = () =>
  rowsOf(business(), customers).find(({ customerDisplayName }) => customerDisplayName === 'زهرا ملکی')!;

beforeEach(async () => {
  backend.reset();
  await logIn('maryam@pelora.example');
});

/** Cups with a discount, a service with VAT, a discount of 5 percent on both, and shipping with VAT. */
async function sale(changes: Partial<api.InvoiceBody> = {}): Promise<api.InvoiceBody> {
  const ten = (await getVatList(coffee))!.itemInfo!.find(({ vatRate }) => vatRate === 10)!;
  const line = { variantId: null, discountRate: 0, discountFlat: 0 };
  return {
    invoiceNumber: '',
    customerId: buyer()._id,
    items: [
      { ...line, _id: itemOf('فنجان سرامیکی')._id, quantity: 4, unitPrice: 1000, discountFlat: 100 },
      { ...line, _id: itemOf('آموزش باریستا')._id, quantity: 2, unitPrice: 2000, discountRate: 10, vatId: ten._id },
    ],
    termsAndConditions: '',
    notes: '',
    paymentDescription: '',
    subTotal: 7560,
    discountFlat: 0,
    discountRate: 5,
    shippingAmount: 500,
    shippingVatId: ten._id,
    shippingVatRate: 10,
    gatewayIds: ['EMPTY'],
    attachments: [],
    ...changes,
  };
}

const create = async (changes?: Partial<api.InvoiceBody>) =>
  (await api.invoiceCreate(await sale(changes), coffee))!._id!;

test.each([
  ['Europe/Dublin', '2026-12-31'],
  ['Asia/Tehran', '2027-01-01'],
  ['Pacific/Auckland', '2027-01-01'],
  ['America/New_York', '2026-12-31'],
])('what the backend dates on the last evening of a year has the date in %s of whoever asks', async (zone, date) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-12-31T21:30Z'));
  const { deviceTimezone } = deviceStore.deviceInfo;
  deviceStore.updateDeviceProperties('deviceTimezone', zone);
  await logIn('maryam@pelora.example');
  const { createDate, voucherId } = invoices.get(await create())!;
  expect(new Date(createDate).toISOString()).toBe(`${date}T12:00:00.000Z`);
  expect(vouchers.get(voucherId)!.createDate).toBe(createDate);
  deviceStore.updateDeviceProperties('deviceTimezone', deviceTimezone);
  clock.mockRestore();
});
const read = async (id: string) => (await api.getInvoiceById(coffee, id))?.data;
const cups = async () => (await getItemByItemId(coffee, itemOf('فنجان سرامیکی')._id))?.info?.inventoryCount;
const balance = async () => (await getCustomerTotalTransactions(coffee, buyer()._id))?.data?.netBalance;

/** The lines of an invoice's voucher, credits below 0. */
const postedFor = ({ voucherId }: api.Invoice) =>
  vouchers
    .get(voucherId)!
    .voucherItems.map((line) => `${line.accountSlug} ${line.debitAmount || -(line.creditAmount ?? 0)}`);

test('a sale is reckoned, posted and taken out of stock; its void takes all of it back', async () => {
  const stock = (await cups())!;
  const id = await create();
  // 3600 + 3600 less 360, 342 of VAT on the service, and 500 of shipping with 50.
  const invoice = await read(id);
  expect(invoice).toMatchObject({ totalInvoicePrice: 7732, amountDue: 7732, payments: 0, state: 'UNPAID' });
  expect(invoice?.items?.map(({ totalPrice }) => totalPrice)).toEqual([3600, 3960]);
  expect([await cups(), await balance()]).toEqual([stock - 4, 7732]);

  const voucher = vouchers.get(invoice!.voucherId)!;
  expect(postedFor(invoice!)).toEqual([
    '11101 -4000',
    '11102 580',
    '7102 -4000',
    '7104 580',
    '3301 -392',
    '7101 -500',
    '1201 7732',
  ]);

  expect((await api.invoiceUpdate(coffee, id, await sale({ shippingAmount: 0, discountRate: 0 })))?.success).toBe(true);
  expect([await cups(), await balance()]).toEqual([stock - 4, 7560]);
  expect(vouchers.get(invoice!.voucherId)?.number).toBe(voucher.number);

  expect((await api.voidInvoice(coffee, id))?.success).toBe(true);
  expect([await cups(), await balance()]).toEqual([stock, 0]);
  expect(await read(id)).toMatchObject({ deleted: true, payments: 0, amountDue: 0, state: 'UNPAID' });
  await api.removeInvoice(coffee, id);
  expect([await cups(), await read(id)]).toEqual([stock, undefined]);
});

test('nothing below a rial is owed, or stays open of what was posted with fractions', async () => {
  const [line] = (await sale()).items;
  const sold = { ...line, quantity: 1, unitPrice: 1_000_001, discountFlat: 0 };
  const invoiceId = await create({ items: [sold], discountRate: 50, shippingAmount: 0 });
  const invoice = (await read(invoiceId))!;
  expect(invoice).toMatchObject({ totalInvoicePrice: 500_000, amountDue: 500_000 });
  expect(postedFor(invoice)).toEqual(['11101 -1000001', '11102 500001', '1201 500000']);

  // As it was posted before amounts were whole.
  const { voucherItems: posted, _id: voucherId } = vouchers.get(invoice.voucherId)!;
  const [revenue, off, owed] = posted;
  const voucherItems = [revenue, { ...off, debitAmount: 500_000.5 }, { ...owed, debitAmount: 500_000.5 }];
  transaction(() => {
    vouchers.put({ _id: voucherId }, { voucherItems });
    enterPayment(business(), { invoiceId, customerId: buyer()._id, amount: 500_000, method: 'CASH' });
  });
  expect(await read(invoiceId)).toMatchObject({ state: 'PAID', amountDue: 0 });
  expect(await balance()).toBe(0.5);
});

test('a sale is entered in the books in which the business works, and stays in them', async () => {
  const [past, current] = yearsOf(business()).slice(-2);
  await setDefaultFinancialYear(coffee, past._id);
  const id = await create();
  expect(await balance()).toBe(7732);
  await setDefaultFinancialYear(coffee, current._id);
  await api.invoiceUpdate(coffee, id, await sale({ shippingAmount: 0 }));
  expect(vouchers.get((await read(id))!.voucherId)?.companyFinancialYearId).toBe(past._id);
  // The customer owes it in the new year too, before that has an opening.
  expect(await balance()).toBe(7182);
});

test('what is given away is invoiced too, and stands in the books only while it costs something', async () => {
  const id = await create({ discountRate: 100, shippingAmount: 0 });
  expect(await read(id)).toMatchObject({ totalInvoicePrice: 0 });
  for (const [discountRate, owed] of [
    [0, 7560],
    [100, 0],
  ]) {
    expect(await api.invoiceUpdate(coffee, id, await sale({ discountRate, shippingAmount: 0 }))).toMatchObject({
      success: true,
    });
    expect(await balance()).toBe(owed);
  }
});

test('an invoice cannot go while money has come for it', async () => {
  const id = await create();
  const payment = { invoiceId: id, customerId: buyer()._id, amount: 5000, method: 'CASH' };
  transaction(() => enterPayment(business(), payment));
  expect(await read(id)).toMatchObject({ state: 'PARTIAL_PAYMENT', payments: 5000, amountDue: 2732 });
  expect(await balance()).toBe(2732);
  expect((await api.voidInvoice(coffee, id))?.message).toBe('SERVER_INVOICE_HAS_PAYMENTS');
  expect((await api.removeInvoice(coffee, id))?.message).toBe('SERVER_INVOICE_HAS_PAYMENTS');
  // The customer can't change, as the payment stands on their account.
  const { _id: customerId } = rowsOf(business(), customers).find(({ _id }) => _id !== buyer()._id)!;
  const toAnother = await api.invoiceUpdate(coffee, id, await sale({ customerId }));
  expect(toAnother?.message).toBe('SERVER_DOCUMENT_PERSON_FIXED');

  const [{ _id: paymentId }] = (await getPaymentByInvoiceId(coffee, id))!.items!;
  await deletePayment(coffee, paymentId);
  expect(await balance()).toBe(7732);
  expect((await api.voidInvoice(coffee, id))?.success).toBe(true);
});

test('numbers count up from where the business lets them start, and none is given twice', async () => {
  const next = async () => (await api.getInvoiceNumber(coffee))?.invoiceNumber;
  const suggested = await next();
  const id = await create();
  expect((await read(id))?.invoiceNumber).toBe(suggested);
  expect((await api.invoiceCreate(await sale({ invoiceNumber: suggested }), coffee))?.message).toBe(
    'SERVER_NUMBER_TAKEN',
  );
  await api.invoiceUpdate(coffee, id, await sale());
  expect((await read(id))?.invoiceNumber).toBe(suggested);

  for (const startingNumber of [5000, 123_456_789_012_345]) {
    const documentSettings = { numbering: { invoice: { startingNumber, enabled: true } } };
    await updateBusinessSettings(coffee, { ...business().settings, documentSettings });
    expect(await next()).toBe(`INV${startingNumber}`);
  }
  await create();
  expect(await next()).toBe('INV123456789012346');

  await api.invoiceCreate(await sale({ invoiceNumber: `INV${'9'.repeat(15)}` }), coffee);
  await create();
  expect(await next()).toBe('INV1000000000000001');
});

test('VAT at a rate that has no account yet is in the VAT report all the same', async () => {
  const settings = { ...business().settings, taxType: 'OVERALL_BILL', taxOverallBillPercent: 8 };
  await updateBusinessSettings(coffee, settings);
  const id = await create({ shippingAmount: 0, discountRate: 0 });
  expect((await read(id))?.totalInvoicePrice).toBe(7560 + 576);
  const [received] = (await getVatReport(coffee, defaultYearOf(business())._id))!.itemInfo!.items;
  expect(received.receivedVatList).toContainEqual({ vatRate: 8, totalAmount: 576 });
});

test('what cannot be sold is refused, and leaves nothing behind', async () => {
  const known = invoices.length;
  const { items: lines } = await sale();
  const faults: [string, Partial<api.InvoiceBody>][] = [
    ['SERVER_DOCUMENT_EMPTY', { items: [] }],
    ['SERVER_RECORD_GONE', { customerId: 'nobody' }],
    ['SERVER_ITEM_GONE', { items: [{ ...lines[0], _id: 'nothing' }] }],
    ['SERVER_INPUT_WRONG', { items: [{ ...lines[0], quantity: -1 }] }],
    ['largeNumberError', { items: [{ ...lines[0], unitPrice: 1e308 }] }],
    ['largeNumberError', { items: [{ ...lines[0], unitPrice: 1e15, quantity: 1e15 }] }],
    ['SERVER_TOTAL_BELOW_ZERO', { discountFlat: 1_000_000 }],
    ['SERVER_TOTAL_BELOW_ZERO', { items: [lines[0], { ...lines[0], discountFlat: lines[0].unitPrice + 1 }] }],
    ['SERVER_FILE_MISSING', { attachments: ['unknown'] }],
    ['SERVER_TEXT_TOO_LONG', { invoiceNumber: 'x'.repeat(51) }],
  ];
  for (const [message, changes] of faults) {
    expect((await api.invoiceCreate(await sale(changes), coffee))?.message).toBe(message);
  }
  await logIn('sara@pelora.example');
  expect((await api.voidInvoice(coffee, invoices[0]._id))?.message).toBe('SERVER_ROLE_MAY_NOT');
  const endless = await sale({ items: Array.from({ length: 10_000 }, () => lines[0]) });
  expect((await api.invoiceCreate(endless, coffee))?.message).toBe('SERVER_INPUT_WRONG');
  await logIn('negar@pelora.example');
  expect((await api.filterSortInvoice(coffee))?.message).toBe('SERVER_NOT_A_MEMBER');
  expect(invoices).toHaveLength(known);
});

test('the sample invoices are found by what they have been through, and stand in the books', async () => {
  const found = async (query: string) => (await api.filterSortInvoice(coffee, 0, query, 100))?.data ?? [];
  expect((await found('&isArchived=true')).length).toBe(3);
  const open = await found('&state=UNPAID,PARTIAL_PAYMENT');
  expect(open.some(({ deleted, state }) => deleted || state === 'PAID')).toBe(false);
  expect((await found('&state=OVERDUE')).map(({ state }) => state)).toEqual(['PARTIAL_PAYMENT']);
  expect((await found('&deliveryStatus=PARTIALLY_DELIVERED')).length).toBe(1);
  const [returned] = await found('&hasReturns=true');
  expect((await getInvoiceReturnList(coffee, returned._id))?.items).toHaveLength(1);
  expect((await found('&search=INV1001')).map(({ invoiceNumber }) => invoiceNumber)).toEqual(['INV1001']);

  const yearId = defaultYearOf(business())._id;
  const { accCode, _id } = rowsOf(business(), customers)[0];
  const [debit, credit] = await Promise.all(
    [getClientDebit, getClientCredit].map(async (side) => (await side(coffee, yearId, accCode))?.itemInfo?.totalAmount),
  );
  expect((await getCustomerTotalTransactions(coffee, _id))?.data?.netBalance).toBeCloseTo(debit! - credit!);
  const sum = (side: 'debitAmount' | 'creditAmount') =>
    linesOf(coffee, yearId).reduce((total, line) => total + line[side], 0);
  expect(sum('debitAmount')).toBeCloseTo(sum('creditAmount'));
});
