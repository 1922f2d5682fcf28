import { samplePassword as password } from '@/local-backend/sample/seed';
import { openBank } from './bank';
import { expect, handOn, test } from './journey';

const current = /110-810-1034567-1/;

for (const [language, theme] of [
  ['fa', 'light'],
  ['en', 'dark'],
] as const) {
  test(`the owner has an SMS sent at each transaction, and gets a prize (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language, theme });
    const { t, press } = handOn(page, language);
    await openBank(page, language);

    await press('ENABLE_SMS');
    const deposit = page.getByRole('radio', { name: current });
    await expect(deposit).toContainText('5,400,000,000');
    await deposit.click();
    await press('ENABLE_SMS');
    await expect(page.getByText(t('SMS_RECEIVE_ENABLED'))).toBeVisible();
    await expect(page.getByRole('button', { name: t('CONNECTED_DEPOSITS') })).toBeVisible();
    await expect(page.getByRole('button', { name: t('ENABLE_SMS') })).toHaveCount(0);
    // The fee was taken from the deposit.
    await page.getByRole('tab', { name: t('DEPOSITS') }).click();
    await expect(page.getByText(/5,399,610,000/).last()).toBeVisible();

    await press('BANK_CAMPAIGN');
    await press('CLAIM_INVITER_PRIZE');
    await expect(page.getByText(/400,000 تومان/)).toBeVisible();
  });
}
