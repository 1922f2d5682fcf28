import { getPurchaseInvoiceList, purchaseInvoiceUpdate } from '@/api/purchaseInvoices';
import { toDocumentForm } from '@/features/documents/editor/documentForm';
import { signIn, testBackend } from '@/testing/testSession';
import { toArchiveBody, toOpenedPurchase, toPurchaseBody } from './purchaseRecord';

const shop = 'business-toranj';
testBackend();

beforeAll(() => signIn('maryam@pelora.example', shop));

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
