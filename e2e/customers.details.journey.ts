import type { Page } from '@playwright/test';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, test } from './journey';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click();

async function openPerson(page: Page, name: string) {
  await press(page, 'اشخاص');
  await press(page, 'جست‌وجو');
  await page.getByRole('textbox').fill(name);
  await page.getByRole('button', { name }).click();
}

test('a manager reads what a customer owes, notes something, and looks at a receipt', async ({ openApp, backend }) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password } });
  await openPerson(page, 'کافه لمیز ونک');
  await expect(page.getByText('155,489,000 ریال بدهکار')).toBeVisible();

  await page.getByRole('tab', { name: 'یادداشت‌ها' }).click();
  const note = 'شنبه زنگ بزنم';
  await page.getByRole('textbox').fill(note);
  // The note is stored, but the answer gets lost.
  backend.failNext({ method: 'POST', path: '/c/:companyId/customers/:customerId/comments', breaks: 'after' });
  await press(page, 'افزودن');
  await expect(page.getByText(note)).toHaveCount(1);
  await expect(page.getByText('مریم احمدی')).toBeVisible();
  await page.getByRole('button', { name: 'حذف یادداشت' }).first().click();
  await expect(page.getByText(note)).toHaveCount(0);
  await expect(page.getByText('سفارش بعدی را تا پایان هفته قطعی می‌کنند.')).toBeVisible();

  await page.getByRole('tab', { name: 'تراکنش‌ها' }).click();
  await page.getByRole('button', { name: 'پیوست 1', exact: true }).click();
  await expect(page.getByRole('tab', { name: 'تراکنش‌ها' })).toHaveCount(0);
  const asked = backend.requests().length;
  await press(page, 'بازگشت');
  await expect(page.getByText('155,489,000 ریال بدهکار')).toBeVisible();
  await expect
    .poll(() =>
      backend
        .requests()
        .slice(asked)
        .map(({ path }) => path.split('/')[1])
        .toSorted(),
    )
    .toEqual(['c', 'gl', 'gl', 'payment', 'reports']);
  await press(page, 'حذف پیوست 1');
  await expect(page.getByRole('button', { name: 'پیوست 1', exact: true })).toHaveCount(0);

  // People with documents can't be deleted.
  await press(page, 'حذف');
  await page.getByRole('dialog').getByRole('button', { name: 'حذف' }).click();
  await expect(page.getByText('برای این شخص سند ثبت شده است و نمی‌توان آن را حذف کرد.')).toBeVisible();
});

test('a customer without an address is invited to the club, and the address is kept', async ({ openApp, backend }) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password } });
  await openPerson(page, 'پریسا نوروزی');
  await press(page, 'دعوت به باشگاه مشتریان');
  await page.getByRole('textbox').fill('parisa۲@mail.example');
  await press(page, 'ارسال دعوت‌نامه');
  await expect(page.getByText('یک ایمیل معتبر وارد کنید.')).toBeVisible();
  await page.getByRole('textbox').fill('parisa@mail.example');
  await press(page, 'ارسال دعوت‌نامه');
  await page.getByRole('button', { name: 'اشتراک‌گذاری' }).waitFor();
  await press(page, 'بستن');
  await expect(page.getByText('parisa@mail.example')).toBeVisible();
  await expect(page.getByText('09125551777').last()).toBeVisible();
  expect(backend.requests('/customer-club-invitation/create/business-toranj')).toHaveLength(1);

  await press(page, 'بازگشت');
  await press(page, 'بیشتر');
  await press(page, 'باشگاه مشتریان');
  await expect(page.getByText('در انتظار پاسخ')).toBeVisible();
  await press(page, 'حذف parisa@mail.example');
  await expect(page.getByText('هنوز کسی دعوت نشده است.')).toBeVisible();
});
