import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

test('who needs help finds a guide, the rules and the support team from the menu', async ({ openApp }) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, theme: 'dark' });
  const { t, press } = handOn(page, 'fa');
  await page.getByRole('button', { name: /منو/ }).click();
  await press('support');
  await page.getByPlaceholder(t('search')).fill('فاكتور');
  await press('GUIDE_FIRST_INVOICE');
  await expect(page.frameLocator('iframe').getByText('guides/first-invoice')).toBeVisible();
  await press('CLOSE');
  await expect(page.getByPlaceholder(t('search'))).toHaveValue('فاكتور');
  await page.getByRole('tab', { name: t('safetyNPrivacy') }).click();
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'قوانین پلورا' })).toBeVisible();
  await press('CHAT_WITH_SUPPORT');
  const chat = page.frameLocator(`iframe[title="${t('CHAT_WITH_SUPPORT')}"]`);
  await chat.getByRole('textbox').fill('سلام');
  await chat.getByRole('button').click();
  await expect(chat.getByText('سلام')).toBeVisible();
  await press('BACK');
  await expect(page.getByRole('tab', { name: t('safetyNPrivacy') })).toBeVisible();
});
