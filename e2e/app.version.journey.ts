import type { Page } from '@playwright/test';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { documentHandOn } from './documents';
import { expect, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password };

/** The server has a new version: the files that this window hasn't loaded yet are gone. */
const replaceApp = (page: Page) =>
  page.route(/\/web\/(?!entry)[^/]+\.js$/, (route) => route.fulfill({ status: 404, body: '' }));

test('a new version takes nothing that is being written', async ({ openApp }) => {
  const page = await openApp({ as: maryam, language: 'en' });
  const { t, press, field, chooseCustomer } = documentHandOn(page, 'en');
  await page.getByRole('tab', { name: t('SHOP') }).click();
  await press('NEW_INVOICE');
  await chooseCustomer();
  await press('INVOICE_PAYMENT_METHODS');
  await replaceApp(page);
  await press('CREATE_NEW_PAYMENT_METHOD');
  await expect(page.getByText(t('UPDATE_AVAILABLE_TITLE'))).toBeVisible();
  await press('BACK');
  await expect(page.getByText('کافه لمیز ونک')).toBeVisible();
  await press('CREATE_NEW_PAYMENT_METHOD');
  await expect(page.getByText(t('UPDATE_AVAILABLE_TITLE'))).toBeVisible();
  await page.unrouteAll();
  await press('UPDATE_NOW');
  await page.getByRole('tab', { name: t('SHOP') }).click();
  await press('INVOICES');
  await expect(page.getByText(t('DRAFTED_INVOICE'))).toBeVisible();
  await press('BACK');

  // A voucher has no drafts.
  await page.getByRole('tab', { name: t('accounting'), exact: true }).click();
  await press('JOURNAL_LEDGER');
  await press('CREATE_NEW_JOURNAL_ENTRY');
  await field(t('description')).fill('half a voucher');
  await page
    .getByRole('button', { name: t('CHOOSE_ACCOUNT') })
    .first()
    .click();
  await field(t('search')).fill('1201');
  await page.getByRole('button', { name: /^1201 - / }).click();
  await page.context().setOffline(true);
  await press('CREATE_NEW_PEOPLE');
  await expect(page.getByText(t('WAITING_FOR_NETWORK'))).toBeVisible();
  await replaceApp(page);
  await page.context().setOffline(false);
  const stayed = new Promise((resolve) => page.once('dialog', (dialog) => resolve(dialog.dismiss())));
  await press('UPDATE_NOW');
  await stayed;
  await press('CLOSE');
  await expect(field(t('description'))).toHaveValue('half a voucher');
});

test('an update that must come first is had by loading the page anew', async ({ openApp, backend }) => {
  backend.set({ forceUpdate: true, appVersion: '999.0.0' });
  const page = await openApp({ as: maryam, language: 'en' });
  const update = page.getByRole('button', { name: 'Update now' });
  await expect(update).toBeVisible();
  backend.set({ forceUpdate: false, appVersion: '1.0.0' });
  await update.click();
  await expect(page.getByRole('tab')).toHaveCount(5);
});
