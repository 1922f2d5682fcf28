import {
  createItem,
  deleteItem,
  filterSortItem,
  getItemByItemId,
  getItemList,
  searchItemByBarcode,
  updateItem,
  type Item,
} from '@/api/items';
import { createCatalog, deleteCatalog, getCatalogById, getCatalogList, updateCatalog } from '@/api/catalogue';
import { createVatAccount } from '@/api/registers';
import { logIn, testBackend } from '@/testing/testSession';
import { catalogs } from './catalogue';
import { items, moveStock } from './items';
import { transaction } from './server/records';

const shop = 'business-toranj';
const backend = testBackend();

beforeEach(async () => {
  backend.reset();
  await logIn('maryam@pelora.example');
});

const found = async (query: string) => (await filterSortItem(shop, 0, query))?.data?.map(({ name }) => name) ?? [];
const itemOf = async (name: string): Promise<Item> => (await filterSortItem(shop, 0, `&name=${name}`))!.data![0];

test('lists hold what the business keeps, by every filter', async () => {
  expect((await getItemList(shop, 0, '&pageSize=500'))?.itemInfo?.items).toHaveLength(23);
  expect(await found('&isArchived=true&type=ALL&itemCategory=')).toEqual(['شربت توت‌فرنگی', 'قهوه‌ساز قدیمی']);
  expect(await found('&isInternalUseOnly=true')).toHaveLength(2);
  expect(await found('&fromPrice=15000000&sortBy=unitPrice&order=desc')).toEqual(['سرویس دستگاه اسپرسو', 'آسیاب دستی']);
  expect(await found('&itemCategory=شربت&inventoryCountTo=10')).toEqual(['شربت فندق', 'شربت وانیل']);
  // One of its variants, or of its appointments, is enough, but the same one has to be within the price and in stock.
  expect(await found('&fromPrice=4800000&toPrice=8500000')).toEqual(['کارگاه طعم‌شناسی قهوه', 'تیشرت ترنج']);
  expect(await found('&itemCategory=ظرف&fromPrice=2700000&inventoryCountFrom=1')).toEqual([]);
  expect((await found('&inventoryCountTo=3')).sort()).toEqual(
    ['آسیاب دستی', 'اسپرسو آماده', 'لیوان کاغذی ۱۰۰ عددی', 'ماگ ترنج'].sort(),
  );
  expect(await found('&type=PRODUCT&name=ترنج&sortBy=unitPrice&order=asc')).toEqual(['ماگ ترنج', 'تیشرت ترنج']);

  await createItem({ type: 'PRODUCT', name: 'نخ', unitPrice: 123.9 }, shop);
  expect(await found('&fromPrice=123&toPrice=123')).toEqual(['نخ']);

  const body = { type: 'PRODUCT', name: 'یک‌بار', doNotSave: true } as const;
  const { _id } = (await createItem(body, shop))!;
  expect(await found('&name=یک‌بار')).toEqual([]);
  expect((await getItemByItemId(shop, _id!))?.info?.name).toBe('یک‌بار');
});

test('a variant is found by its barcode, and stays the same through an edit and a sale', async () => {
  const [mug] = (await searchItemByBarcode(shop, 0, '6260001000237'))!.data!;
  expect(mug.name).toBe('ماگ ترنج');
  const variants = mug.availableVariants!;
  const sent = variants.map(({ variantInfo, barcode, unitPrice, inventoryCount }) => ({
    ...{ variantInfo, barcode, unitPrice, inventoryCount },
  }));
  await updateItem(shop, mug._id, {
    ...mug,
    availableVariants: [...sent.slice(1), { variantInfo: { COLOR: 'بنفش' } }],
  });
  transaction(() => moveStock(mug._id, variants[3].id, -10));

  const { availableVariants } = (await getItemByItemId(shop, mug._id))!.info!;
  expect(availableVariants!.slice(0, 5).map(({ id, accCode }) => [id, accCode])).toEqual(
    variants.slice(1).map(({ id, accCode }) => [id, accCode]),
  );
  expect(availableVariants![2]).toMatchObject({ variantInfo: { COLOR: 'آبی' }, inventoryCount: -1 });
  expect(variants.map(({ accCode }) => accCode)).not.toContain(availableVariants![5].accCode);
});

test('an update replaces what forms write, and keeps what only the server knows', async () => {
  const coffee = await itemOf('عربیکا');
  const { barcode: _barcode, ...rest } = coffee;
  await updateItem(shop, coffee._id, { ...rest, name: 'کلمبیا' });
  const saved = (await getItemByItemId(shop, coffee._id))!.info!;
  expect(saved).toEqual({ ...rest, name: 'کلمبیا' });

  const { _id } = (await createItem({ type: 'PRODUCT', name: 'کپی', imageUrl: coffee.imageUrl }, shop))!;
  expect((await getItemByItemId(shop, _id!))?.info?.imageUrl).toBe(coffee.imageUrl);
  await updateItem(shop, coffee._id, { ...rest, imageUrl: '' });
  expect((await getItemByItemId(shop, coffee._id))?.info?.imageUrl).toBe('');
});

test('a catalogue has an address of its own, and shows what is for sale or what was chosen', async () => {
  const fresh = { name: 'ترنج', path: 'toranj', lang: 'fa', dir: 'rtl', autoItems: true } as const;
  expect((await createCatalog(shop, fresh))?.success).toBe(true);
  expect((await createCatalog(shop, fresh))?.message).toBe('SERVER_CATALOG_PATH_TAKEN');
  expect((await createCatalog(shop, { ...fresh, path: 'Tor anj' }))?.message).toBe('NOT_VALID_SLUG');
  // Its page couldn't be written in it.
  expect((await createCatalog(shop, { ...fresh, path: 'other', lang: '12' }))?.message).toBe('SERVER_INPUT_WRONG');

  const [catalog] = (await getCatalogList(shop))!.data!.items;
  expect(catalog.items).toHaveLength(21);
  const [first, second] = catalog.items!.map(({ _id }) => _id);
  await deleteItem(shop, first);
  await updateCatalog(catalog._id, { ...catalog, autoItems: false, itemsIds: [second, first], slides: ['forged.png'] });
  const changed = (await getCatalogById(catalog._id))!.data!;
  expect(changed.items!.map(({ _id }) => _id)).toEqual([second]);
  expect(changed.slides).toEqual([]);

  const open = async (path: string) => (await fetch(`${backend.url}/web/catalog/${path}`)).text();
  expect(await open('toranj')).toContain(changed.items![0].name);
  expect(await open(`toranj/${first}`)).toContain('این کالا دیگر اینجا نیست');

  transaction(() => {
    items.put(items.get(second)!, { images: ['front.png', 'back.png'], itemCategory: 'OTHER' });
    const slideItems = [{ imgSrc: 'slide.png', link: 'toranj.ir/sale' }];
    catalogs.put(catalogs.get(catalog._id)!, { isCategorization: true, slides: ['slide.png'], slideItems });
  });
  const page = await open('toranj');
  expect(page).toContain('<h2>سایر</h2>');
  expect(page).toContain('<a href="https://toranj.ir/sale">');
  expect(page).toContain('/files/front.png');
  expect(page).not.toContain('/files/back.png');
  expect(await open(`toranj/${second}`)).toContain('/files/back.png');
});

test('nobody else gets the address of a catalogue that was deleted, to which printed codes still lead', async () => {
  const fresh = { name: 'ترنج', path: 'toranj', lang: 'fa', dir: 'rtl' } as const;
  await createCatalog(shop, fresh);
  const listed = async () => (await getCatalogList(shop))!.data!.items;
  const [catalog] = await listed();
  // A colleague who moved it away could take its address for a business of their own.
  expect((await updateCatalog(catalog._id, { ...catalog, path: 'elsewhere' }))?.success).toBe(false);
  await deleteCatalog(catalog._id);
  expect(await listed()).toEqual([]);
  expect((await fetch(`${backend.url}/web/catalog/toranj`)).status).toBe(404);
  expect((await createCatalog('business-export', fresh))?.message).toBe('SERVER_CATALOG_PATH_TAKEN');
  expect((await createCatalog(shop, fresh))?.success).toBe(true);
  expect(await listed()).toHaveLength(1);
});

test('catalogues and VAT accounts, whose paths name no business, are closed to strangers and to those who may only read', async () => {
  await createCatalog(shop, { name: 'ترنج', path: 'toranj', lang: 'fa', dir: 'rtl' });
  const [catalog] = (await getCatalogList(shop))!.data!.items;
  const vat = { companyId: shop, vatName: 'new', vatRate: 5 };
  await logIn('sara@pelora.example');
  expect((await updateCatalog(catalog._id, catalog))?.message).toBe('SERVER_ROLE_MAY_NOT');
  expect((await createVatAccount(vat))?.message).toBe('SERVER_ROLE_MAY_NOT');
  await logIn('negar@pelora.example');
  expect((await getCatalogById(catalog._id))?.message).toBe('SERVER_NOT_A_MEMBER');
  expect((await createVatAccount(vat))?.message).toBe('SERVER_NOT_A_MEMBER');
});
