import { items } from '@/local-backend/items';
import { newId } from '@/local-backend/server/records';
import type { Sample, Shop } from './shop';

function addItems({ business }: Shop, goods: [name: string, unit: string, unitPrice: number][]) {
  for (const [name, unit, unitPrice] of goods) {
    items.put({ _id: newId(), companyId: business._id, name, unit, unitPrice });
  }
}

export const itemSample: Sample = {
  coffeeShop: (shop) =>
    addItems(shop, [
      ['قهوه عربیکا کلمبیا', 'کیلوگرم', 14_500_000],
      ['قهوه ترکیبی ۷۰ به ۳۰', 'کیلوگرم', 9_800_000],
      ['شربت وانیل', 'بطری', 3_200_000],
      ['فنجان سرامیکی', 'عدد', 1_450_000],
      ['لیوان کاغذی ۱۰۰ عددی', 'بسته', 2_100_000],
      ['سرویس دستگاه اسپرسو', 'بار', 18_000_000],
    ]),
  exportShop: (shop) =>
    addItems(shop, [
      ['Saffron, 10 g', 'box', 48.5],
      ['Pistachios, Akbari', 'kg', 22.9],
      ['Wool rug, 2 × 3 m', 'piece', 640],
    ]),
};
