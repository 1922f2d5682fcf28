import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password };

for (const language of ['fa', 'en'] as const) {
  test(`what is due follows the business and the picked day (${language})`, async ({ openApp }) => {
    const t = (key: TextKey) => getTranslationFile(language)[key];
    const page = await openApp(language === 'en' ? { as: maryam, language, theme: 'dark' } : {});
    const button = (name: string | RegExp) => page.getByRole('button', { name });
    const pickTomorrow = async () => {
      await button(new RegExp(t('SELECT_DATE'))).click();
      await button(t('tomorrow')).click();
      await button(t('apply')).click();
    };
    const pickedDay = page.getByRole('radio', { checked: true }).first();

    if (language === 'fa') {
      await button('شروع کنید').click();
      await page.getByRole('tab', { name: t('PASSWORD') }).click();
      await page.getByRole('textbox').first().fill(maryam.email);
      await page.getByRole('textbox').last().fill(password);
      await button('ادامه').click();
    }
    await expect(button(/NOROOZ20/)).toBeInViewport();
    await expect(page.getByText(`${t('INVOICES')}: 2`, { exact: true })).toBeVisible();
    await button(t('VIEW_CALENDAR')).click();
    await expect(page.getByText('INV1001')).toBeVisible();
    await expect(pickedDay).toBeInViewport();
    await pickTomorrow();
    await expect(page.getByText('INV1006')).toBeVisible();
    await expect(page.getByText('INV1001')).toHaveCount(0);
    await button(t('BACK')).click();

    await button(new RegExp(t('menu'))).click();
    await button(/ - /).click();
    await page.getByText('Toranj Export').click();
    await expect(page.getByText(t('NO_DUE_TODAY'))).toBeVisible();
    await button(t('VIEW_CALENDAR')).click();
    await expect(page.getByText(t('NOTHING_DUE_ON_DAY'))).toBeVisible();
    await pickTomorrow();
    await expect(page.getByText('TX1001')).toBeVisible();
    await expect(pickedDay).toBeInViewport();
  });
}
