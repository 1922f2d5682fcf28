import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

/**
 * Two bags at 11,200,000 less 10 %, less 160,000 of the whole, with 10 % VAT; and shipping at 900,000 with the same.
 */
const TOTAL = 22_990_000;
const PAID = 10_000_000;

for (const language of ['fa', 'en'] as const) {
  test(`goods are bought and paid in part; the stock and the supplier's balance follow (${language})`, async ({
    openApp,
    backend,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field, startingWith, choose, goBack } = handOn(page, language);
    const currency = language === 'fa' ? 'ریال' : 'IRR';
    const supplier = 'شرکت پخش البرز';
    const item = 'قهوه عربیکا کلمبیا';
    /** Its row in the list: the page before has the same total on it, and may take a moment to leave. */
    const listed = page.getByRole('button', { name: new RegExp(`${TOTAL.toLocaleString('en')} `) });
    const money = (amount: number) =>
      page.getByText(`${amount.toLocaleString('en')} ${currency}`, { exact: true }).last();
    const valueOf = async (area: 'PEOPLE' | 'ITEMS', name: string, label: string) => {
      await page.getByRole('tab').first().click();
      await press(area);
      await press('SEARCH');
      await page.getByRole('textbox').last().fill(name);
      await startingWith(name).click();
      const value = page.getByText(label, { exact: true }).last().locator('xpath=following-sibling::*[1]');
      await expect(value).toHaveText(/\d/);
      const number = Number((await value.innerText()).replaceAll(/[^\d.-]/g, ''));
      await goBack();
      await press('BACK');
      return number;
    };
    const balance = () => valueOf('PEOPLE', supplier, `${t('REMAINING')} (${currency})`);
    const stock = () => valueOf('ITEMS', item, t('INVENTORY'));

    const [owedBefore, stockBefore] = [await balance(), await stock()];
    await page.getByRole('tab', { name: t('SHOP') }).click();
    await press('PURCHASE_INVOICES');
    await press('ADD_PURCHASE_INVOICE');
    await press('SELECT_SELLER');
    await field(t('search')).fill('البرز');
    await startingWith(supplier).click();
    await press('SELECT_ITEMS');
    await field(t('searchByName')).fill(item);
    await page.getByRole('checkbox', { name: new RegExp(`^${item}`) }).click();
    await startingWith(t('ACCEPT')).click();
    await startingWith(t('addOne')).click();
    await choose(t('SELECT_PURCHASE_VAT_RATE'), '10');
    await choose(t('DISCOUNT'), t('percent'));
    await field(t('PURCHASE_DISCOUNT_PERCENT')).fill('۱۰');
    await startingWith(t('ACCEPT')).click();
    await choose(t('DISCOUNT'), t('flat'));
    await field(t('discountAmount')).fill('160000');
    await field(t('shippingCharges')).fill('900000');
    await choose(t('WEB_SHIPPING_VAT'), '10');
    await expect(money(TOTAL)).toBeVisible();
    await page.getByRole('switch', { name: t('REVIEW_REQUIRED') }).click();
    // The answer gets lost, and the user presses again.
    backend.failNext({ path: '/invoice-purchase/:companyId', method: 'POST', breaks: 'after' });
    await press('save');

    await listed.click();
    await press('moreActions');
    await press('WEB_INVOICE_PURCHASE_APPROVE_REVIEW');
    await expect(page.getByText(t('SERVER_PURCHASE_REVIEWED'))).toBeVisible();
    await press('ADD_PURCHASE_INVOICE_PAYMENT');
    await field(t('amount')).fill(String(PAID));
    await press('OK');
    await listed.click();
    await expect(money(TOTAL - PAID)).toBeVisible();
    await press('BACK');
    await page.waitForTimeout(500);
    await press('BACK');

    expect(await stock()).toBe(stockBefore + 2);
    expect(await balance()).toBe(owedBefore + TOTAL - PAID);
  });
}
