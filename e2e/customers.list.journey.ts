import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, expectAccessible, test } from './journey';

for (const language of ['fa', 'en'] as const) {
  test(`people are found, filtered and put into order (${language})`, async ({ openApp, backend }) => {
    const t = (key: TextKey) => getTranslationFile(language)[key];
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
    const person = page.getByRole('button', { name: /0912555/ });
    const field = (name: TextKey) => page.getByRole('textbox', { name: t(name) });

    await button(t('PEOPLE')).click();
    await expect(person.first()).toContainText('ترانه فلاح');
    await expectAccessible(page);
    await button(new RegExp(`^${t('SORT_ORDER')}`)).click();
    await button(t('OLDEST')).click();
    await expect(person.first()).toContainText('کافه لمیز ونک');
    // The last one is on the third page.
    await person.first().hover();
    await expect(async () => {
      await page.mouse.wheel(0, 600);
      await expect(person.filter({ hasText: 'ترانه فلاح' })).toBeInViewport({ timeout: 200 });
    }).toPass();

    await button(t('SEARCH')).click();
    await page.getByRole('textbox').pressSequentially('کافه', { delay: 50 });
    await expect(person).toHaveCount(5);
    const searches = backend.requests('/c/business-toranj/customers').filter(({ query }) => query.fullName);
    expect(searches.map(({ query }) => query.fullName)).toEqual(['کافه']);
    await page.getByRole('tab', { name: 'مشتری‌های ثابت' }).click();
    await expect(person).toHaveCount(3);

    await button(t('filter')).click();
    await field('mobile').fill('۱۱۴۸');
    await expectAccessible(page);
    await button(t('apply')).click();
    await expect(person).toHaveCount(1);
    await expect(person).toContainText('هتل پارسه');
    await button(t('REMOVE_ALL_FILTERS')).click();
    await expect(person.first()).toContainText('کافه لمیز ونک');

    await button(t('moreActions')).click();
    await button(t('CLIENT_REPORT')).click();
    await expect(page.getByText(t('totalClientCountByCrmGroupWithNames'))).toBeVisible();
    await expectAccessible(page);
    await button(t('BACK')).click();
    await button(t('moreActions')).click();
    await button(t('peopleGroups')).click();
    await page.getByRole('tab', { name: 'تأمین‌کننده‌ها' }).click();
    await expect(page.getByRole('button', { name: 'شرکت نوآوران پویا' })).toBeVisible();
    await expectAccessible(page);
  });
}
