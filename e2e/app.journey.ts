import { samplePassword } from '@/local-backend/sample/seed';
import { users } from '@/local-backend/server/users';
import { expect, handOn, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password: samplePassword };

for (const language of ['fa', 'en'] as const) {
  test(`a session leads home, outlives a reload, and every tab opens (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: maryam, language });
    const tabs = page.getByRole('tab');
    await expect(tabs).toHaveCount(5);
    await page.reload();
    await expect(tabs).toHaveCount(5);

    // The first tab is on the right in Persian, and on the left in English.
    const [first, last] = [await tabs.first().boundingBox(), await tabs.last().boundingBox()];
    expect(first!.x > last!.x).toBe(language === 'fa');
    // The bank's tab opens its sign-in by itself.
    await page.addLocatorHandler(page.getByRole('dialog'), async (dialog) => {
      // On a busy machine the window can be seen a moment before it hears the key, and the click would wait for ever.
      await expect(async () => {
        await page.keyboard.press('Escape');
        await expect(dialog).toBeHidden({ timeout: 1000 });
      }).toPass();
      // A press right after a window has closed is ignored.
      await page.waitForTimeout(500);
    });
    // By their names, since the pages bring tabs of their own.
    for (const name of ['dashboard', 'SHOP', 'BANK', 'IPG', 'accounting'] as const) {
      const tab = page.getByRole('tab', { name: handOn(page, language).t(name), exact: true });
      // The bank's window may open just before the click, which then only closes it.
      await expect(async () => {
        await tab.click();
        await expect(tab).toHaveAttribute('aria-selected', 'true', { timeout: 2000 });
      }).toPass();
    }
    // The browser's back button stays in the app while there is a screen to go back to.
    await page.goBack();
    await expect(tabs.first()).toHaveAttribute('aria-selected', 'true');
    // Pages of other tabs stay drawn behind it, and the keyboard must not get into them.
    await tabs.first().press('Shift+Tab');
    await expect(page.locator('[aria-hidden="true"] :focus')).toHaveCount(0);
  });
}

test('whoever comes back to a list goes on with the keyboard where they were', async ({ openApp }) => {
  const page = await openApp({ as: maryam });
  const { press, t } = handOn(page, 'fa');
  await press('PEOPLE');
  const person = page.getByRole('button', { name: /^هایپر سبز/ });
  await person.focus();
  await page.keyboard.press('Enter');
  await expect(person).toBeHidden();
  await page.goBack();
  await expect(person).toBeFocused();
  await page.goBack();

  // The same from a menu, which has closed by then.
  await press('CHECK_MANAGEMENT');
  // One that can still change its status: the menu before the word that says so.
  const menu = page.locator(
    `xpath=(//*[text()="${t('ISSUED')}"])[1]/preceding::*[starts-with(@aria-label, "${t('moreActions')}")][1]`,
  );
  await menu.focus();
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: t('SELECT_CHECK_STATUS') }).press('Enter');
  const dialog = page.getByRole('dialog', { name: t('SELECT_CHECK_STATUS') });
  // From the first control back to the last, which is a group of choices.
  await dialog.getByRole('button').first().press('Shift+Tab');
  await page.keyboard.press('Shift+Tab');
  await expect(dialog.getByRole('radio', { checked: true })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();
});

test('a row of many cards is one stop for the keyboard, in which the arrows move', async ({ openApp }) => {
  const page = await openApp({ as: maryam });
  const { t } = handOn(page, 'fa');
  await page.getByRole('tab', { name: t('SHOP'), exact: true }).click();
  const cards = page.getByRole('toolbar').getByRole('button');
  await cards.first().press('ArrowLeft');
  await expect(cards.nth(1)).toBeFocused();
  await cards.first().press('Tab');
  await expect(page.getByRole('button', { name: t('NEW_INVOICE'), exact: true })).toBeFocused();
});

test('a language chosen on another device changes the texts, and the app starts again for its layout', async ({
  openApp,
}) => {
  const page = await openApp({ as: maryam });
  const home = (name: string) => expect(page.getByRole('tab', { name, exact: true })).toBeVisible();
  await home('خانه');
  users.put({ _id: 'user-maryam' }, { lang: 'en' });
  await page.reload();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await home('Home');
});

test('what got into the page as text or markup runs no script', async ({ openApp }) => {
  const first = await openApp();
  // In a new window, as the first one reports refused scripts as errors.
  const page = await first.context().newPage();
  await page.goto(first.url());
  await expect(page.getByRole('button').first()).toBeVisible();
  const refused = page.evaluate(
    () =>
      new Promise((resolve) => {
        const found: string[] = [];
        addEventListener('securitypolicyviolation', ({ effectiveDirective }) => {
          if (found.push(effectiveDirective) === 2) resolve(found.toSorted());
        });
        const script = document.createElement('script');
        script.textContent = 'document.title = "taken"';
        document.body.append(script);
        document.body.insertAdjacentHTML('beforeend', `<img alt="" src="none" onerror="document.title = 'taken'">`);
      }),
  );
  expect(await refused).toEqual(['script-src-attr', 'script-src-elem']);
  expect(await page.title()).not.toBe('taken');
});

test('a browser’s translator leaves the page as it is, on which a form could not go on otherwise', async ({
  openApp,
}) => {
  const page = await openApp({ as: maryam });
  const { press, startingWith, t } = handOn(page, 'fa');
  await press('ITEMS');
  await press('NEW_ITEM');
  await startingWith('کالا جنسی').click();
  const price = page.getByRole('textbox', { name: t('SELLING_PRICE_PER_UNIT') });
  await expect(price).toBeVisible();
  await page.evaluate(() => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const found: Text[] = [];
    while (texts.nextNode()) found.push(texts.currentNode as Text);
    for (const text of found.filter(({ parentElement }) => parentElement!.translate)) {
      const translated = document.createElement('font');
      translated.textContent = text.data;
      text.replaceWith(translated);
    }
  });
  await price.fill('125000');
  await price.blur();
  await expect(price).toHaveValue('125,000');
});

test('without the backend the right gate shows, and the app recovers when it is back', async ({ openApp, backend }) => {
  backend.set({ flags: { 'should-check-internet-status': true } });
  const page = await openApp({ as: maryam });
  await expect(page.getByRole('tab')).toHaveCount(5);
  // The last start has stored the flag.
  backend.failNext({ path: '/', status: 503, text: 'down' });
  await page.reload();
  await expect(page.getByText('ارتباط با پلورا برقرار نشد')).toBeVisible();
  // The app doesn't reload before the network is back.
  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'تلاش دوباره' }).click();
  await expect(page.getByText('در انتظار اتصال به اینترنت')).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByRole('tab')).toHaveCount(5);
});

test('home shows what the last start knew while the answers are on their way; all else waits for them', async ({
  openApp,
  backend,
}) => {
  const page = await openApp({ as: maryam });
  await expect(page.getByRole('button', { name: /^قهوه‌فروشی ترنج/ })).toBeVisible();
  backend.failNext({ path: '/auth/refresh-tokens', delayMs: 6000 });
  backend.clearRequests();
  await page.reload();
  await expect(page.getByRole('button', { name: /^قهوه‌فروشی ترنج/ })).toBeVisible();
  await page.getByRole('button', { name: 'حساب کاربری' }).click();
  await expect(page.getByText('در انتظار اتصال به اینترنت')).toBeVisible();
  expect(backend.requests('/auth/refresh-tokens')).toEqual([]);
  await expect(page.getByText('مریم احمدی')).toBeVisible();
});

test('a dark app is dark before its scripts have come, and shows that it waits for the code of home', async ({
  openApp,
}) => {
  const page = await openApp({ as: maryam, theme: 'dark' });
  const tabs = page.getByRole('tab');
  await expect(tabs).toHaveCount(5);
  /** Keeps a script back until the returned function is called. */
  const hold = async (script: RegExp) => {
    let send = () => {};
    const sent = new Promise<void>((resolve) => (send = resolve));
    await page.route(script, (route) => sent.then(() => route.continue()));
    return send;
  };
  const [sendStart, sendHome] = [await hold(/\/entry-/), await hold(/\/Root-/)];
  await page.reload({ waitUntil: 'commit' });
  await expect(page.locator('html')).toHaveCSS('background-color', 'rgb(11, 12, 15)');
  sendStart();
  await expect(page.getByRole('progressbar')).toBeVisible();
  sendHome();
  await expect(tabs).toHaveCount(5);
});

test('an area that is opened without a network comes when the network is back', async ({ openApp }) => {
  const page = await openApp({ as: maryam });
  const bank = page.getByRole('tab', { name: 'بانک' });
  await expect(bank).toBeVisible();
  await page.context().setOffline(true);
  await bank.click();
  const waiting = page.getByText('در انتظار اتصال به اینترنت');
  await expect(waiting).toBeVisible();
  await page.context().setOffline(false);
  await expect(waiting).toBeHidden();
  await expect(page.getByRole('button', { name: 'تلاش دوباره' })).toBeHidden();
});
