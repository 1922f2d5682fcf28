import type { Page } from '@playwright/test';
import { samplePassword } from '@/local-backend/sample/seed';

/** Signs in on the bank's page, which the press opens in a window of its own. */
export async function passBankPage(page: Page, press: () => Promise<void>) {
  const [bank] = await Promise.all([page.waitForEvent('popup'), press()]);
  await bank.getByLabel('Password').fill(samplePassword);
  await Promise.all([bank.waitForEvent('close'), bank.getByRole('button').click()]);
}
