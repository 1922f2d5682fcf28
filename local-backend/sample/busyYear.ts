/*
 * Loads one existing business with thousands of customers and items, a chart of branch expenses,
 * invoices with their payments, and a long bank statement. addBusyYear runs the steps in order:
 * customers and items come first, because addSales takes its buyers and goods from the end of
 * those tables. Everything but the statement is dated from the start of the default financial
 * year; the statement starts when its deposit was opened. The counts below are shared by the code
 * that creates rows and the code that picks them up again.
 */
import { asSent } from '@/local-backend/server/input';
import { bankDeposits, moveMoney } from '@/local-backend/bank/ledger';
import { chartOf, charts, defaultYearOf, rolePath, storedChart } from '@/local-backend/books/charts';
import { newNode } from '@/local-backend/books/chartTemplates';
import { bankAccounts, vatAccounts } from '@/local-backend/books/registers';
import { postVoucher, roleLine } from '@/local-backend/books/vouchers';
import { customers } from '@/local-backend/customers/customers';
import { totalOf } from '@/local-backend/documents/documents';
import { enterInvoice, moveGoods } from '@/local-backend/documents/invoices';
import { enterPayment } from '@/local-backend/documents/payments';
import { items } from '@/local-backend/items';
import { businesses, rowsOf } from '@/local-backend/server/businesses';
import { DAY, now } from '@/local-backend/server/clock';
import { addCustomers } from './customers';
import { addItems } from './items';
import { at, type Shop } from './shop';

/*
 * What `npm run reset -- --large` adds to the coffee shop: a year's trade of a large wholesaler, to see how quick
 * everything stays. All of it is entered by the rules for what the app sends, so the books agree with the documents.
 */

const CUSTOMERS = 5000;
const ITEMS = 5000;
const INVOICES = 20_000;
const BANK_LINES = 5000;
const LONG_INVOICE = 50;

/**
 * Splits at single spaces, so an entry in the lists below can't contain an ordinary space; a
 * compound word needs a zero-width non-joiner instead.
 */
const words = (text: string) => text.split(' ');
const people = {
  first: words('آرش بهار پیمان ترانه جواد حنا خسرو دریا رامین زهره سیاوش شیرین فرید کتایون مازیار نگین'),
  last: words('آذری بهرامی پارسا تهرانی جعفری حیدری خسروی دانش رستمی زمانی سعیدی شریفی فراهانی کاویانی مرادی'),
};
const goods = {
  kind: words('قهوه چای دمنوش شربت شکلات بیسکویت فنجان لیوان قوری فیلتر صافی'),
  origin: words('کلمبیا برزیل اتیوپی گواتمالا کنیا هند ویتنام یمن پرو جاوه'),
};
/** With the accounts that every business has, they come to 300. */
const branches = words('ونک تجریش نارمک پونک اکباتان کرج قم ساوه اصفهان شیراز یزد کرمان تبریز رشت ساری مشهد اهواز قشم');
/**
 * Eighteen branches with fifteen costs each make 270 accounts.
 */
const costs = words('اجاره حقوق بیمه برق آب گاز تلفن اینترنت نظافت پذیرایی تعمیرات بسته‌بندی حمل تبلیغات عوارض');

/** One name for each number, without two alike. */
const nameOf = (firstWords: string[], lastWords: string[], index: number) =>
  [
    at(firstWords, index),
    at(lastWords, Math.floor(index / firstWords.length)),
    (Math.floor(index / (firstWords.length * lastWords.length)) + 1).toLocaleString('fa'),
  ].join(' ');

/** Moments from a day until now, as far apart from each other as they can be. */
const spread = (from: number, count: number) => (index: number) =>
  Math.floor(from + ((now() - from) * (index + 1)) / count);

/** Gives each branch an account for each of its costs, and enters these month by month. */
function addBranches({ business }: Shop, yearId: string, start: number) {
  // Slugs are numbered in blocks of 100 per branch: the first branch is 10100 with costs 10101 to
  // 10115, the last is 11800 with 11801 to 11815. A branch could hold 99 costs before running into
  // the next block.
  const expenses = (level: number, slug: number, name: string) =>
    newNode(level, { slug: String(slug), name, debitCredit: 'DEBIT' });
  const detailedTypes = branches.map((branch, index) => ({
    ...expenses(3, 10_100 + index * 100, `شعبه ${branch}`),
    accountSlugs: costs.map((cost, place) => expenses(4, 10_101 + index * 100 + place, `${cost}، ${branch}`)),
  }));
  // The new accounts go into the chart before any voucher names them. Only type 5 gains a
  // subsidiary type; the others are passed on unchanged, since generalTypes is written as a whole
  // list.
  charts.put(storedChart(business._id, yearId), {
    generalTypes: chartOf(business._id, yearId).map((type) =>
      type.slug === '5'
        ? {
            ...type,
            subsidiaryTypes: [...type.subsidiaryTypes!, { ...expenses(2, 10_000, 'هزینه‌های شعبه‌ها'), detailedTypes }],
          }
        : type,
    ),
  });
  const [bank] = rowsOf(business, bankAccounts);
  // The first round falls 25 days into the year and the rest 30 days apart, so a year younger than
  // that gets no branch vouchers at all.
  for (let createDate = start + 25 * DAY; createDate < now(); createDate += 30 * DAY) {
    for (const { slug: detailedType, accountSlugs, name } of detailedTypes) {
      const lines = accountSlugs.map(({ slug: accountSlug }, index) => ({
        generalType: '5',
        subsidiaryType: '10000',
        detailedType,
        accountSlug,
        debitAmount: 4_000_000 + index * 650_000,
      }));
      // The bank line credits the sum of the fifteen debits, which keeps the voucher balanced: 15
      // times 4,000,000 plus 105 times 650,000 is 128,250,000 per branch and month.
      const total = lines.reduce((sum, { debitAmount }) => sum + debitAmount, 0);
      postVoucher(business, {
        companyFinancialYearId: yearId,
        createDate,
        description: `هزینه‌های ${name}`,
        voucherItems: [...lines, roleLine(business._id, yearId, 'PAYMENT_BANK', 'CREDIT', total, bank.accCode)],
      });
    }
  }
}

/** The newest are open, and the last of them is long. Every seventh of the others is paid in part. */
function addSales({ business, authors }: Shop, yearId: string, start: number) {
  // Takes the rows that addCustomers and addItems have just appended, so that invoices leave the
  // business's earlier customers and items alone. This holds as long as nothing else is added in
  // between.
  const buyers = rowsOf(business, customers).slice(-CUSTOMERS);
  const sold = rowsOf(business, items).slice(-ITEMS);
  // May be undefined when there is no account with a rate of 10; the invoice lines then carry no
  // VAT id.
  const vatId = rowsOf(business, vatAccounts).find(({ vatRate }) => vatRate === 10)?._id;
  const [bank] = rowsOf(business, bankAccounts);
  // Bank transfers need the full path of the account, with the bank's own code as text in the last
  // part.
  const account = { ...rolePath(business._id, yearId, 'PAYMENT_BANK'), accountSlug2: String(bank.accCode) };
  const timeOf = spread(start, INVOICES);
  for (let index = 0; index < INVOICES; index += 1) {
    const createDate = timeOf(index);
    // Steps of 7 share no factor with 5000, so with at wrapping round the list every buyer gets a
    // turn before one comes again: four invoices each.
    const { _id: customerId } = at(buyers, index * 7);
    const invoice = enterInvoice(
      business,
      at(authors, index),
      asSent({
        customerId,
        invoiceNumber: `${business.settings.invoiceNumberPrefix}${100_001 + index}`,
        createDate,
        dueDate: createDate + 14 * DAY,
        discountFlat: 0,
        discountRate: index % 10 === 3 ? 5 : 0,
        shippingAmount: 0,
        items: Array.from({ length: index === INVOICES - 1 ? LONG_INVOICE : 1 + (index % 3) }, (_one, line) => {
          // Neighbouring lines take neighbouring items, so no invoice names an item twice, not
          // even the one with 50 lines.
          const { _id, unitPrice } = at(sold, index * 3 + line);
          return { _id, quantity: 1 + (index % 5), unitPrice, discountRate: 0, discountFlat: 0, vatId };
        }),
      }),
    );
    // Has to stand before the continue below, so that goods move for unpaid invoices too.
    moveGoods(invoice, -1);
    // Invoices 0 to 18,000 get a payment; the 1,999 after them stay open.
    if (index > INVOICES * 0.9) continue;
    const total = totalOf(invoice);
    const date = createDate + DAY / 4;
    // Multiples of 7, index 0 among them, pay half, rounded to a whole amount: 1,000,001 gives
    // 500,001.
    const amount = index % 7 ? total : Math.round(total / 2);
    const method = index % 2 ? 'CASH' : 'BANK_TRANSFER';
    const payment = { invoiceId: invoice._id, customerId, amount, method, date, createDate: date };
    // The account goes with the method chosen above: odd invoices are paid in cash and name no
    // account, even ones by transfer. Both tests on index must stay alike.
    enterPayment(business, payment, index % 2 ? undefined : account);
  }
}

function addStatement(deposit: string) {
  const { openedAt } = bankDeposits.get(deposit)!;
  const timeOf = spread(openedAt, BANK_LINES);
  const elsewhere = 'IR580540105180021273113007';
  for (let index = 0; index < BANK_LINES; index += 1) {
    const [from, to, description] =
      index % 2 ? [deposit, elsewhere, 'پرداخت به تأمین‌کننده'] : [elsewhere, deposit, 'تسویه درگاه پرداخت'];
    // Money comes in on even lines and goes out on odd ones, and each outgoing amount is 150,000
    // above the one before it. Over 5000 lines the deposit therefore loses 375,000,000.
    moveMoney({ from, to, amount: 3_000_000 + (index % 40) * 150_000, description, at: timeOf(index) });
  }
}

export function addBusyYear() {
  const business = businesses.get('business-toranj')!;
  const shop: Shop = { business, authors: ['user-maryam', 'user-reza'], formerMember: '' };
  const { _id: yearId, fromDate } = defaultYearOf(business);
  // Customers and items are dated at the start of the year, before the first invoice. Without a
  // date of their own, addCustomers would set the first of 5000 people back 45,000 days.
  const createDate = fromDate!;
  addCustomers(
    shop,
    Array.from({ length: CUSTOMERS }, (_one, index) => ({
      name: nameOf(people.first, people.last, index),
      mobile: `0935${String(1_000_000 + index)}`,
      createDate,
    })),
  );
  // The stock of 1000 covers all sales: an item appears on at most 13 invoice lines of at most 5
  // pieces, 65 in all.
  addItems(
    shop,
    Array.from({ length: ITEMS }, (_one, index) => ({
      name: nameOf(goods.kind, goods.origin, index),
      unitPrice: 500_000 + (index % 90) * 50_000,
      inventoryCount: 1000,
      taxable: 10,
      createDate,
    })),
  );
  addBranches(shop, yearId, createDate);
  addSales(shop, yearId, createDate);
  addStatement('110-455-1034567-1');
}
