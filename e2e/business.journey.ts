import type { Page } from '@playwright/test';
import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password };
const shop = 'business-toranj';

/** The user's hand on a page in one language. */
function handOn(page: Page, language: 'fa' | 'en' = 'fa') {
  const t = (key: TextKey) => getTranslationFile(language)[key];
  const button = (key: TextKey) => page.getByRole('button', { name: t(key), exact: true });
  return {
    t,
    button,
    openMenu: () => page.getByRole('button', { name: language === 'fa' ? /منو/ : /menu/i }).click(),
    /** The name and role at the head of the menu, which unfold the list of businesses. */
    unfoldBusinesses: () => page.getByRole('button', { name: / - / }).click(),
  };
}

for (const language of ['fa', 'en'] as const) {
  test(`an owner creates a further business by a double press, and goes on in it (${language})`, async ({
    openApp,
    backend,
  }) => {
    const page = await openApp({ as: maryam, language });
    const { t, button, openMenu, unfoldBusinesses } = handOn(page, language);
    await openMenu();
    await unfoldBusinesses();
    await button('NEW_BUSINESS').click();
    const dialog = page.getByRole('dialog');
    await dialog.getByRole('textbox').fill('گالری مریم');
    await dialog.getByRole('button', { name: t('BUSINESS_TYPE') }).click();
    await page.getByText(t('TOURISM')).click();
    await dialog.getByRole('button', { name: t('APPLY') }).dblclick();
    await expect(dialog).toBeHidden();
    expect(backend.requests('/company/create').map(({ body }) => body)).toEqual([
      expect.objectContaining({ name: 'گالری مریم', industry: 'TOURISM' }),
    ]);
    await openMenu();
    await expect(page.getByRole('button', { name: `گالری مریم - ${t('MANAGER')}` })).toBeVisible();
  });
}

test('a switch leaves nothing of the old business on any screen, even when its answers come late', async ({
  openApp,
  backend,
}) => {
  const late = [
    `/company/detail/${shop}`,
    `/company-user-request/list-current-user/${shop}`,
    `/company-user-request/list/${shop}`,
    `/invoice-history/all/${shop}`,
  ];
  for (const path of late) backend.failNext({ path, delayMs: 6000 });
  backend.failNext({ path: '/reports/due-dates/:companyId/:day/counts', delayMs: 6000 });
  const page = await openApp({ as: maryam });
  const { t, button, openMenu, unfoldBusinesses } = handOn(page);
  const open = async (entry: TextKey) => {
    await openMenu();
    await button(entry).last().click();
  };
  for (const entry of ['TEAM_MANAGEMENT', 'ACTIVITIES', 'BUSINESS_MANAGEMENT'] as const) {
    await open(entry);
    await button('BACK').click();
  }
  await openMenu();
  await unfoldBusinesses();
  await page.getByText('Toranj Export').click();

  /** Waits for what the new business has to show, and looks for what only the old one has. */
  const isClean = async (text: string) => {
    await expect(page.getByText(text).last()).toBeVisible();
    const shown = await page.locator('body').innerText();
    expect(shown).not.toMatch(/قهوه‌فروشی|سارا محمدی|INV|کریم‌خان|accounting@office/);
  };
  await open('TEAM_MANAGEMENT');
  await isClean('Daniel Weber');
  await expect.poll(() => late.filter((path) => backend.requests(path).length > 0)).toEqual(late);
  await isClean('Daniel Weber');
  await button('BACK').click();
  await isClean(t('NO_DUE_TODAY'));
  await open('ACTIVITIES');
  await isClean('TX1001');
  await button('BACK').click();
  await open('BUSINESS_MANAGEMENT');
  await button('BUSINESS_INFORMATION').click();
  await isClean('Speicherstadt');
  await button('BACK').click();
  await button('BUSINESS_SETTINGS').click();
  await isClean('TX');
});

test('a sheet that saves stays and takes no input, and the setting after it keeps what it saved', async ({
  openApp,
  backend,
}) => {
  const page = await openApp({ as: maryam });
  const { t, button, openMenu } = handOn(page);
  const openSettings = async () => {
    await openMenu();
    await button('BUSINESS_MANAGEMENT').last().click();
    await button('BUSINESS_SETTINGS').click();
  };
  await openSettings();
  backend.failNext({ path: `/company/settings/${shop}`, method: 'PUT', delayMs: 1500 });
  await page.getByText(t('ESTIMATE'), { exact: true }).click();
  await page.getByRole('textbox', { name: t('NUMBER_PREFIX') }).fill('Q-');
  await button('save').click();
  await page.mouse.click(180, 20);
  await page.keyboard.press('Tab');
  await page.keyboard.type('9');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('textbox', { name: t('NUMBER_PREFIX') })).toHaveValue('Q-');
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByText(t('numberFormat')).click();
  await page.getByRole('radio').last().click();
  await button('save').last().click();
  // Waits for the save: a window that is still opening doesn't count as a dialog, so its absence proves nothing.
  const writes = () => backend.requests(`/company/settings/${shop}`).filter(({ method }) => method === 'PUT');
  await expect.poll(() => writes().length).toBe(2);

  await page.reload();
  await openSettings();
  await expect(page.getByText('Q-')).toBeVisible();
  await expect(page.getByText(/1\s000\s000,00/)).toBeVisible();
});

test('the activity log goes on where a page failed, without asking for it again and again', async ({
  openApp,
  backend,
}) => {
  const log = `/invoice-history/all/${shop}`;
  const page = await openApp({ as: maryam });
  const { t, button, openMenu } = handOn(page);
  await openMenu();
  await button('ACTIVITIES').click();
  await expect(page.getByRole('tab', { name: `${t('INVOICE')} 23` })).toBeVisible();
  backend.failNext({ path: log, times: 9, body: { success: false, status: 404 } });
  const scroll = async () => {
    await page.mouse.move(180, 500);
    await page.mouse.wheel(0, 3000);
  };
  await scroll();
  await button('RETRY').scrollIntoViewIfNeeded();
  await scroll();
  expect(backend.requests(log).map(({ query }) => query.page)).toEqual(['0', '1']);
  backend.clearFaults();
  await button('RETRY').click();
  await expect(async () => {
    await scroll();
    expect(backend.requests(log).map(({ query }) => query.page)).toEqual(['0', '1', '1', '2']);
  }).toPass();
});
