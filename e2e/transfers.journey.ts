import type { Page } from '@playwright/test';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { openBank } from './bank';
import { expect, handOn, test } from './journey';

const user = { email: 'maryam@pelora.example', password };

/** The user's hand on a page that leads through a transfer. */
function handOnTransfers(page: Page, language: 'fa' | 'en') {
  const hand = handOn(page, language);
  const { t, press } = hand;
  return {
    ...hand,
    openBankTab: async (tab: 'CARDS' | 'DEPOSITS') => {
      await openBank(page, language);
      await page.getByRole('tab', { name: t(tab) }).click();
    },
    chooseSaved: async (field: 'DESTINATION_IBAN' | 'DESTINATION_CARD', name: string) => {
      await press(field);
      await page.getByRole('radio', { name: new RegExp(name) }).click();
      await press('OK');
    },
  };
}

test('rent is paid to a saved IBAN, and stands in the statement with its fee', async ({ openApp, backend }) => {
  const page = await openApp({ as: user });
  const { t, press, field, openBankTab, chooseSaved } = handOnTransfers(page, 'fa');
  await openBankTab('DEPOSITS');
  await press('INTER_BANK_TRANSFER');
  await chooseSaved('DESTINATION_IBAN', 'صاحب مغازه');
  await field(t('TRANSFER_AMOUNT')).fill('۵۵۰۰۰۰۰۰');
  await press('REASON');
  await page.getByRole('radio').first().click();
  await press('next');
  await page.getByRole('radio', { name: new RegExp(t('PAYA')) }).click();
  await press('CONFIRM_N_NEXT');
  await press('RECEIVE_TICKET');
  const lastCode = () => backend.lastCode('09121234567');
  await expect.poll(lastCode).toBeTruthy();
  await field(t('SECURITY_TICKET')).fill(lastCode()!);
  await press('OK');
  await expect(page.getByText(t('TRANSACTION_SUCCESFUL'))).toBeVisible();
  await press('CLOSE');
  await page.getByRole('tab', { name: t('DEPOSITS') }).click();
  await expect(page.getByText('435,724,500 ریال')).toBeVisible();
  for (const line of [/55,000,000-.*علی رضایی/, /5,500-.*کارمزد/]) {
    await expect(page.getByRole('button', { name: line })).toBeVisible();
  }
});

test('a transfer between cards is confirmed by what is on the card and its PIN', async ({ openApp, backend }) => {
  const page = await openApp({ as: user, language: 'en', theme: 'dark' });
  const { t, press, field, openBankTab, chooseSaved } = handOnTransfers(page, 'en');
  await openBankTab('CARDS');
  await press('CARD_TO_CARD');
  await chooseSaved('DESTINATION_CARD', 'علی رضایی');
  await field(t('TRANSFER_AMOUNT')).fill('250000');
  await press('next');
  await field(t('CVV2')).fill('123');
  await press('RECEIVE_DYNAMIC_PIN');
  const lastCode = () => backend.lastCode('09121234567');
  await expect.poll(lastCode).toBeTruthy();
  await field(t('DYNAMIC_PIN')).fill(lastCode()!);
  await press('OK');
  await expect(page.getByText('6104-3374-5128-7633')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('tab', { name: t('CARDS') })).toBeVisible();
});
