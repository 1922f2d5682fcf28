import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

/** Two bags at 9,800,000 with 10 % VAT, and shipping at 1,800,000 with the same; 40 % of it is paid. */
const TOTAL = 23_540_000;
const PAID = 9_416_000;

for (const language of ['fa', 'en'] as const) {
  test(`an invoice is voided once its payment is gone; the customer's balance and the stock follow (${language})`, async ({
    openApp,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, startingWith, goBack } = handOn(page, language);
    const currency = language === 'fa' ? 'ریال' : 'IRR';
    const money = (amount: number) => page.getByText(`${amount.toLocaleString('en')} ${currency}`).last();
    const valueOf = async (label: string) => {
      const value = page.getByText(label, { exact: true }).last().locator('xpath=following-sibling::*[1]');
      return Number((await value.innerText()).replaceAll(/[^\d.]/g, ''));
    };
    const open = async (area: 'PEOPLE' | 'ITEMS', name: string) => {
      await press(area);
      await press('SEARCH');
      await page.getByRole('textbox').last().fill(name);
      await startingWith(name).click();
    };
    const goHome = async () => {
      await goBack();
      await press('BACK');
    };
    const balance = async () => {
      await open('PEOPLE', 'رستوران باغ انار');
      const label = `${t('REMAINING')} (${currency})`;
      await expect.poll(() => valueOf(label)).toBeGreaterThan(0);
      const amount = await valueOf(label);
      await goHome();
      return amount;
    };
    const openInvoice = async () => {
      await press('VIEW_CALENDAR');
      await page.getByText('INV1002').click();
    };

    const before = await balance();
    await openInvoice();
    await expect(money(TOTAL)).toBeVisible();
    await expect(money(TOTAL - PAID)).toBeVisible();
    await press('moreActions');
    await press('voidInvoice');
    await expect(page.getByText(t('VOID_ALERT_PAYMENT_ERROR'))).toBeVisible();
    await press('GOT_IT');

    const payments = page.getByRole('tab', { name: t('PAYMENTS') });
    await payments.click();
    // The tabs move up, as their content would begin below the screen.
    await expect.poll(async () => (await payments.boundingBox())?.y).toBeLessThan(120);
    await page.getByRole('button', { name: new RegExp(`^${t('moreActions')}, `) }).click();
    await press('DELETE');
    await press('delete');
    // The row in the list, and not the same text on the page that is closing.
    await page.getByText('INV1002', { exact: true }).click();
    await press('moreActions');
    await press('voidInvoice');
    await press('voidInvoice');
    await expect(page.getByText(t('SERVER_INVOICE_VOIDED'))).toBeVisible();
    await press('BACK');

    expect(await balance()).toBe(before + PAID - TOTAL);
    await open('ITEMS', 'قهوه ترکیبی');
    expect(await valueOf(t('INVENTORY'))).toBe(82);
  });
}
