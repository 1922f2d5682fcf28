import { readFile } from 'node:fs/promises';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

test('a year is closed, and its closing voucher can be read and handed on', async ({ openApp }) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language: 'fa' });
  const { t, press } = handOn(page, 'fa');
  const chooseYear = async () => {
    await page.getByRole('button', { name: /۱۴۰۵/ }).last().click();
    await page.getByRole('button', { name: /۱۴۰۴/ }).last().click();
  };
  const closeStep = async (name: string) => {
    await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
    await press('OK');
  };
  await page.getByRole('tab', { name: t('accounting'), exact: true }).click();
  await press('CLOSING_BALANCE');
  await chooseYear();
  await closeStep(t('CLOSE_TEMPORARY_ACCOUNTS'));
  await expect(page.getByText(t('HAS_CLOSED_TEMPORARY_ACCOUNTS'))).toBeVisible();
  await closeStep(t('CLOSE_BALANCE_SHEET'));
  const title = await page.getByText(new RegExp(`^#\\d+ - ${t('CLOSING_BALANCE')}`)).innerText();
  const number = /\d+/.exec(title)![0];
  await press('BACK');

  await press('JOURNAL_LEDGER');
  await chooseYear();
  await page.getByRole('button', { name: `${t('moreActions')}, ${t('VOUCHER')} ${number}`, exact: true }).click();
  await press('details');
  const form = page.frameLocator('iframe');
  await expect(form.locator('.total')).toContainText(t('SUM'));
  const [debit, credit] = await form.locator('.total .amount').allInnerTexts();
  expect([credit, debit]).toEqual([debit, expect.stringMatching(/\d{3},000$/)]);
  const saved = page.waitForEvent('download');
  await press('PDF');
  const file = await readFile(await (await saved).path());
  expect([file.subarray(0, 5).toString(), file.length > 20_000]).toEqual(['%PDF-', true]);
});
