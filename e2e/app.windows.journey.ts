import type { Page } from '@playwright/test';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, test } from './journey';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click();
const isHome = (page: Page) => expect(page.getByRole('tab')).toHaveCount(5);

test('two windows of a browser are always signed in as the same user', async ({ openApp, backend }) => {
  const first = await openApp({ as: { email: 'maryam@pelora.example', password } });
  await isHome(first);
  const second = await first.context().newPage();
  await second.goto(first.url());
  await isHome(second);

  // The second window has renewed the tokens, so the first one's are no longer valid.
  backend.expireAccessTokens();
  backend.moveClock(600);
  await press(first, 'حساب کاربری');
  await expect(first.getByText('مریم احمدی')).toBeVisible();
  // Unsaved input must not keep a signed-out window open.
  await press(first, 'بازگشت');
  await first.getByRole('tab', { name: 'فروشگاه' }).click();
  await press(first, 'فاکتور جدید');
  await press(first, 'انتخاب مشتری');
  await press(first, /^ترانه فلاح/);
  await expect(first.getByText(/^مانده قبلی/)).toBeVisible();

  await press(second, 'حساب کاربری');
  await press(second, 'خروج از حساب');
  await second.getByRole('dialog').getByRole('button', { name: 'خروج از حساب' }).click();
  await expect(first.getByRole('button', { name: 'شروع کنید' })).toBeVisible();

  let starts = 0;
  second.on('load', () => (starts += 1));
  await press(second, 'شروع کنید');
  await second.getByRole('tab', { name: 'رمز عبور' }).click();
  await second.getByRole('textbox', { name: 'ایمیل' }).fill('mahsa@pelora.example');
  await second.getByRole('textbox', { name: 'رمز عبور' }).fill(password);
  await press(second, 'ادامه');
  for (const page of [first, second]) {
    await isHome(page);
    await expect(page.getByText('آتلیه مهسا').first()).toBeVisible();
  }
  expect(starts).toBe(0);
});

test('a window that is loaded again comes back to its own business, not to that of another window', async ({
  openApp,
}) => {
  const first = await openApp({ as: { email: 'maryam@pelora.example', password } });
  await isHome(first);
  const second = await first.context().newPage();
  await second.goto(first.url());
  await isHome(second);
  await press(second, /منو/);
  await press(second, / - /);
  await press(second, 'Toranj Export');
  await expect(second.getByRole('button', { name: 'Toranj Export – منو' })).toBeVisible();

  await first.reload();
  await expect(first.getByRole('button', { name: 'قهوه‌فروشی ترنج – منو' })).toBeVisible();
  await first.getByRole('tab', { name: 'فروشگاه' }).click();
  await expect(first.getByText('INV1002')).toBeVisible();
  await second.reload();
  await expect(second.getByRole('button', { name: 'Toranj Export – منو' })).toBeVisible();
});

test('the app runs in the direction of its language, wherever that was chosen', async ({ openApp }) => {
  const first = await openApp();
  await press(first, 'شروع کنید');
  await first.getByRole('tab', { name: 'رمز عبور' }).click();
  await first.getByRole('textbox', { name: 'ایمیل' }).fill('daniel@pelora.example');
  await first.getByRole('textbox', { name: 'رمز عبور' }).fill(password);
  await press(first, 'ادامه');
  const isEnglish = async (page: Page) => {
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  };
  await isEnglish(first);

  const second = await first.context().newPage();
  await second.goto(first.url());
  await isEnglish(second);
  await press(second, /Menu/);
  await press(second, 'App settings');
  await press(second, /Language/);
  await second.getByRole('option', { name: 'فارسی' }).click();
  await press(second, 'باز کردن دوباره');
  await isHome(second);
  let starts = 0;
  first.on('load', () => (starts += 1));
  await first.reload();
  await expect(first.getByRole('tab', { name: 'خانه' })).toBeVisible();
  await expect(first.locator('html')).toHaveAttribute('dir', 'rtl');
  expect(starts).toBe(1);
});
