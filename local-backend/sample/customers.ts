/*
 * Enters customers for the sample businesses, together with the groups, custom fields and notes
 * that hang on them. addCustomers is the shared way in: it turns bare names or partial records
 * into full customers, and the large data set uses it too. For the coffee shop, groups and custom
 * fields are stored before the people who refer to them, and the note after, as it looks its
 * customer up by name. The order of the people matters, because other samples pick them by place.
 */
import type { CustomFieldType } from '@/api/customers';
import { crmGroups, customerNotes, customers, type Customer } from '@/local-backend/customers/customers';
import { customFields, toDefinition } from '@/local-backend/customers/customFields';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY, now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { nextAccCode } from '@/local-backend/books/subLedgers';
import type { Sample, Shop } from './shop';

/** Each is known by a name, or by a name and what else is told of them. */
export function addCustomers({ business }: Shop, people: (string | (Partial<Customer> & { name: string }))[]) {
  for (const [index, person] of people.entries()) {
    // A bare name is brought into the same shape as a record, so the code below handles one case.
    const { name, ...facts } = typeof person === 'string' ? { name: person } : person;
    // Values before the spread of facts are defaults that a person can override; the name, ids and
    // account code after it can't be replaced. By default the last person was added 9 days ago and
    // each earlier one 9 days before the next, so the first of 27 dates back 243 days. The default
    // mobile keeps four digits of a growing number and repeats in long lists: index 2676 gives
    // 100012, cut to 1000, the same as index 0. Large lists should therefore pass their own mobile
    // and date.
    customers.put({
      type: 'INDIVIDUAL',
      isEmployee: false,
      customerCategory: 'CUSTOMER',
      mobile: `0912555${String(1000 + index * 37).slice(0, 4)}`,
      crmGroupId: [],
      customFields: [],
      createDate: now() - (people.length - index) * 9 * DAY,
      ...facts,
      customerDisplayName: name,
      _id: newId(),
      companyId: business._id,
      accCode: nextAccCode(business._id),
    });
  }
}

/** Gives the group and gives its id. */
const addGroup = ({ business }: Shop, title: string) =>
  crmGroups.put({ _id: newId(), companyId: business._id, title })._id;

/** A field of the business's own, as it stands on a person with this value. */
function addCustomField({ business }: Shop, name: string, type: CustomFieldType, value: string | number | boolean) {
  // The field is stored for the whole business, and the person gets its definition along with the
  // value. The value is taken as it is, so 0 and false remain real answers.
  const field = customFields.put({ _id: newId(), companyId: business._id, useCase: 'CUSTOMER', name, type });
  return { ...toDefinition(field), value };
}

function addNote({ business }: Shop, name: string, creatorId: string, description: string) {
  // Takes the first customer with exactly this name, and reading the id throws if there is none.
  const customer = rowsOf(business, customers).find(({ customerDisplayName }) => customerDisplayName === name)!;
  const note = { companyId: business._id, customerId: customer._id, creatorId, description };
  customerNotes.put({ _id: newId(), createDate: now() - 3 * DAY, ...note });
}

/**
 * The parts without a parameter are empty strings, so every key of the address is present.
 */
const addressOf = (street1: string, zipCode: string, phone: string) => ({
  street1,
  street2: '',
  city: '',
  countryRegion: '',
  state: '',
  zipCode,
  phone,
});

/** The first eight are the ones with documents. */
function addPeople(shop: Shop) {
  // The groups come first, because the people below hold their ids.
  const regulars = addGroup(shop, 'مشتری‌های ثابت');
  const suppliers = addGroup(shop, 'تأمین‌کننده‌ها');
  // Keep the order of the first people: places 0 to 2 give the used cheques, and place 7 is the
  // supplier in both the vouchers and the cheques. The two owners are found by name further down
  // the list, so their spelling must match the one in the books sample.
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
  // The last author writes the note; with a team of one, that is the creator of the business.
  addNote(shop, 'کافه لمیز ونک', shop.authors.at(-1)!, 'سفارش بعدی را تا پایان هفته قطعی می‌کنند.');
}

export const customerSample: Sample = {
  coffeeShop: addPeople,
  // Bare names are enough here, so these five are plain individuals with all the defaults.
  exportShop: (shop) =>
    addCustomers(shop, ['Gewürzhaus Nord', 'Maison Safran', 'Tapijt & Co', 'Anna Lindqvist', 'Bazaar Delicatessen']),
};
