import { chartOf, defaultYearOf, yearsOf } from '@/local-backend/books/charts';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { businesses } from '@/local-backend/server/businesses';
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
    const shop = () => businesses.find(({ _id }) => _id === 'business-toranj')!;
    const { title: thisYear } = defaultYearOf(shop());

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
    // The year in which the business works has no menu.
    await expect(page.getByRole('button', { name: `${t('moreActions')}, ${thisYear}` })).toBeVisible();
    await expect(page.getByRole('button', { name: `${t('moreActions')}, ${year}` })).toBeHidden();

    // The same after a restart.
    await page.reload();
    await openBooks('CHART_OF_ACCOUNTS');
    await expect(page.getByRole('button', { name: new RegExp(`${year}.* - ${t('ENDING_IN')}`) })).toBeVisible();
    await press('ADD_GENERAL_TYPE');
    await field(t('GENERAL_TYPE_NAME')).fill('Only here');
    await press('create');
    const yearsWithGroup = () =>
      yearsOf(shop()).filter(({ _id }) => chartOf('business-toranj', _id).some(({ name }) => name === 'Only here'));
    await expect.poll(() => yearsWithGroup().map(({ title }) => title)).toEqual([year]);

    await page.getByRole('tab', { name: t('COA_TAB_TEMPLATES') }).click();
    await expect(page.getByRole('button', { name: t('COA_REPLACE_APPLY') })).toBeVisible();
  });
}
