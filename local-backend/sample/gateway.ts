/*
 * Builds the payment gateway's sample data: terminals, payment links, payments through them, a
 * failed settlement and a request for a terminal. addGateways runs it all and relies on
 * businesses, items and invoice payments that are already kept. For the coffee shop the order
 * counts: links come before their payments, and payments before the settlements that gather them.
 * The other two terminals are dedicated ones that share a password hash.
 */
import type { LinkItem } from '@/api/gateway';
import { ofOnlinePayment } from '@/features/accounting/shared/vouchers/references';
import { ibanOf } from '@/local-backend/bank/numbers';
import { vouchers } from '@/local-backend/books/vouchers';
import { payments } from '@/local-backend/documents/payments';
import { enterGatewayPayment, gatewayPayments, links, type Link } from '@/local-backend/gateway/payments';
import { settleEarlierDays, settlements } from '@/local-backend/gateway/settlements';
import { ipgRequests, terminals, type Terminal } from '@/local-backend/gateway/terminals';
import { items } from '@/local-backend/items';
import { citiesOfProvince, provinces } from '@/local-backend/places';
import { businesses, rowsOf } from '@/local-backend/server/businesses';
import { DAY, MINUTE, now, tehranDay } from '@/local-backend/server/clock';
import { filePath } from '@/local-backend/server/files';
import { newId, newShareCode, type Kept } from '@/local-backend/server/records';
import { addPicture, at, noon } from './shop';

/** Who can sign in at the provider's panel, with the password of the sample users. */
export const sampleTerminals = [{ username: '30045512', purpose: 'the export business’s own payment terminal' }];

/**
 * The shared terminal, the failed settlement and the request all use this account, and the
 * request's IBAN is worked out from it, so they stay in agreement.
 */
const deposit = '110-456-1034567-1';

/**
 * Only the title is required, since addLinks fills in what else a plain link needs.
 */
type Facts = Partial<Link> & Pick<Link, 'title'>;

/** As it comes with a date picker's day: 03:30 in Tehran. */
const lastDay = (days: number) => (tehranDay() + days) * DAY;

/**
 * The titles are also the keys of the answers below, so a changed title changes both.
 */
const questions = {
  mobile: { title: 'موبایل', required: true },
  name: { title: 'نام و نام خانوادگی', required: true },
  email: { title: 'ایمیل', required: false },
  address: { title: 'نشانی', required: false },
};

/** Every state that a link can be in, the newest first. */
function linksOfCoffeeShop(goods: LinkItem[]): Facts[] {
  // Spread into several links. Whatever a link sets after the spread wins, which is how the
  // webinar gets its own eventDetail while keeping the questions.
  const workshop = {
    type: 'EVENT' as const,
    eventDetail: { type: 'حضوری', startDate: noon(9), endDate: noon(10), startTime: '17:00', endTime: '20:30' },
    requiredData: [questions.mobile, questions.name, questions.email],
  };
  // The price is the sum of count times unit price, but at least 150,000: two pieces at 100,000
  // give 200,000, while one gives 150,000.
  const ofItems = (...itemsDetail: LinkItem[]) => ({
    type: 'PURCHASE' as const,
    itemsDetail,
    price: Math.max(
      150_000,
      itemsDetail.reduce((sum, { count, totalUnitPrice }) => sum + count * totalUnitPrice, 0),
    ),
    requiredData: [questions.mobile, questions.name, questions.address],
  });
  // The order decides more than the dates: addGateways takes payments for the first twelve only,
  // which are the ten written out here and two of the generated ones. The sixth link needs a
  // second item in goods.
  return [
    { title: 'کارگاه دم‌آوری قهوه', price: 4_500_000, count: 2, header: addPicture('slide-training.jpg'), ...workshop },
    { title: 'بسته هدیه نوروزی', ...ofItems(...goods.slice(0, 3)), header: addPicture('slide-items.jpg'), count: 12 },
    { title: 'کمک به کتابخانه محله', description: 'هر مبلغی که دوست دارید.' },
    { title: 'دوره باریستای مقدماتی', price: 28_000_000, count: 0, ...workshop },
    { title: 'پیش‌پرداخت سفارش سازمانی', price: 50_000_000, expirationDate: lastDay(0) },
    { title: 'اشتراک ماهانه قهوه تازه', ...ofItems(goods[1]), expirationDate: lastDay(-1) },
    { title: 'میز رزرو شب یلدا در کافه', price: 2_000_000, enabled: false },
    { title: 'فروش ویژه پایان فصل', price: 900_000, status: 'LOCKED', lockReason: 'مدارک این فروش کامل نیست.' },
    { title: 'لینک مسدود بدون علت', price: 900_000, status: 'LOCKED' },
    {
      title: 'وبینار شناخت دانه‌های تک‌خاستگاه',
      price: 1_200_000,
      ...workshop,
      eventDetail: { type: 'آنلاین', startDate: noon(3), endDate: noon(3), startTime: '19:00', endTime: '20:00' },
      properties: [{ title: 'نشانی وبینار', value: 'پس از پرداخت پیامک می‌شود.' }],
    },
    ...Array.from({ length: 15 }, (_, index): Facts => {
      // There are at most eight goods for these fifteen links, so items come up again. Counts go
      // 1, 2, 3 and start over, and the last four links are disabled.
      const good = at(goods, index);
      return { title: good.title.slice(0, 30), ...ofItems({ ...good, count: 1 + (index % 3) }), enabled: index < 11 };
    }),
  ];
}

/**
 * Puts the defaults first and the given facts over them, so a link can replace its type, questions
 * or enabled state. The header comes last because the facts hold a picture's id and the link needs
 * its path. The first link is dated one day ago, the second two, and so on, which keeps the list's
 * order.
 */
function addLinks({ _id: terminalId, companyId }: Kept<Terminal>, facts: Facts[]): Kept<Link>[] {
  return facts.map((link, index) =>
    links.put({
      _id: newId(),
      code: newShareCode(),
      companyId,
      terminalId,
      type: 'PAYMENT',
      description: '',
      enabled: true,
      requiredData: [questions.mobile],
      createDate: now() - (index + 1) * DAY,
      ...link,
      header: link.header && filePath(link.header),
    }),
  );
}

/**
 * Only masked numbers, as a payment shows them.
 */
const cards = ['603799******7893', '622106******1204', '627412******3380', '502229******9012'];
/**
 * Lists of answers by question title. The same position in each list belongs to the same payer, so
 * one index gives answers that fit together. Every title that a paid link asks for needs an entry
 * here.
 */
const answers: Record<string, string[]> = {
  [questions.mobile.title]: ['09121230001', '09351230002', '09191230003'],
  [questions.name.title]: ['نیلوفر صالحی', 'آرش بهرامی', 'پگاه مرادی'],
  [questions.email.title]: ['niloofar@mail.example', '', 'pegah@mail.example'],
  [questions.address.title]: ['تهران، خیابان گاندی، کوچه ۱۴، پلاک ۶', '', 'کرج، گوهردشت، خیابان نهم'],
  Mobile: ['09121230001', '09351230002'],
};

/** Some hours lie between any two of them, the last one being the newest. Every ninth has failed. */
function payByLinks(terminal: Kept<Terminal>, from: Kept<Link>[], count: number) {
  // Payments are entered from the oldest to the newest, nine hours apart. The last is 540 - 530 =
  // 10 minutes old, and with 41 payments the first is about 15 days old.
  for (let index = 0; index < count; index += 1) {
    const link = at(from, index);
    // A link without a price takes a sum that grows with the index: 250,000 + 2 × 10,000 = 270,000
    // at index 2. Failed ones are at 4, 13, 22 and so on, so with 41 or 32 payments the newest is
    // a failed one.
    enterGatewayPayment(terminal, {
      _id: newId(),
      type: 'PAYMENT_LINK',
      paymentLinkId: link._id,
      title: link.title,
      createDate: now() - (count - index) * 9 * 60 * MINUTE + 530 * MINUTE,
      amount: link.price ?? 250_000 + index * 10_000,
      status: index % 9 === 4 ? 'FAILED' : 'PAID',
      pan: at(cards, index),
      requiredData: link.requiredData?.map(({ title }) => ({ title, value: at(answers[title], index) })),
      itemsDetail: link.itemsDetail,
      eventDetail: link.eventDetail,
    });
  }
  // Resets the counts, which the payments have lowered.
  for (const { _id, count: left } of from) links.put(links.get(_id)!, { count: left });
}

/** Payments of invoices, which the invoices show too, and one that came to the terminal's own page. */
function payOtherwise(terminal: Kept<Terminal>) {
  // Only bank transfers for an invoice qualify, and only whole amounts. They are turned into
  // online payments below instead of being added, so the invoices' paid totals stay as they were.
  const paid = payments.filter(
    ({ companyId, method, amount, invoiceId }) =>
      companyId === terminal.companyId && method === 'BANK_TRANSFER' && invoiceId && Number.isInteger(amount),
  );
  // The last three within the limits, or fewer if there aren't as many.
  const fitting = paid.filter(({ amount }) => amount >= 150_000 && amount <= 500_000_000).slice(-3);
  for (const [index, payment] of fitting.entries()) {
    // The bank transfer's type is cleared along with the method, as it doesn't belong to a gateway
    // payment.
    payments.put(payment, { method: 'ONLINE_PAYMENT_GATEWAY', type: undefined });
    const { invoiceId, amount, date: createDate = now() } = payment;
    // The first of them passes for an order from the catalog, the others for plain invoice
    // payments.
    const type = index ? 'INVOICE' : 'CATALOG_ORDER';
    const facts = { type, invoiceId, createDate, amount, status: 'PAID', pan: cards[0] } as const;
    const { _id } = enterGatewayPayment(terminal, { _id: newId(), ...facts });
    // The voucher of the former transfer is kept, and its references are replaced to lead to the
    // gateway payment.
    const voucher = vouchers.get(payment.voucherId);
    if (voucher) vouchers.put(voucher, { references: [ofOnlinePayment(_id)] });
  }
  // Has neither a type nor a link or invoice.
  const createDate = now() - 3 * DAY;
  enterGatewayPayment(terminal, { _id: newId(), amount: 700_000, createDate, status: 'PAID', pan: cards[1] });
}

/** Lets the bank's first settlement fail. */
function failFirstDay({ _id, companyId }: Kept<Terminal>) {
  // In the order they are kept, so the first is the one entered first. There has to be at least
  // one paid payment, or the next line fails.
  const own = gatewayPayments.filter(({ terminalId, status }) => terminalId === _id && status === 'PAID');
  const [{ createDate }] = own;
  // Dated half a day after that first payment.
  const settlement = settlements.put({
    _id: newId(),
    companyId,
    createdAt: createDate + DAY / 2,
    status: 'FAILED',
    depositNumber: deposit,
  });
  // Days are compared in Tehran time, so every paid payment of that calendar day gets the failed
  // settlement, however many hours lie between them.
  for (const payment of own.filter((one) => tehranDay(one.createDate) === tehranDay(createDate))) {
    gatewayPayments.put(payment, { settlementId: settlement._id });
  }
}

/**
 * Adds a request that is filled in completely and confirmed. Its dates are text in the Persian
 * calendar, unlike the timestamps used elsewhere here.
 */
function addRequest(companyId: string) {
  // Looked up by name, since the city code below is that of the province's first city. The name
  // has to be in the list of provinces.
  const [{ code }] = provinces.filter(({ name }) => name === 'تهران');
  const dates = { enamadIssueDate: '1404-02-10', enamadExpirationDate: '1406-02-10' };
  // The contact person and the applicant are the same, so both sections take these facts.
  const person = { firstName: 'مریم', lastName: 'احمدی', mobileNumber: '09121234567', phoneNumber: '88345678' };
  ipgRequests.put({
    _id: newId(),
    companyId,
    customerType: 'INDIVIDUAL',
    terminalInfo: { identity: 'toranj-shop', title: 'قهوه‌فروشی ترنج', description: '', logoImageMediaId: '' },
    storeInfo: {
      title: 'قهوه‌فروشی ترنج',
      licenseNumber: '4521-88',
      licenseExpireDate: '1407-06-31',
      businessClass: '۲',
      propertyType: 'استیجاری',
      rentExpirationDate: '1406-12-29',
      postalCode: '1585634512',
      phoneNumber: '88345678',
      address: 'تهران، خیابان کریم‌خان، نبش خردمند شمالی، پلاک ۱۲',
      email: 'maryam@pelora.example',
      cityCode: citiesOfProvince.get(code)![0].code,
      cityZone: '۶',
      supplementaryCode: '5001',
      workField: 'فروش قهوه',
      products: 'دانه قهوه و لوازم دم‌آوری',
    },
    contactPersonInfo: { ...person, nationalId: '0012345679', jobPosition: 'مدیر', email: 'maryam@pelora.example' },
    ipgInfo: {
      businessPersianTitle: 'قهوه‌فروشی ترنج',
      businessEnglishTitle: 'Toranj Coffee',
      website: 'https://toranj.example',
      enamadId: '245118',
      enamadRateType: 1,
      ...dates,
    },
    taxInfo: { taxTrackingId: '1403556677', taxEconomicId: '411122334455' },
    bankInfo: {
      title: 'اورسانا تاول',
      ibanNumber: ibanOf(deposit),
      accountNumber: deposit,
      transactionFeePercent: 0.5,
      transactionFeeMaxAmount: 50_000,
      transactionMaxAmount: 500_000_000,
      branchTitle: 'مرکزی',
      branchCode: 110,
    },
    personalInfo: {
      ...person,
      fatherName: 'محمد',
      birthDate: '1364-02-22',
      nationalCode: '0012345679',
      birthIssueCity: 'تهران',
      identityNumber: '2417',
      identitySerialNumber: 'الف ۱۲-345678',
      homeAddress: 'تهران، خیابان ولیعصر، کوچه نسترن، پلاک ۱۲، واحد ۳',
      postalCode: '1968734511',
    },
    documents: {},
    hasRequestedBefore: false,
    isConfirmed: true,
  });
}

/**
 * The coffee shop has a shared terminal and has once applied for one of its own, the export shop has its own, and Noori's
 * is locked. Mahsa's business could request one.
 */
export function addGateways(passwordHash: string) {
  // The fixed id lets other sample data name this terminal.
  const shared = { _id: 'terminal-toranj', type: 'SHARED' as const, enabled: true, depositNumber: deposit };
  const toranj = terminals.put({
    ...shared,
    companyId: 'business-toranj',
    identity: 'toranj',
    title: 'قهوه‌فروشی ترنج',
    description: 'قهوه تازه، هر روز برشته',
    logo: businesses.get('business-toranj')!.logo,
  });
  // Items with variants are left out because a link's item has one id and one price, and so are
  // those without a price. linksOfCoffeeShop needs at least two of what remains.
  const goods = rowsOf({ _id: toranj.companyId }, items)
    .filter(({ unitPrice, availableVariants }) => unitPrice && !availableVariants?.length)
    .slice(0, 8)
    .map(({ _id, name, unitPrice }) => ({ id: _id, title: name, count: 1, totalUnitPrice: Number(unitPrice) }));
  const made = addLinks(toranj, linksOfCoffeeShop(goods));
  // 41 payments for twelve links, so links are paid more than once.
  payByLinks(toranj, made.slice(0, 12), 41);
  payOtherwise(toranj);
  // Has to follow the payments, whose first day it takes, and comes before the other days are
  // settled.
  failFirstDay(toranj);
  // The export shop's payments are entered further down, so this call can't include them.
  settleEarlierDays();
  addRequest(toranj.companyId);

  // What both dedicated terminals have in common. Unlike the shared one, they have a username and
  // password.
  const own = { type: 'DEDICATED' as const, description: '', passwordHash };
  // Takes its username from sampleTerminals, so the sign-in offered there is the one that works
  // here.
  const hamburg = terminals.put({
    ...own,
    _id: 'terminal-export',
    companyId: 'business-export',
    identity: 'toranj-export',
    title: 'Toranj Export',
    enabled: true,
    username: sampleTerminals[0].username,
  });
  // Replaces the Persian default question of addLinks. The title has to match the Mobile key in
  // the answers.
  const requiredData = [{ title: 'Mobile', required: true }];
  const inEnglish = addLinks(hamburg, [
    { title: 'Coffee tasting', price: 900_000, requiredData },
    { title: 'Sample box', price: 2_400_000, count: 5, requiredData },
    { title: 'Any amount', requiredData },
  ]);
  // The third link has no price, so its payments get the growing amounts.
  payByLinks(hamburg, inEnglish, 32);

  // Enabled and locked at once, with a reason to show.
  terminals.put({
    ...own,
    _id: 'terminal-noori',
    companyId: 'business-noori',
    identity: 'noori',
    title: 'تاسیسات نوری',
    enabled: true,
    status: 'LOCKED',
    lockReason: 'نشانی وب‌سایت با کسب‌وکار همخوانی ندارد.',
    username: '30045513',
  });
}
