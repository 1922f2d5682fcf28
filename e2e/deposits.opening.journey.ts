import { samplePassword as password } from '@/local-backend/sample/seed';
import { openBank } from './bank';
import { expect, handOn, test } from './journey';

test('a deposit is opened from the bank tab, which then shows it with its first amount', async ({ openApp }) => {
  const page = await openApp({ as: { email: 'hossein.work@pelora.example', password } });
  const { t, press, field } = handOn(page, 'fa');
  const choose = (name: RegExp) => page.getByRole('radio', { name }).last().click();
  const banner = page.getByRole('button', { name: new RegExp(t('OPEN_DEPOSIT')) });
  await openBank(page, 'fa', '0034567895');
  await page.getByRole('tab', { name: t('OPERATIONS') }).click();
  await banner.click();

  await field(t('SEARCH_BRANCH')).fill('۱۱۶');
  await choose(/\(116\)/);
  await press('APPLY_N_NEXT');
  await field(t('DEPOSIT_OPENING_AMOUNT')).fill('۵۰۰۰۰۰۰');
  await choose(/110-810/);
  await press('APPLY_N_NEXT');
  for (const question of ['CHOOSE_DEPOSIT_SIGNATURE', 'SELECT_DEPOSIT_TO_PAY_INTEREST_TO'] as const) {
    await expect(page.getByRole('heading', { name: t(question) })).toBeVisible();
    await choose(/110-810/);
    await press('APPLY_N_NEXT');
  }
  await expect(page.getByRole('heading', { name: t('SELECT_INTEREST_SETTLEMENT_DAY') })).toBeVisible();
  await press('APPLY_N_NEXT');
  await press('FINAL_CONFIRM');

  await expect(page.getByText(t('PELORA_DEPOSIT_CONGRATULATIONS'), { exact: true })).toBeVisible();
  await page.goBack();
  await page.getByRole('tab', { name: t('DEPOSITS') }).click();
  await expect(page.getByText(/116-455-1056789-\d/).first()).toBeVisible();
  await expect(page.getByText('5,000,000 ریال').first()).toBeVisible();
  await page.getByRole('tab', { name: t('OPERATIONS') }).click();
  await expect(page.getByRole('button', { name: t('CONNECTED_DEPOSITS') })).toBeVisible();
  await expect(banner).toHaveCount(0);
});
