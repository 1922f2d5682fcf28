import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

const deposit = '110-810-1034567-1';
const samples = join(__dirname, '../local-backend/sample/batches');

/** Signs in at the bank and chooses a kind of group transfer, as they are listed. */
async function openGroups(page: Page, { t, press }: ReturnType<typeof handOn>, kind: number) {
  await page.getByRole('tab', { name: t('BANK') }).click();
  const [bank] = await Promise.all([page.waitForEvent('popup'), press('BANK_OAUTH_LOGIN')]);
  await bank.getByLabel('Password').fill(password);
  await Promise.all([bank.waitForEvent('close'), bank.getByRole('button').click()]);
  await page.getByRole('tab', { name: t('OPERATIONS') }).click();
  await press('GROUP_TRANSFER');
  await page.getByRole('dialog').getByRole('button').nth(kind).click();
}
