import type { Page } from '@playwright/test';
import { samplePassword } from '@/local-backend/sample/seed';
import { expect, handOn } from './journey';

/** Signs in on the bank's page, which the press opens in a window of its own. */
export async function passBankPage(page: Page, press: () => Promise<void>, password = samplePassword) {
  const [bank] = await Promise.all([page.waitForEvent('popup'), press()]);
  await bank.getByLabel('Password').fill(password);
  await Promise.all([bank.waitForEvent('close'), bank.getByRole('button').click()]);
}

/** Opens the bank's tab and signs in there. The national code is asked of users who haven't given it to the app yet. */
export async function openBank(page: Page, language: 'fa' | 'en', nationalCode?: string) {
  const { t, field } = handOn(page, language);
  await page.getByRole('tab', { name: t('BANK') }).click();
  // It opens by itself, over a button of the same name.
  const dialog = page.getByRole('dialog', { name: t('BANK_OAUTH_LOGIN') });
  await expect(dialog).toBeVisible();
  if (nationalCode) await field(t('NATIONAL_CODE')).fill(nationalCode);
  await passBankPage(page, () => dialog.getByRole('button', { name: t('BANK_OAUTH_LOGIN') }).click());
}
