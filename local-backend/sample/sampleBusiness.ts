import { toGregorian, toJalaali } from 'jalaali-js';
import { addBusiness, type Business } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import type { User } from '@/local-backend/server/users';
import { addSampleRecords, type Trade } from './sampleRecords';

const coffeeTrade: Trade = {
  customers: [
    'کافه لمیز ونک',
    'رستوران باغ انار',
    'نسرین رستگار',
    'کافه کتاب ورق',
    'هتل پارسه',
    'بهنام یزدانی',
    'قنادی شکوفه',
    'شرکت نوآوران پویا',
  ],
  goods: [
    ['قهوه عربیکا کلمبیا', 'کیلوگرم', 14_500_000],
    ['قهوه ترکیبی ۷۰ به ۳۰', 'کیلوگرم', 9_800_000],
    ['شربت وانیل', 'بطری', 3_200_000],
    ['فنجان سرامیکی', 'عدد', 1_450_000],
    ['لیوان کاغذی ۱۰۰ عددی', 'بسته', 2_100_000],
    ['سرویس دستگاه اسپرسو', 'بار', 18_000_000],
  ],
  costs: [
    ['اجاره مغازه', 420_000_000],
    ['قبض برق', 18_600_000],
    ['پیک و ارسال', 6_400_000],
    ['خرید دانه سبز', 310_000_000],
    ['حقوق فروشنده', 165_000_000],
  ],
  incomes: [
    ['دوره آموزش باریستا', 45_000_000],
    ['اجاره دستگاه به مشتری', 28_000_000],
    ['فروش کارتن و ضایعات', 3_700_000],
  ],
};

/** The Jalali year that runs now. */
export function jalaliYear() {
  const { jy } = toJalaali(new Date(now()));
  const startOf = (year: number) => {
    const { gy, gm, gd } = toGregorian(year, 1, 1);
    return new Date(gy, gm - 1, gd).getTime();
  };
  return {
    _id: newId(),
    title: `سال مالی ${jy.toLocaleString('fa-IR', { useGrouping: false })}`,
    fromDate: startOf(jy),
    toDate: startOf(jy + 1) - 1,
    default: true,
    deleted: false,
  };
}

interface Team {
  /** Ids of those who made the records. */
  authors: string[];
  /** One who has left since. */
  formerMember: string;
}

/** A coffee shop in Tehran with something due today and on most days of the next month. */
export function addSampleBusiness(
  creator: User,
  facts: Partial<Business> = {},
  team: Team = { authors: [creator._id], formerMember: '' },
): Business {
  const business = addBusiness(creator._id, {
    name: 'قهوه‌فروشی ترنج',
    industry: 'FOOD_AND_DRINK',
    address: 'تهران، خیابان کریم‌خان، نبش خردمند شمالی، پلاک ۱۲',
    postalCode: '1585634512',
    phone: '02188345678',
    mobile: creator.mobile,
    taxId: '10103456789',
    website: 'toranj.example',
    socialNetworks: [
      { title: 'Instagram', link: 'toranj.coffee' },
      { title: 'WhatsApp', link: '09121234567' },
    ],
    accountingSetting: { financialYear: [jalaliYear()] },
    ...facts,
  });
  business.settings.lang = 'fa';
  business.settings.invoiceTerms = 'کالای فروخته‌شده تا ۷ روز با بسته‌بندی سالم پس گرفته می‌شود.';
  addCoffeeRecords(business, team);
  return business;
}

function addCoffeeRecords(business: Business, { authors, formerMember }: Team) {
  const records = addSampleRecords(business, coffeeTrade, authors);

  records.addInvoice(0, 'PAID', { paidShare: 1 });
  records.addInvoice(0, 'PARTIAL_PAYMENT', { paidShare: 0.4, deliveredShare: 0.5 });
  records.addInvoice(0, 'UNPAID', { deliveredShare: 1 });
  records.addInvoice(-1, 'PARTIAL_PAYMENT', { paidShare: 0.4 });
  records.addInvoice(-1, 'UNPAID', { paidShare: 1.2 });
  records.addInvoice(1, 'UNPAID', { deleted: true });
  records.addInvoice(1, 'UNPAID', { paidShare: 0.4 });
  for (let days = 2; days <= 30; days += 2) records.addInvoice(days, 'UNPAID');
  for (let days = -5; days >= -60; days -= 5) records.addInvoice(days, 'PAID', { paidShare: 1, deliveredShare: 1 });

  const states = ['PENDING', 'ACCEPT', 'REQUEST_CHANGES', 'REJECT'];
  records.addEstimate(0, 'PENDING');
  for (let index = 0; index < 13; index += 1) records.addEstimate(index * 4 - 20, states[index % states.length]);

  records.addCheck(0, 'RECEIVED', 185_000_000, 'بانک ملت', 'شعبه کریم‌خان');
  records.addCheck(0, 'ISSUED', 92_500_000, 'بانک پاسارگاد', 'شعبه هفت‌تیر');
  for (let days = 3; days <= 30; days += 3) {
    records.addCheck(days, days % 2 ? 'RECEIVED' : 'ISSUED', 40_000_000 + days * 2_500_000, 'بانک سامان', 'شعبه ونک');
  }
  records.addTasks(
    ['پیگیری مشتری', 'انبار', 'مالی'],
    [
      ['تماس با هتل پارسه برای تمدید قرارداد', 0],
      ['شمارش موجودی فنجان‌ها', 0],
      ['ارسال صورت‌حساب فصل', 1],
      ['سفارش دانه سبز', 4],
    ],
  );
  records.addAppointment('کارگاه طعم‌شناسی قهوه', 8_500_000, [0, 1, 7, 14]);
  records.addMoney(14);
  records.addPaymentMethod('مریم احمدی', '6037-9912-3456-7893', 'IR820540102680020817909002');
  records.addActivity(formerMember);
}
