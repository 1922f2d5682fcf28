import { addBusiness, type Business } from '@/local-backend/server/businesses';
import { DAY, now } from '@/local-backend/server/clock';
import type { Kept } from '@/local-backend/server/records';
import type { User } from '@/local-backend/server/users';
import { addActivity } from './activities';
import { addAppointment } from './appointments';
import { addCheck } from './checks';
import { addCustomers, addCustomField, addGroup, addNote } from './customers';
import { addEstimate } from './estimates';
import { addMoney } from './expenses';
import { addInvoice } from './invoices';
import { addItems } from './items';
import { jalaliYear } from './jalaliYear';
import { addPaymentMethod, addReceipt } from './payments';
import { at, type Shop } from './shop';
import { addTasks } from './tasks';

interface Team {
  /** Ids of those who made the records. */
  authors: string[];
  /** One who has left since. */
  formerMember: string;
}

/** A coffee shop in Tehran with something due today and on most days of the next month. */
export function addCoffeeShop(
  creator: Kept<User>,
  facts: Partial<Business> = {},
  { authors, formerMember }: Team = { authors: [creator._id], formerMember: '' },
): Kept<Business> {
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
    settings: {
      lang: 'fa',
      invoiceTerms: 'کالای فروخته‌شده تا ۷ روز با بسته‌بندی سالم پس گرفته می‌شود.',
    },
    ...facts,
  });
  const shop = { business, authors };
  addPeople(shop);
  addItems(shop, [
    ['قهوه عربیکا کلمبیا', 'کیلوگرم', 14_500_000],
    ['قهوه ترکیبی ۷۰ به ۳۰', 'کیلوگرم', 9_800_000],
    ['شربت وانیل', 'بطری', 3_200_000],
    ['فنجان سرامیکی', 'عدد', 1_450_000],
    ['لیوان کاغذی ۱۰۰ عددی', 'بسته', 2_100_000],
    ['سرویس دستگاه اسپرسو', 'بار', 18_000_000],
  ]);
  addDocuments(shop);
  addCheck(shop, 0, 'RECEIVED', 185_000_000, 'بانک ملت', 'شعبه کریم‌خان');
  addCheck(shop, 0, 'ISSUED', 92_500_000, 'بانک پاسارگاد', 'شعبه هفت‌تیر');
  for (let days = 3; days <= 30; days += 3) {
    addCheck(shop, days, days % 2 ? 'RECEIVED' : 'ISSUED', 40_000_000 + days * 2_500_000, 'بانک سامان', 'شعبه ونک');
  }
  addTasks(
    shop,
    ['پیگیری مشتری', 'انبار', 'مالی'],
    [
      ['تماس با هتل پارسه برای تمدید قرارداد', 0],
      ['شمارش موجودی فنجان‌ها', 0],
      ['ارسال صورت‌حساب فصل', 1],
      ['سفارش دانه سبز', 4],
    ],
  );
  addAppointment(shop, 'کارگاه طعم‌شناسی قهوه', 8_500_000, [0, 1, 7, 14]);
  addMoney(shop, false, 14, [
    ['اجاره مغازه', 420_000_000],
    ['قبض برق', 18_600_000],
    ['پیک و ارسال', 6_400_000],
    ['خرید دانه سبز', 310_000_000],
    ['حقوق فروشنده', 165_000_000],
  ]);
  addMoney(shop, true, 14, [
    ['دوره آموزش باریستا', 45_000_000],
    ['اجاره دستگاه به مشتری', 28_000_000],
    ['فروش کارتن و ضایعات', 3_700_000],
  ]);
  addPaymentMethod(shop, 'مریم احمدی', '6037-9912-3456-7893', 'IR820540102680020817909002');
  addActivity(shop, formerMember);
  return business;
}

/** The first eight are the ones with documents. */
function addPeople(shop: Shop) {
  const regulars = addGroup(shop, 'مشتری‌های ثابت');
  const suppliers = addGroup(shop, 'تأمین‌کننده‌ها');
  addCustomers(shop, [
    {
      name: 'کافه لمیز ونک',
      type: 'BUSINESS',
      companyName: 'کافه لمیز ونک',
      email: 'vanak@lamiz.example',
      phone: '02188776655',
      nationalId: '14003456781',
      economicId: '411345678912',
      crmGroupId: [regulars],
      billingAddress: addressOf('تهران، میدان ونک، ابتدای ملاصدرا، پلاک ۸', '1991654321', '02188776655'),
      contacts: [
        {
          salutation: 'MR',
          firstName: 'کامران',
          lastName: 'دهقان',
          email: 'dehghan@lamiz.example',
          mobile: '09121112233',
          designation: 'مدیر خرید',
        },
        { salutation: 'MS', firstName: 'الهام', lastName: 'ستوده', workPhone: '02188776656', department: 'مالی' },
      ],
      customFields: [
        addCustomField(shop, 'نوع دانه مورد علاقه', 'TEXT', 'عربیکا'),
        addCustomField(shop, 'تعداد شعبه', 'NUMBER', 0),
        addCustomField(shop, 'تاریخ قرارداد', 'DATE', now() - 200 * DAY),
        addCustomField(shop, 'ارسال رایگان', 'BOOLEAN', false),
        addCustomField(shop, 'وب‌سایت', 'LINK', 'lamiz.example'),
      ],
    },
    'رستوران باغ انار',
    { name: 'نسرین رستگار', salutation: 'MS', firstName: 'نسرین', lastName: 'رستگار', crmGroupId: [regulars] },
    { name: 'کافه کتاب ورق', type: 'BUSINESS' },
    { name: 'هتل پارسه', type: 'BUSINESS', email: 'info@parse-hotel.example', crmGroupId: [regulars] },
    'بهنام یزدانی',
    'قنادی شکوفه',
    { name: 'شرکت نوآوران پویا', type: 'BUSINESS', crmGroupId: [suppliers] },
    'کافه & نان',
    'مهدی تقوی',
    'سمیرا فروتن',
    'چاپ و بسته‌بندی آرمان',
    'کافه پلاک ۱۳',
    'زهرا ملکی',
    'شرکت پخش البرز',
    'حمید رنجبر',
    'کافه سه‌کنج',
    'لیلا صفوی',
    'رستوران نارنج و ترنج',
    'امیرحسین کیانی',
    'مدرسه خلاقیت نوین',
    'پریسا نوروزی',
    'دفتر وکالت داد',
    'فرهاد مجد',
    'هایپر سبز',
    { name: 'یوسف کاظمی', isEmployee: true, customerCategory: 'EMPLOYEE', employeeTitle: 'باریستا' },
    { name: 'ترانه فلاح', isEmployee: true, customerCategory: 'PARTNER' },
  ]);
  addNote(shop, 'کافه لمیز ونک', shop.authors.at(-1)!, 'سفارش بعدی را تا پایان هفته قطعی می‌کنند.');
}

const addressOf = (street1: string, zipCode: string, phone: string) => ({
  street1,
  street2: '',
  city: '',
  countryRegion: '',
  state: '',
  zipCode,
  phone,
});

function addDocuments(shop: Shop) {
  const receipt = addReceipt('رسید انتقال وجه', 'بانک ملت', 'شماره پیگیری ۷۴۱۲۰۵');
  addInvoice(shop, 0, 'PAID', { paidShare: 1, attachments: [receipt] });
  addInvoice(shop, 0, 'PARTIAL_PAYMENT', { paidShare: 0.4, deliveredShare: 0.5 });
  addInvoice(shop, 0, 'UNPAID', { deliveredShare: 1 });
  addInvoice(shop, -1, 'PARTIAL_PAYMENT', { paidShare: 0.4 });
  addInvoice(shop, -1, 'UNPAID', { paidShare: 1.2 });
  addInvoice(shop, 1, 'UNPAID', { deleted: true });
  addInvoice(shop, 1, 'UNPAID', { paidShare: 0.4 });
  for (let days = 2; days <= 30; days += 2) addInvoice(shop, days, 'UNPAID');
  for (let days = -5; days >= -60; days -= 5) addInvoice(shop, days, 'PAID', { paidShare: 1, deliveredShare: 1 });

  const states = ['PENDING', 'ACCEPT', 'REQUEST_CHANGES', 'REJECT'];
  addEstimate(shop, 0, 'PENDING');
  for (let index = 0; index < 13; index += 1) addEstimate(shop, index * 4 - 20, at(states, index));
}
