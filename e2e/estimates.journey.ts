import { samplePassword as password } from '@/local-backend/sample/seed';
import { documentHandOn } from './documents';
import { expect, test } from './journey';

/** What the customer owes before, also for cheques that came back. */
const OWED = 155_489_000;
/** Two shirts at 4,900,000 less 5 % of the whole, with 9 % VAT; and shipping at 500,000 with 10 %. */
const TOTAL = 10_697_900;

for (const language of ['fa', 'en'] as const) {
  test(`an estimate is written, accepted and made an invoice, which the customer owes (${language})`, async ({
    openApp,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field, money, choose, accept, chooseCustomer, startingWith } = documentHandOn(page, language);

    await page.getByRole('tab', { name: t('SHOP') }).click();
    await press('ESTIMATES');
    await press('ADD_ESTIMATE');
    await chooseCustomer();
    await press('SELECT_ITEMS');
    await field(t('searchByName')).fill('تیشرت');
    await page.getByRole('checkbox', { name: /M$/ }).click();
    await accept();
    await startingWith(t('addOne')).click();
    await accept();
    await choose(t('DISCOUNT'), t('percent'));
    await field(t('discountPercent')).fill('۵');
    await field(t('shippingCharges')).fill('500000');
    await choose(t('WEB_SHIPPING_VAT'), '10');
    await expect(money(TOTAL)).toBeVisible();
    await press('save');

    await press('CLOSE');
    await press('moreActions');
    await press('markAccepted');
    await expect(page.getByText(t('accepted'), { exact: true }).last()).toBeVisible();
    await press('CONVERT_TO_INVOICE');
    await expect(page.getByText(t('SERVER_ESTIMATE_CONVERTED'))).toBeVisible();
    await page.getByRole('heading', { name: t('ESTIMATES'), exact: true }).waitFor();
    await expect(money(TOTAL)).toBeVisible();

    await press('BACK');
    await press('INVOICES');
    await expect(money(TOTAL)).toBeVisible();
    await press('NEW_INVOICE');
    await chooseCustomer();
    await expect(money(OWED + TOTAL)).toBeVisible();
  });
}
