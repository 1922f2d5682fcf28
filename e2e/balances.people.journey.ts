import { jalaliYear } from '@/local-backend/sample/jalaliYear';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password };

test('a partner’s account leads through its postings to a voucher', async ({ openApp }) => {
  const page = await openApp({ as: maryam, language: 'fa' });
  const { t, press, field } = handOn(page, 'fa');
  const name = 'امیرحسین کیانی';
  await page.getByRole('tab', { name: t('accounting') }).click();
  await press('PEOPLE_ACCOUNT_LIST');
  await press('SEARCH');
  await field(t('name')).fill('کیانی');
  await press('apply');
  await page.getByRole('button', { name: new RegExp(name) }).click();

  // The year before has three accounts.
  await page.getByRole('button', { name: /سال مالی/ }).click();
  await page.getByRole('button', { name: jalaliYear(1).title, exact: true }).click();
  const balances = page.getByRole('button', { name: new RegExp(t('CREDIT_FLOW')) });
  await expect(balances).toHaveCount(3);
  await balances.filter({ hasText: `${t('REMAINING_DEBIT')}3,000,000 ریال` }).click();

  // The first of the year's 23 postings comes with the third page.
  const purchase = page.getByRole('button', { name: `${t('details')}, ${t('VOUCHER')} 9`, exact: true });
  await expect(async () => {
    await page.mouse.move(180, 500);
    await page.mouse.wheel(0, 3000);
    await expect(purchase).toBeInViewport({ timeout: 300 });
  }).toPass();
  await purchase.click();
  await expect(page.getByText(new RegExp(`^${t('VOUCHER_DETAILS')} 9 `))).toBeVisible();
});
