import { loginWithPassword } from '@/api/account';
import { getCustomerDetail, updateCustomer } from '@/api/customers';
import { createDeliveryNote, getDeliveryNotesList } from '@/api/deliveryNotes';
import { createEstimate, generateEstimateWebLink, getEstimateDetails } from '@/api/estimates';
import { filterSortInvoice, getInvoiceById, invoiceCreate, invoiceUpdate, type DocumentBody } from '@/api/invoices';
import { getItemByItemId, updateItem, type ItemVariant } from '@/api/items';
import { createAllocatedReceipt, getAllocatedReceiptGroups, getPaymentAccounts } from '@/api/payments';
import { filterSortPurchaseInvoice, invoicePurchaseCreate } from '@/api/purchaseInvoices';
import { createInvoiceReturn, getInvoiceReturnList } from '@/api/returns';
import { deviceStore } from '@/core/stores/device';
import { userAccountStore } from '@/core/stores/userAccount';
import { customers } from '@/local-backend/customers/customers';
import { items } from '@/local-backend/items';
import { returnOf } from '@/local-backend/sample/returns';
import { samplePassword } from '@/local-backend/sample/seed';
import { businesses, rowsOf } from '@/local-backend/server/businesses';
import { startBackend, type Backend } from '@/local-backend/startBackend';

let backend: Backend;
const coffee = 'business-toranj';
const nowhere = { countryRegion: '', state: '', street1: '', street2: '', zipCode: '', phone: '' };

beforeAll(async () => {
  backend = await startBackend();
  userAccountStore.updateBaseUrl(`${backend.url}/api/v1`);
  const device = { ...deviceStore.deviceInfo, deviceId: 'test-phone' };
  const reply = await loginWithPassword('maryam@pelora.example', samplePassword, device);
  userAccountStore.updateToken(reply?.data?.token ?? '');
});
afterAll(() => backend.close());

test('what was sent keeps the names and the address that it was sent with, until it is written anew', async () => {
  const business = businesses.get(coffee)!;
  // Somebody without documents, and an item that is sold by the variant.
  const { _id: customerId } = rowsOf(business, customers).find((one) => one.customerDisplayName === 'زهرا ملکی')!;
  const { _id: itemId } = rowsOf(business, items).find(({ availableVariants = [] }) => availableVariants.length)!;
  const rename = async (name: string, city?: string) => {
    await updateCustomer(coffee, customerId, {
      customerDisplayName: name,
      ...(city && { billingAddress: { ...nowhere, city } }),
    });
    const { info } = (await getItemByItemId(coffee, itemId))!;
    const renamed = (variant: ItemVariant): ItemVariant => ({ ...variant, variantInfo: { size: `${name} size` } });
    const availableVariants = info!.availableVariants!.slice(0, 1).map(renamed);
    const { attachments: _files, ...item } = info!;
    expect(
      await updateItem(coffee, itemId, { ...item, name: `${name} item`, unit: name, availableVariants }),
    ).toMatchObject({ success: true });
  };
  const variantId = async () => (await getItemByItemId(coffee, itemId))!.info!.availableVariants![0].id;
  const body = async (): Promise<DocumentBody> => ({
    ...{ customerId, termsAndConditions: '', notes: '', subTotal: 2000, discountFlat: 0, discountRate: 0 },
    ...{ shippingAmount: 0, shippingVatId: null, shippingVatRate: 0, gatewayIds: ['EMPTY'], attachments: [] },
    items: [
      { _id: itemId, variantId: await variantId(), quantity: 2, unitPrice: 1000, discountRate: 0, discountFlat: 0 },
    ],
  });
  const sale = async () => ({ ...(await body()), invoiceNumber: '', paymentDescription: '' });

  await rename('Old');
  const { _id: invoiceId = '' } = (await invoiceCreate(await sale(), coffee))!;
  const invoice = async () => (await getInvoiceById(coffee, invoiceId))!.data!;
  const [line] = (await invoice()).items!;
  await createDeliveryNote(invoiceId, {
    invoiceId,
    submittedItems: [{ ...line, submittedQuantity: 1 }],
    dateOfSending: 1,
  });
  await createInvoiceReturn(coffee, returnOf(business, await invoice()));
  const offer = { ...(await body()), estimateNumber: '', totalEstimatePrice: 2000, amountDue: 2000 };
  const { _id: estimateId = '' } = (await createEstimate(offer, coffee))!;
  const { link = '' } = (await generateEstimateWebLink(coffee, estimateId))!;
  const bought = { purchaseQuantity: 1, purchaseUnitPrice: 1, purchaseDiscountRate: 0, purchaseDiscountFlat: 0 };
  const { customerId: _customer, gatewayIds: _gateways, ...goods } = await body();
  await invoicePurchaseCreate(
    {
      ...goods,
      ...{ invoiceNumber: '', supplierId: customerId, reviewRequired: false },
      items: [{ _id: itemId, variantId: await variantId(), ...bought }],
    },
    coffee,
  );
  const { default: paymentAccount } = (await getPaymentAccounts(coffee, 'receipt'))!.items!;
  await createAllocatedReceipt(coffee, {
    ...{ customerId, totalAmount: 5, date: 1, method: 'CASH', currency: 'IRR', allocations: [] },
    paymentAccount: paymentAccount!,
  });
  await rename('New', 'Bremen');

  const page = async (path: string) => (await fetch(`${backend.url}/web${path}`)).text();
  const read = async () => ({
    invoice: await invoice(),
    listed: (await filterSortInvoice(coffee, 0, `&customerId=${customerId}`))!.data![0],
    note: (await getDeliveryNotesList(coffee))!.items!.find((one) => one.invoiceId === invoiceId),
    returned: (await getInvoiceReturnList(coffee, invoiceId))!.items![0],
    estimate: (await getEstimateDetails(coffee, estimateId))!.info,
    purchase: (await filterSortPurchaseInvoice(coffee, 0, `&customerId=${customerId}`))!.data![0],
    receipt: (await getAllocatedReceiptGroups(coffee))!.items!.find((one) => one.totalAmount === 5),
  });
  const old = { name: 'Old item', unit: 'Old', variantInfo: { size: 'Old size' } };
  const sent = { customerInfo: { customerDisplayName: 'Old' }, items: [old] };
  const all = await read();
  expect(all).toMatchObject({
    ...{ invoice: sent, listed: sent, estimate: sent, purchase: sent, returned: { items: [old] } },
    note: { customerInfo: { customerDisplayName: 'Old' }, submittedItems: [old] },
    receipt: { customerDisplayName: 'Old' },
  });
  // The customer had no address when the document was sent.
  expect(all.invoice.customerInfo!.billingAddress).toBeUndefined();
  for (const shown of [await page(`/inv/${invoiceId}`), await page(link)]) {
    expect(shown).toContain('Old size');
    expect(shown).not.toMatch(/New|Bremen/);
  }
  for (const name of ['Old', 'New']) {
    expect((await filterSortInvoice(coffee, 0, `&search=${name}`))!.data).toHaveLength(1);
  }

  const changed = {
    ...(await sale()),
    _id: invoiceId,
    items: [{ ...(await sale()).items[0], variantId: line.variantId! }],
  };
  await invoiceUpdate(coffee, invoiceId, changed);
  expect(await invoice()).toMatchObject({
    customerInfo: { customerDisplayName: 'New', billingAddress: { city: 'Bremen' } },
    // This variant is sold no more.
    items: [{ name: 'New item', unit: 'New', variantInfo: { size: 'Old size' } }],
  });
  expect((await getCustomerDetail(coffee, customerId))!.data).toMatchObject({ customerDisplayName: 'New' });
});
