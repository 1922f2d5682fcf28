import { itemCategories, items, type Item } from '@/local-backend/items';
import { vatAccounts } from '@/local-backend/books/registers';
import { DAY, dayStart, now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import type { Sample, Shop } from './shop';

type Facts = Partial<Item> & { name: string };

/** Products, unless they say otherwise; the first is the oldest. */
export function addItems({ business, authors }: Shop, goods: Facts[]) {
  for (const [index, facts] of goods.entries()) {
    items.put({
      type: 'PRODUCT',
      unit: 'pcs',
      unitPrice: 0,
      discountRate: 0,
      discountFlat: 0,
      purchaseUnitPrice: 0,
      inventoryCount: (facts.type ?? 'PRODUCT') === 'PRODUCT' ? 0 : null,
      createDate: now() - (goods.length - index) * 3 * DAY,
      ...facts,
      _id: newId(),
      companyId: business._id,
      accCode: nextAccCode(business._id),
      creatorUserId: authors[0],
    });
  }
}

/** The values of one property, each with its price, its stock and its barcode. */
const variantsOf = (
  { business }: Shop,
  property: string,
  values: [value: string, unitPrice: number, inventoryCount: number, barcode?: string][],
) => ({
  inventoryCount: null,
  availableVariants: values.map(([value, unitPrice, inventoryCount, data]) => ({
    id: newId(),
    accCode: nextAccCode(business._id),
    variantInfo: { [property]: value },
    unitPrice,
    inventoryCount,
    discountRate: 0,
    discountFlat: 0,
    purchaseUnitPrice: Math.round(unitPrice * 0.7),
    ...(data && { barcode: { data, type: 'ean13' } }),
  })),
});

function addCategories({ business }: Shop, titles: Record<string, string[]>) {
  for (const [title, subCategories] of Object.entries(titles)) {
    itemCategories.put({
      _id: newId(),
      companyId: business._id,
      title,
      type: 'PRODUCT',
      subCategories,
      editable: true,
    });
  }
}

function addVatAccounts({ business }: Shop, rates: [vatName: string, vatRate: number][]) {
  for (const [vatName, vatRate] of rates) {
    const accCode = nextAccCode(business._id);
    vatAccounts.put({ _id: newId(), companyId: business._id, vatName, vatRate, accCode });
  }
}

const picture = (name: string) => `/static/img/item-${name}.png`;
const coffee = { itemCategory: 'قهوه', unit: 'kg', taxable: 10, image: picture('coffee') };
const dishes = { itemCategory: 'ظرف', image: picture('cup') };

/** Each morning and each afternoon of these days, counted from today. */
const plansOf = (days: number[], price: number) =>
  days.flatMap((inDays) =>
    [
      { startTime: '10:00', endTime: '11:30' },
      { startTime: '16:00', endTime: '17:30' },
    ].map((time) => ({ day: dayStart(inDays), ...time, price, capacity: 2, sessionDuration: 90 })),
  );

export const itemSample: Sample = {
  coffeeShop(shop) {
    addVatAccounts(shop, [
      ['معاف از مالیات', 0],
      ['مالیات بر ارزش افزوده 9%', 9],
      ['مالیات بر ارزش افزوده 10%', 10],
    ]);
    addCategories(shop, { قهوه: ['دان', 'آسیاب‌شده', 'فوری'], ظرف: ['سرامیکی', 'یک‌بارمصرف'], شربت: [] });
    // The first six are those that documents sell.
    addItems(shop, [
      {
        ...coffee,
        name: 'قهوه عربیکا کلمبیا',
        itemSubCategory: 'دان',
        unitPrice: 14_500_000,
        purchaseUnitPrice: 11_200_000,
        inventoryCount: 42.5,
        minimumStockAlert: 10,
        sku: 'COF-01',
        govId: '2720000114542',
        barcode: { data: '6260001000015', type: 'ean13' },
        description: 'برشته متوسط، با طعم کارامل و فندق.',
      },
      { ...coffee, name: 'قهوه ترکیبی ۷۰ به ۳۰', itemSubCategory: 'دان', unitPrice: 9_800_000, inventoryCount: 80 },
      {
        name: 'شربت وانیل',
        unit: 'bottle',
        itemCategory: 'شربت',
        unitPrice: 3_200_000,
        discountRate: 15,
        inventoryCount: 6,
        minimumStockAlert: 8,
        image: picture('bottle'),
      },
      { ...dishes, name: 'فنجان سرامیکی', itemSubCategory: 'سرامیکی', unitPrice: 1_450_000, inventoryCount: 120 },
      { name: 'لیوان کاغذی ۱۰۰ عددی', unit: 'pack', unitPrice: 2_100_000, inventoryCount: -5, taxable: '9%' },
      {
        name: 'سرویس دستگاه اسپرسو',
        type: 'SERVICE',
        unit: 'session',
        unitPrice: 18_000_000,
        purchaseUnitPrice: 6_500_000,
        taxable: 10,
      },
      {
        ...dishes,
        name: 'ماگ ترنج',
        ...variantsOf(shop, 'COLOR', [
          ['سبز', 2_600_000, 14, '6260001000206'],
          ['سفید', 2_600_000, 30, '6260001000213'],
          ['مشکی', 2_750_000, 0, '6260001000220'],
          ['آبی', 2_600_000, 9, '6260001000237'],
          ['زرد', 2_400_000, 3, '6260001000244'],
          ['قرمز', 2_600_000, 21, '6260001000251'],
        ]),
      },
      {
        name: 'تیشرت ترنج',
        taxable: 9,
        ...variantsOf(shop, 'SIZE', [
          ['M', 4_900_000, 12],
          ['L', 4_900_000, 8],
        ]),
      },
      { ...coffee, name: 'قهوه ترک', itemSubCategory: 'آسیاب‌شده', unitPrice: 8_600_000, inventoryCount: 25 },
      { ...coffee, name: 'قهوه فوری', itemSubCategory: 'فوری', unit: 'can', unitPrice: 2_950_000, inventoryCount: 64 },
      { name: 'اسپرسو آماده', unit: 'cup', unitPrice: 650_000, discountFlat: 50_000, inventoryCount: 0 },
      { name: 'شربت کارامل', unit: 'bottle', itemCategory: 'شربت', unitPrice: 3_300_000, inventoryCount: 11 },
      { name: 'شربت فندق', unit: 'bottle', itemCategory: 'شربت', unitPrice: 3_300_000, inventoryCount: 4 },
      { name: 'دان قهوه هدیه', unit: 'جعبه چوبی دست‌ساز', unitPrice: 12_400_000, inventoryCount: 7 },
      { name: 'فیلتر کاغذی', unit: 'pack', unitPrice: 890_000, inventoryCount: 200, image: picture('package') },
      { name: 'دستگاه فرنچ‌پرس', unitPrice: 11_900_000, inventoryCount: 5, purchaseUnitPrice: 9_300_000 },
      { name: 'آسیاب دستی', unitPrice: 15_700_000, inventoryCount: 3, purchaseUnitPrice: 12_000_000 },
      { name: 'کیک شکلاتی', unitPrice: 1_150_000, inventoryCount: 18, image: picture('cake') },
      { name: 'کلوچه زنجبیلی', unitPrice: 420_000, inventoryCount: 36 },
      { name: 'مواد شوینده', unit: 'l', purchaseUnitPrice: 780_000, inventoryCount: 20, isInternalUseOnly: true },
      {
        name: 'رول کاغذ فاکتور',
        unit: 'roll',
        purchaseUnitPrice: 240_000,
        inventoryCount: 50,
        isInternalUseOnly: true,
      },
      { name: 'آموزش باریستا', type: 'SERVICE', unit: 'hr', unitPrice: 3_800_000, purchaseUnitPrice: 1_500_000 },
      { name: 'قهوه‌ساز قدیمی', unitPrice: 21_000_000, inventoryCount: 1, isArchived: true },
      { name: 'شربت توت‌فرنگی', unit: 'bottle', unitPrice: 2_900_000, inventoryCount: 0, isArchived: true },
      {
        name: 'کارگاه طعم‌شناسی قهوه',
        type: 'APPOINTMENT',
        unit: 'session',
        appointmentPlans: plansOf([0, 1, 7, 14], 8_500_000),
      },
    ]);
  },
  exportShop(shop) {
    addVatAccounts(shop, [
      ['Reduced rate', 7],
      ['Standard rate', 19],
    ]);
    addItems(shop, [
      { name: 'Saffron, 10 g', unit: 'box', unitPrice: 48.5, inventoryCount: 310, taxable: 7 },
      { name: 'Pistachios, Akbari', unit: 'kg', unitPrice: 22.9, inventoryCount: 140.5, taxable: 7 },
      { name: 'Wool rug, 2 × 3 m', unitPrice: 640, discountFlat: 40, inventoryCount: 12, taxable: 19 },
    ]);
  },
};
