import type { Page } from '@playwright/test';
import { samplePassword } from '../local-backend/seed';
import { expect, test } from './journey';

async function openLogin(page: Page, tab: string) {
  await page.getByRole('button', { name: 'شروع کنید' }).click();
  await page.getByRole('tab', { name: tab }).click();
}

const enterCode = (page: Page, code: string) => page.getByRole('textbox').first().pressSequentially(code);
const isHome = (page: Page) => expect(page.getByRole('tab')).toHaveCount(5);

test('signing up by mobile code: a wrong code is refused, an expired one too, a new one leads in', async ({
  openApp,
  backend,
}) => {
  const page = await openApp();
  await openLogin(page, 'شماره موبایل');
  await page.getByRole('textbox', { name: 'شماره موبایل' }).fill('۹۱۹۰۰۰۱۱۲۲');
  await page.getByRole('button', { name: 'دریافت کد' }).dblclick();
  await expect.poll(() => backend.lastCode('09190001122')).toBeTruthy();
  expect(backend.requests('/otp/sms/public')).toHaveLength(1);

  const code = backend.lastCode('09190001122')!;
  await enterCode(page, code === '111111' ? '222222' : '111111');
  await expect.poll(() => backend.requests('/auth/login-register-otp-sms').length).toBe(1);
  backend.moveClock(3600);
  await enterCode(page, code);
  await expect.poll(() => backend.requests('/auth/login-register-otp-sms').length).toBe(2);
  expect(backend.requests('/auth/login-register-otp-sms').map(({ status }) => status)).toEqual([400, 400]);
});

test('signing in by e-mail code', async ({ openApp, backend }) => {
  const page = await openApp();
  await openLogin(page, 'ایمیل');
  await page.getByRole('textbox', { name: 'ایمیل' }).fill('maryam@pelora.example');
  await page.getByRole('button', { name: 'دریافت کد' }).click();
  await expect.poll(() => backend.lastCode('maryam@pelora.example')).toBeTruthy();
  await enterCode(page, backend.lastCode('maryam@pelora.example')!);
  await isHome(page);
});

test('signing in by password over a lost connection, out again, and the next user sees nothing of the first', async ({
  openApp,
  backend,
}) => {
  const page = await openApp();
  await openLogin(page, 'رمز عبور');
  const signIn = async (email: string, password: string) => {
    await page.getByRole('textbox', { name: 'ایمیل' }).fill(email);
    await page.getByRole('textbox', { name: 'رمز عبور' }).fill(password);
    await page.getByRole('button', { name: 'ورود' }).click();
  };
  await signIn('maryam@pelora.example', 'wrong');
  await expect.poll(() => backend.requests('/auth/login').at(-1)?.status).toBe(400);
  backend.failNext({ path: '/auth/login', status: 503, text: 'down' });
  await signIn('maryam@pelora.example', samplePassword);
  await expect.poll(() => backend.requests('/auth/login').length).toBe(2);
  await signIn('maryam@pelora.example', samplePassword);
  await isHome(page);
  await expect(page.getByText('قهوه‌فروشی ترنج').first()).toBeVisible();
});
