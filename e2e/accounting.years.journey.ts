import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

for (const language of ['fa', 'en'] as const) {
  test(`a new year is created from the accounts of this one, and the business works in it (${language})`, async ({
    openApp,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field } = handOn(page, language);
    const openBooks = async (screen: 'FINANCIAL_YEARS' | 'CHART_OF_ACCOUNTS') => {
      await page.getByRole('tab', { name: t('accounting') }).click();
      await press(screen);
    };
    const year = language === 'fa' ? 'سال آینده' : 'Next year';

    await openBooks('FINANCIAL_YEARS');
    await press('CREATE_FINANCIAL_YEAR');
    await expect(page.getByRole('radio', { name: t('FY_COA_COPY_FROM_FY') })).toBeChecked();
    await field(t('title')).fill(year);
    for (const day of ['fromDate', 'toDate'] as const) {
      await press(day);
      await press('today');
      await press('apply');
    }
    await press('create');
    await page.getByRole('button', { name: new RegExp(`^${year}`) }).click();
    await press('CONFIRM');
    // Nothing can be done with the year in which the business works.
    await expect(page.getByRole('button', { name: `${t('moreActions')}, ${year}` })).toBeHidden();

    // After a restart.
    await page.reload();
    await openBooks('CHART_OF_ACCOUNTS');
    await expect(page.getByRole('button', { name: new RegExp(`${year}.* - ${t('ENDING_IN')}`) })).toBeVisible();
    await expect(page.getByText(t('ADD_GENERAL_TYPE'))).toBeVisible();
    await page.getByRole('tab', { name: t('COA_TAB_TEMPLATES') }).click();
    await expect(page.getByRole('button', { name: t('COA_REPLACE_APPLY') })).toBeVisible();
  });
}
