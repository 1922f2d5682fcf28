import { samplePassword as password } from '@/local-backend/sample/seed';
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
    const { t, press, field } = handOn(page, language);
    const currency = language === 'fa' ? 'ریال' : 'IRR';
    const money = (amount: number) =>
      page.getByText(`${amount.toLocaleString('en')} ${currency}`, { exact: true }).last();
    const valueOf = (label: string) =>
      page.getByText(label, { exact: true }).last().locator('xpath=following-sibling::*[1]');
    const customer = 'حمید رنجبر';
    const pickDate = async (name: string) => {
      await page
        .getByRole('button', { name: new RegExp(`^${name}`) })
        .last()
        .click();
      await press('apply');
    };

    await page.getByRole('tab', { name: t('SHOP') }).click();
    await press('NEW_INVOICE');
    await press('SELECT_CUSTOMER');
    await field(t('search')).fill(customer);
    await page.getByRole('button', { name: new RegExp(`^${customer}`) }).click();
    await press('SELECT_ITEMS');
    await field(t('searchByName')).fill('تیشرت');
    await page.getByRole('checkbox', { name: /M$/ }).click();
    await page
      .getByRole('button', { name: new RegExp(`^${t('ACCEPT')}`) })
      .last()
      .click();
    await page
      .getByRole('button', { name: new RegExp(`^${t('ACCEPT')}`) })
      .last()
      .click();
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

    await press('FULL_AMOUNT');
    await page
      .getByRole('button', { name: new RegExp(`^${t('WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER')}`) })
      .last()
      .click();
    await page.getByRole('option', { name: t('PAYMENT_FUND_CHECK') }).click();
    await press('ADD_CHECK');
    await field(t('CHECK_NUMBER')).fill('۷۷۴۱');
    await field(t('issuerBank')).fill('ملت');
    await pickDate(t('receivedDate'));
    await pickDate(t('dueDate'));
    await press('create');
    await page.getByRole('button', { name: /#7741/ }).click();
    await press('OK');
    await expect(valueOf(t('remaining'))).toHaveText(`0 ${currency}`);
    await expect(page.getByRole('button', { name: t('ADD_MANUAL_PAYMENT') })).toHaveCount(0);
    expect(backend.requests('/payment/create/business-toranj')).toHaveLength(2);

    await press('BACK');
    await page.getByRole('tab').first().click();
    await press('PEOPLE');
    await press('SEARCH');
    await page.getByRole('textbox').last().fill(customer);
    await page
      .getByRole('button', { name: new RegExp(`^${customer}`) })
      .last()
      .click();
    await expect(valueOf(`${t('REMAINING')} (${currency})`)).toHaveText(`0 ${currency}`);
  });
}
