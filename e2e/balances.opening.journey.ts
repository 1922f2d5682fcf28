import { linesOf } from '@/local-backend/books/vouchers';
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
  await enter(t('BANKS'), t('OPENING_DEBIT_AMOUNT'), '۱۰۰۰۰۰۱');
  await enter(t('ACCOUNTS_PAYABLE'), t('OPENING_CREDIT_AMOUNT'), '300000');
  await page.reload();
  await openBalance();
  await expect(page.getByRole('heading', { name: `${t('OPENING_BALANCE')} (${t('DRAFT')})` })).toBeVisible();
  await press('save');
  await press('save');
  // Asks about the debts of the year before.
  await press('NO');
  await expect(page.getByRole('button', { name: t('edit'), exact: true })).toBeVisible();

  await row(t('OWNER_S_EQUITY')).click();
  await expect(page.getByText(/^420,001/)).toBeVisible();
  const { _id: yearId } = defaultYearOf(businesses.find(({ _id }) => _id === 'business-toranj')!);
  const shares = linesOf(
    'business-toranj',
    yearId,
    (line) => line.voucherKind === 'OPENNING_BALANCE' && line.accountSlug === '5101',
  );
  expect(shares.map(({ creditAmount }) => creditAmount)).toEqual([420_001, 280_000]);
});
