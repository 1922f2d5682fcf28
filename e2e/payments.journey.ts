import { samplePassword as password } from '@/local-backend/sample/seed';
import { payByCheque } from './documents';
import { expect, handOn, test } from './journey';

/** A shirt at 4,900,000 with 9 % VAT. */
const TOTAL = 5_341_000;
const HALF = 2_670_500;

for (const language of ['fa', 'en'] as const) {
  test(`an invoice is paid half in cash and half by cheque, and its customer owes nothing (${language})`, async ({
    openApp,
    backend,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field, startingWith } = handOn(page, language);
    const currency = language === 'fa' ? 'ریال' : 'IRR';
    const money = (amount: number) =>
      page.getByText(`${amount.toLocaleString('en')} ${currency}`, { exact: true }).last();
    const valueOf = (label: string) =>
      page.getByText(label, { exact: true }).last().locator('xpath=following-sibling::*[1]');
    const customer = 'حمید رنجبر';

    await page.getByRole('tab', { name: t('SHOP') }).click();
    await press('NEW_INVOICE');
    await press('SELECT_CUSTOMER');
    await field(t('search')).fill(customer);
    await page.getByRole('button', { name: new RegExp(`^${customer}`) }).click();
    await press('SELECT_ITEMS');
    await field(t('searchByName')).fill('تیشرت');
    await page.getByRole('checkbox', { name: /M$/ }).click();
    await startingWith(t('ACCEPT')).click();
    await startingWith(t('ACCEPT')).click();
    await press('save');
    await press('CLOSE');
    await expect(money(TOTAL)).toBeVisible();

    await page.getByRole('tab', { name: t('PAYMENTS') }).click();
    await press('ADD_MANUAL_PAYMENT');
    await field(t('amount')).fill(String(HALF));
    // The answer gets lost, and the user presses twice.
    backend.failNext({ path: '/payment/create/:companyId', method: 'POST', breaks: 'after' });
    await page.getByRole('button', { name: t('OK'), exact: true }).dblclick();
    await press('ADD_MANUAL_PAYMENT');
    await expect(money(HALF)).toBeVisible();

    await payByCheque(page, language);
    await expect(valueOf(t('remaining'))).toHaveText(`0 ${currency}`);
    expect(backend.requests('/payment/create/business-toranj')).toHaveLength(2);

    await press('BACK');
    await page.getByRole('tab').first().click();
    await press('PEOPLE');
    await press('SEARCH');
    await page.getByRole('textbox').last().fill(customer);
    await startingWith(customer).click();
    await expect(valueOf(`${t('REMAINING')} (${currency})`)).toHaveText(`0 ${currency}`);
  });
}

test('a purchase is paid half in cash and half by a cheque of the business, and the supplier is owed that much less', async ({
  openApp,
}) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language: 'fa' });
  const { t, press, field, startingWith, goBack } = handOn(page, 'fa');
  const supplier = 'چاپ و بسته‌بندی آرمان';
  const balance = async () => {
    await page.getByRole('tab').first().click();
    await press('PEOPLE');
    await press('SEARCH');
    await page.getByRole('textbox').last().fill(supplier);
    await startingWith(supplier).click();
    const label = page.getByText(`${t('REMAINING')} (ریال)`, { exact: true }).last();
    const value = label.locator('xpath=following-sibling::*[1]');
    await expect(value).toHaveText(/[1-9]/);
    const amount = Number((await value.innerText()).replaceAll(/[^\d.]/g, ''));
    await goBack();
    await press('BACK');
    return amount;
  };
  const openPayment = async () => {
    await startingWith(`${supplier} 23 `).click();
    await press('ADD_PURCHASE_INVOICE_PAYMENT');
  };

  const before = await balance();
  await page.getByRole('tab', { name: t('SHOP') }).click();
  await startingWith(t('PURCHASE_INVOICES')).click();
  await openPayment();
  await field(t('amount')).fill('۴۹۵۰۰۰۰');
  await press('OK');
  await openPayment();
  await press('FULL_AMOUNT');
  await startingWith(t('WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER')).click();
  await page.getByRole('option', { name: t('PAYMENT_FUND_CHECK') }).click();
  await press('ADD_CHECK');
  await field(t('CHECK_NUMBER')).fill('551');
  await startingWith(t('CHOOSE_CHECK_BANK_ACCOUNT')).click();
  await page.getByRole('button', { name: 'حساب پشتیبان' }).click();
  for (const date of [t('CHECK_ISSUED_DATE'), t('dueDate')]) {
    await startingWith(date).click();
    await press('apply');
  }
  await press('create');
  await page.getByRole('button', { name: /#551.*4,950,000/ }).click();
  await press('OK');
  await expect(page.getByRole('heading', { name: t('PURCHASE_INVOICES') })).toBeVisible();
  await press('BACK');
  expect(await balance()).toBe(before - 9_900_000);
});

test('money from a debtor pays the oldest invoices, and its deletion opens them all again', async ({ openApp }) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language: 'fa' });
  const { t, press, field, startingWith } = handOn(page, 'fa');
  const debtor = 'کافه کتاب ورق';
  const openDebtor = async () => {
    await press('WEB_REGISTER_MONEY_RECEIPT');
    await press('SELECT_CUSTOMER');
    await field(t('search')).fill('كتاب ورق');
    await startingWith(debtor).click();
  };
  await page.getByRole('tab', { name: t('SHOP') }).click();
  await openDebtor();
  await expect(startingWith(debtor)).toHaveText(/128,910,730 ریال/);
  await field(t('WEB_TOTAL_RECEIPT_AMOUNT')).fill('۹۰٬۰۰۰٬۰۰۰');
  await press('NEXT');
  await press('WEB_APPLY_FIFO_ALLOCATION');
  // 4,610,730 and 81,180,000 are settled.
  await expect(field(t('WEB_ALLOCATED_ALLOCATION_AMOUNT'))).toHaveValue('4,209,270');
  await press('NEXT');
  await press('OK');

  await openDebtor();
  await expect(startingWith(debtor)).toHaveText(/38,910,730 ریال/);
  await press('cancel');
  await startingWith(t('INVOICES')).click();
  await press('SEARCH');
  await page.getByRole('textbox').last().fill('INV1012');
  await page.getByText('INV1012').last().click();
  await page.getByRole('tab', { name: t('PAYMENTS') }).click();
  await startingWith(t('moreActions')).click();
  await press('DELETE');
  await expect(page.getByText(t('WEB_CONFIRM_DELETE_GROUPED_PAYMENT'))).toBeVisible();
  await press('delete');
  await expect(startingWith(debtor)).toHaveText(/81,180,000 ریال$/);
  await press('BACK');
  await openDebtor();
  await expect(startingWith(debtor)).toHaveText(/128,910,730 ریال/);
});
