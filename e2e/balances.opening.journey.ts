import { linesOf, totalsOf } from '@/local-backend/books/vouchers';
import { defaultYearOf } from '@/local-backend/books/charts';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { businesses } from '@/local-backend/server/businesses';
import { expect, handOn, test } from './journey';

test('the opening balance is entered over a restart, and shared out between two owners', async ({ openApp }) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language: 'fa' });
  const { t, press } = handOn(page, 'fa');
  const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) }).last();
  const enter = async (kind: string, side: string, amount: string) => {
    await row(kind).click();
    await page
      .getByRole('textbox', { name: new RegExp(`^${side}`) })
      .first()
      .fill(amount);
    await press('save');
    await expect(page.getByRole('textbox')).toHaveCount(0);
  };
  const openBalance = async () => {
    await page.getByRole('tab', { name: t('accounting') }).click();
    await press('OPENING_BALANCE');
  };

  await openBalance();
  await enter(t('BANKS'), t('OPENING_DEBIT_AMOUNT'), '۶۰۰۰۰۰۰۰۰۱');
  await enter(t('ACCOUNTS_PAYABLE'), t('OPENING_CREDIT_AMOUNT'), '300000');
  await page.reload();
  await openBalance();
  await expect(page.getByRole('heading', { name: `${t('OPENING_BALANCE')} (${t('DRAFT')})` })).toBeVisible();
  await press('save');
  await press('save');
  await expect(page.getByRole('button', { name: t('edit'), exact: true })).toBeVisible();

  const shop = 'business-toranj';
  const { _id: yearId } = defaultYearOf(businesses.get(shop)!);
  const lines = linesOf(shop, yearId, (line) => line.voucherKind === 'OPENNING_BALANCE');
  const [shares, others] = [true, false].map((isShare) =>
    lines.filter(({ accountSlug }) => (accountSlug === '5101') === isShare),
  );
  const parts = shares.map(({ creditAmount, debitAmount }) => creditAmount - debitAmount);
  const whole = totalsOf(others, 'DEBIT').currentBalance;
  expect(parts.map((part) => Math.abs(part - whole * (part === parts[0] ? 0.6 : 0.4)) < 2)).toEqual([true, true]);
  expect(parts[0] + parts[1]).toBe(whole);
  // What the year before has left stands beside what was typed.
  expect(new Set(others.map(({ accountSlug }) => accountSlug)).size).toBeGreaterThan(2);
  await row(t('OWNER_S_EQUITY')).click();
  await expect(page.getByText(new RegExp(`^${parts[0].toLocaleString('en')}`))).toBeVisible();
});
