import { getPurchaseInvoiceList, purchaseInvoiceUpdate } from '@/api/purchaseInvoices';
import { toDocumentForm } from '@/features/invoices/shared/editor/documentForm';
import type { Backend } from '@/local-backend/startBackend';
import { signIn, startTestBackend } from '@/testing/testSession';
import { toArchiveBody, toOpenedPurchase, toPurchaseBody } from './purchaseRecord';

const shop = 'business-toranj';
let backend: Backend;

beforeAll(async () => {
  backend = await startTestBackend();
  await signIn('maryam@pelora.example', shop);
});
afterAll(() => backend.close());

const load = async (isArchived: boolean) =>
  (await getPurchaseInvoiceList(shop, 0, `&isArchived=${isArchived}&reviewRequired=true`))!.data!;

test('a purchase that goes to the archive stays as it was in everything else', async () => {
  const [purchase] = await load(false);
  expect(await purchaseInvoiceUpdate(shop, toArchiveBody(purchase))).toMatchObject({ success: true });
  const { updatedAt: _updatedAt, ...facts } = purchase;
  expect(await load(true)).toMatchObject([{ ...facts, isArchived: true }]);
});

test('of two discounts on a purchase the amount is sent', () => {
  const form = toDocumentForm(toOpenedPurchase({ _id: '1', invoiceNumber: '7', discountFlat: 5, discountRate: 10 }));
  expect(toPurchaseBody(form)).toMatchObject({ invoiceId: '1', invoiceNumber: '7', discountFlat: 5, discountRate: 0 });
});
