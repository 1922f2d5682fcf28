import { resolve } from 'node:path';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { documentHandOn } from './documents';
import { expect, test } from './journey';

/** What the customer owes before, also for cheques that came back. */
const OWED = 155_489_000;
/** Two shirts at 4,900,000 less 10 %, less 5 % of the whole, with 9 % VAT; and shipping at 500,000 with 10 %. */
const TOTAL = 9_683_110;
/** The same with three shirts. */
const CHANGED_TOTAL = 14_249_665;

for (const language of ['fa', 'en'] as const) {
  test(`an invoice on credit is written and changed, and the customer owes that much more (${language})`, async ({
    openApp,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field, money, choose, accept, chooseCustomer, startingWith } = documentHandOn(page, language);

    await page.getByRole('tab', { name: t('SHOP') }).click();
    await press('NEW_INVOICE');
    await chooseCustomer();
    await expect(money(OWED)).toBeVisible();

    await press('SELECT_ITEMS');
    await field(t('searchByName')).fill('تیشرت');
    await page.getByRole('checkbox', { name: /M$/ }).click();
    await accept();
    await choose(t('DISCOUNT'), t('percent'));
    await field(t('discountPercent')).fill('۱۰');
    await startingWith(t('addOne')).click();
    await accept();

    await choose(t('DISCOUNT'), t('percent'));
    await field(t('discountPercent')).fill('5');
    await field(t('shippingCharges')).fill('۵۰۰۰۰۰');
    await choose(t('WEB_SHIPPING_VAT'), '10');
    await expect(money(TOTAL)).toBeVisible();
    await press('INVOICE_DATES');
    await press('dueDate');
    await press('nextWeek');
    await press('apply');
    await press('save');

    await expect(page.getByText(t('SERVER_INVOICE_SAVED'))).toBeVisible();
    await press('CLOSE');
    await expect(money(TOTAL)).toBeVisible();
    await press('moreActions');
    await press('edit');
    // The balance doesn't include this invoice.
    await expect(money(OWED)).toBeVisible();
    await page.getByRole('button', { name: new RegExp(`^${t('edit')} تیشرت`) }).click();
    await startingWith(t('addOne')).click();
    await accept();
    await expect(money(CHANGED_TOTAL)).toBeVisible();
    await press('save');
    await page.getByRole('heading', { name: t('INVOICES'), exact: true }).waitFor();
    await expect(money(CHANGED_TOTAL)).toBeVisible();

    await press('NEW_INVOICE');
    await chooseCustomer();
    await expect(money(OWED + CHANGED_TOTAL)).toBeVisible();
  });
}

/** Runs in the page. */
const countKeptFiles = () =>
  new Promise((tell) => {
    const opened = indexedDB.open('pelora-draft-files');
    opened.onsuccess = () => {
      const count = opened.result.transaction('files').objectStore('files').count();
      count.onsuccess = () => tell(count.result);
    };
  });

for (const language of ['fa', 'en'] as const) {
  test(`a half-written invoice isn't left by mistake, and waits as a draft with its files (${language})`, async ({
    openApp,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field, accept, chooseCustomer } = documentHandOn(page, language);
    await page.getByRole('tab', { name: t('SHOP') }).click();
    await press('NEW_INVOICE');
    await press('INVOICE_ATTACHMENTS');
    await press('INVOICE_ATTACHMENTS');
    const chooser = page.waitForEvent('filechooser');
    await press('GALLERY');
    await (await chooser).setFiles(resolve(__dirname, '../assets/images/icon.png'));
    await expect(page.getByRole('button', { name: t('viewFile') })).toBeVisible();
    await chooseCustomer();
    await page.goBack();
    await press('KEEP_EDITING');
    const question = page.waitForEvent('dialog');
    void page.reload().catch(() => undefined);
    await (await question).dismiss();
    await press('BACK');
    await press('KEEP_AS_DRAFT');
    await expect(page.getByText(t('INVOICE_DRAFT_SAVED'))).toBeVisible();
    expect(await page.evaluate(countKeptFiles)).toBe(1);
    await page.reload();

    await page.getByRole('tab', { name: t('SHOP') }).click();
    await press('INVOICES');
    await page.getByText(t('DRAFTED_INVOICE')).click();
    await press('INVOICE_ATTACHMENTS');
    await expect(page.locator('img[src^="blob:"]').last()).toHaveJSProperty('complete', true);
    await expect(page.locator('img[src^="blob:"]').last()).not.toHaveJSProperty('naturalWidth', 0);
    await press('SELECT_ITEMS');
    await field(t('searchByName')).fill('تیشرت');
    await page.getByRole('checkbox', { name: /M$/ }).click();
    await accept();
    await accept();
    const upload = page.waitForResponse(/invoice-attachments/);
    await press('save');
    expect((await upload).ok()).toBe(true);
    await expect(page.getByText(t('SERVER_INVOICE_SAVED'))).toBeVisible();
    await press('CLOSE');
    await press('BACK');
    await expect(page.getByText('INV1021')).toBeVisible();
    await expect(page.getByText(t('DRAFTED_INVOICE'))).toHaveCount(0);
    expect(await page.evaluate(countKeptFiles)).toBe(0);
  });
}
