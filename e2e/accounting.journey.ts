import type { Page } from '@playwright/test';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password };
const sara = { email: 'sara@pelora.example', password };

function handOnBooks(page: Page, language: 'fa' | 'en' = 'fa') {
  const hand = handOn(page, language);
  const { t, press } = hand;
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  const openTab = () => page.getByRole('tab', { name: t('accounting'), exact: true }).click();
  return {
    ...hand,
    button,
    openTab,
    openChart: async () => {
      await openTab();
      await press('CHART_OF_ACCOUNTS');
    },
    search: async (text: string) => {
      const field = hand.field(t('search'));
      if (!(await field.isVisible())) await press('search');
      await field.fill(text);
    },
    // By a key: to click in a chart that still scrolls, Playwright slides to the next tab.
    openMenu: (code: string) => button(new RegExp(`^${t('moreActions')}, ${code} - `)).press('Enter'),
  };
}

for (const language of ['fa', 'en'] as const) {
  test(`an account is added to the chart, renamed and deleted (${language})`, async ({ openApp, backend }) => {
    const page = await openApp({ as: maryam, language });
    const { t, press, field, button, openChart, search, openMenu } = handOnBooks(page, language);
    await openChart();
    await search('۹۱۰۱');
    await openMenu('9100');
    await button(new RegExp(`^${t('ADD_ACCOUNT_SLUG_TO')} `)).click();
    await field('9108').fill(' ۹۱۲۰ ');
    await field(t('ACCOUNT_NAME')).fill('Leaflets');
    await button(t('create')).dblclick();
    // The search would have hidden it, and its type is closed without one.
    await expect(button(/^9120 - Leaflets/)).toBeInViewport();

    await openMenu('9120');
    await press('edit');
    await field(t('name')).fill('Posters');
    await press('save');
    await expect(button(/^9120 - Posters/)).toBeVisible();

    await openMenu('9120');
    await press('delete');
    await press('delete');
    await expect(page.getByText(t('DELETE_ACCOUNT_SLUG_ALERT'))).toBeHidden();
    await expect(button(/^9120 - /)).toHaveCount(0);

    await press('ADD_GENERAL_TYPE');
    await field(t('GENERAL_TYPE_NAME')).fill('Only mine');
    await press('create');
    await expect(button(/ - Only mine$/)).toBeInViewport();
    const bodies = backend
      .requests()
      .flatMap(({ method, path, body }) => (/^\/coa/.test(path) && method !== 'GET' ? [body] : []));
    const account = { debitCredit: 'DEBIT', accountType: 'ACCOUNT' };
    expect(bodies).toEqual([
      { ...account, name: 'Leaflets', slug: '9120' },
      { ...account, name: 'Posters' },
      { generalType: '5', subsidiaryType: '9000', detailedType: '9100', accountSlug: '9120' },
      { debitCredit: 'DEBIT', name: 'Only mine' },
    ]);
  });
}

test('a pin is turned once; what is in use stays, and the user learns why', async ({ openApp, backend }) => {
  const page = await openApp({ as: maryam });
  const { t, press, button, openChart, search, openMenu } = handOnBooks(page);
  await openChart();
  await openMenu('1100');
  await button(t('PIN')).dblclick();
  await expect(button(t('PIN'))).toBeHidden();
  await openMenu('1100');
  await expect(button(t('UNPIN'))).toBeVisible();
  // Built-in accounts can't be deleted.
  await expect(button(t('delete'))).toHaveCount(0);
  await press('CLOSE');

  // Last year's books have entries.
  await button(new RegExp(` - ${t('ENDING_IN')} `)).click();
  await page.locator('[aria-current=false]').last().click();
  await search('9103');
  await openMenu('9103');
  await press('delete');
  await press('delete');
  await expect(page.getByText(t('SERVER_ACCOUNT_IN_USE'))).toBeVisible();
  await press('cancel');
  await expect(button(/^9103 - /)).toBeVisible();
  expect(backend.requests().filter(({ path }) => path.startsWith('/coa/pin'))).toHaveLength(1);
});

test('an account that documents need leaves a mark until another one takes its place', async ({ openApp }) => {
  const page = await openApp({ as: maryam });
  const { t, press, button, openChart, search, openMenu } = handOnBooks(page);
  const tab = (name: string | RegExp) => page.getByRole('tab', { name, exact: true });
  const mark = tab(new RegExp(t('RED_ACCOUNTS_MISSING')));
  const sendExpensesTo = async (account: RegExp) => {
    const edit = button(`${t('edit')} ${t('GL_ROLE_DEFAULT_EXPENSE_TO')}`);
    // Waits until the page has slid in, as a click would scroll to the button and miss it.
    await expect.poll(async () => Math.abs((await edit.boundingBox())!.x - 180)).toBeLessThan(180);
    await edit.click();
    await button(new RegExp(`^${t('ACCOUNT_SLUG_LEVEL')}`)).click();
    await page.getByRole('option', { name: account }).click();
    await press('SAVE');
  };
  await openChart();
  await tab(t('COA_TAB_DEFAULTS')).click();
  await press('GL_GROUP_DEFAULTS');
  await sendExpensesTo(/\(9107\)$/);
  await expect(page.getByText(t('COA_POSTING_DEFAULT_SAVED'))).toBeVisible();

  await tab(t('COA_TAB_CHART')).click();
  await search('9107');
  await openMenu('9107');
  await press('delete');
  await expect(page.getByText(t('DELETES_DEFAULT_ACCOUNT'))).toBeVisible();
  await press('delete');
  await mark.click();
  await sendExpensesTo(/\(9101\)$/);
  await expect(mark).toHaveCount(0);
});

test('a seller is told that the books are not for them', async ({ openApp }) => {
  const page = await openApp({ as: sara });
  const { t, openTab } = handOnBooks(page);
  await openTab();
  await expect(page.getByText(t('notAuthorized'))).toBeVisible();
  await expect(page.getByText(t('CHART_OF_ACCOUNTS'))).toHaveCount(0);
});
