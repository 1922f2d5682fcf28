import { samplePassword as password } from '@/local-backend/sample/seed';
import { passBankPage } from './bank';
import { expect, handOn, test } from './journey';

const business = 'business-toranj';
const granted = '110-455-1034567-1';
const current = '110-810-1034567-1';

for (const [language, theme] of [
  ['fa', 'light'],
  ['en', 'dark'],
] as const) {
  test(`a business is connected with the bank, and the accountant sees the deposit that he may (${language})`, async ({
    openApp,
    backend,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language, theme });
    const { t, press } = handOn(page, language);
    const deposit = (number: string) => page.getByRole('checkbox', { name: new RegExp(number) });

    // Disconnects the present bank account, which needs no sign-in.
    await page.getByRole('tab', { name: t('BANK') }).click();
    await press('CLOSE');
    await press('DISCONNECT_BANK_ACCOUNT');
    await press('remove');

    await passBankPage(page, () => press('BANK_OAUTH_LOGIN'));
    await deposit(current).click();
    await expect(deposit(granted)).toBeChecked();
    await press('SELECT');
    await page.getByRole('tab', { name: t('DEPOSITS') }).click();
    await expect(page.getByText(granted).last()).toBeVisible();
    // Forced, as the area behind the title takes the press.
    await page.getByText('سپرده کوتاه‌مدت پلورا').last().click({ force: true });
    await expect(page.getByText(t('DEPOSIT_INAUGRATION_DATE'))).toBeVisible();
    await press('BACK');

    await press('MANAGE_MY_BANK');
    await press('ACCESS_MANAGEMENT');
    await press('GIVE_ACCESS');
    await page
      .getByRole('button', { name: new RegExp(t('SELECT_ACCOUNTANT')) })
      .last()
      .click();
    await page.getByText('رضا کریمی').last().click();
    await deposit(granted).last().click();
    await press('GIVE_ACCESS');
    await expect(page.getByRole('checkbox')).toHaveCount(0);

    const accountant = await openApp({ as: { email: 'reza@pelora.example', password }, language, theme });
    await accountant.getByRole('tab', { name: t('BANK') }).click();
    await expect(accountant.getByText(granted).last()).toBeVisible();
    await expect(accountant.getByText(current)).toHaveCount(0);

    const signInAgain = async () => {
      // The question for the national code opens by itself.
      await expect(page.getByRole('textbox', { name: new RegExp(t('NATIONAL_CODE')) })).toBeVisible();
      await passBankPage(page, () => press('BANK_OAUTH_LOGIN'));
    };
    // After the bank has ended the session, all its data are loaded again.
    await press('BACK');
    backend.endBankSessions();
    await press('VIEW_ALL');
    await press('LOGIN_BANK_AGAIN');
    const reads = () => backend.requests('/neobank/deposits').length;
    const readsBefore = reads();
    await signInAgain();
    await expect.poll(reads).toBe(readsBefore + 1);

    // Nothing is left of the bank session after a restart, and the connection is still there.
    await page.reload();
    await page.getByRole('tab', { name: t('BANK') }).click();
    await signInAgain();
    await expect(page.getByRole('tab', { name: t('DEPOSITS') })).toBeVisible();
    expect(
      backend.requests(`/company/${business}/bank-accounts/v2`).filter(({ method }) => method === 'POST'),
    ).toHaveLength(1);
  });
}

test('who begins at the bank without a business is led on once it is made', async ({ openApp }) => {
  const page = await openApp({ as: { email: 'negar@pelora.example', password } });
  const { t, press, field } = handOn(page, 'fa');
  await page.getByRole('tab', { name: t('BANK') }).click();
  await field(t('NATIONAL_CODE')).fill('0012345679');
  await press('BANK_OAUTH_LOGIN');
  await field(t('businessName')).fill('کافه نگار');
  await passBankPage(page, () => press('APPLY'));
  await expect(page.getByRole('checkbox', { name: new RegExp(current) })).toBeVisible();
});
