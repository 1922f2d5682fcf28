import { samplePassword } from '../local-backend/seed';
import { expect, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password: samplePassword };

test('what is due today follows the business, and the calendar shows tomorrow', async ({ openApp }) => {
  const page = await openApp({ as: maryam });
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await expect(page.getByText('فاکتورها: 3')).toBeVisible();
  await button('مشاهده تقویم').click();
  await expect(page.getByText('INV1001')).toBeVisible();
  await expect(page.getByRole('radio', { checked: true }).first()).toBeInViewport();
  await button('بازگشت').click();

  await button(/منو/).click();
  await button(/قهوه‌فروشی ترنج - /).click();
  await page.getByText('Toranj Export').click();
  await expect(page.getByText('امروز سررسیدی ندارید')).toBeVisible();

  await button('مشاهده تقویم').click();
  await expect(page.getByText('این روز سررسیدی ندارد')).toBeVisible();
  await button(/انتخاب تاریخ/).click();
  await button('فردا').click();
  await button('اعمال').click();
  await expect(page.getByText('TX1001')).toBeVisible();
  await expect(page.getByRole('radio', { checked: true }).first()).toBeInViewport();
});
