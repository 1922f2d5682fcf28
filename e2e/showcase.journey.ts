import type { Page } from '@playwright/test';
import { expect, expectAccessible, test } from './journey';

/** Shows a section of the kit's showcase, or the list of them, in the given language. */
async function show(page: Page, section: string, language: 'fa' | 'en' = 'fa') {
  await page.evaluate(
    ([name, chosen]) => {
      localStorage.setItem('pelora-showcase/look', `${chosen} light`);
      localStorage.setItem('pelora-direction/dir', chosen === 'fa' ? 'rtl' : 'ltr');
      history.replaceState(null, '', `#showcase/${name}`);
    },
    [section, language],
  );
  await page.reload();
  // The first text is the way back, which doesn't wait for its section.
  await expect(page.getByTestId(/maskedText/).nth(1)).toBeVisible();
}

for (const language of ['fa', 'en'] as const) {
  test(`every section of the showcase opens and can be used by everybody (${language})`, async ({ openApp }) => {
    test.slow();
    const page = await openApp({ path: '#showcase' });
    await show(page, '', language);
    const sections = await page.getByRole('link').allInnerTexts();
    expect(sections.length).toBeGreaterThan(10);
    for (const section of sections) {
      await show(page, section, language);
      await expectAccessible(page, section);
    }
  });
}

test('the showcase opens in a running app, and its groups and the browser lead back', async ({ openApp }) => {
  const page = await openApp();
  const start = page.getByRole('button', { name: 'شروع کنید' });
  await expect(start).toBeVisible();
  await page.goto(`${page.url()}#showcase`);
  await page.getByRole('link', { name: 'buttons' }).click();
  await expect(page.getByText('PrimaryButton')).toBeVisible();
  await page.getByRole('link').first().click();
  await expect(page.getByRole('link', { name: 'buttons' })).toBeVisible();
  await page.evaluate(() => history.go(-3));
  await expect(start).toBeVisible();
});

test('an amount typed in Persian digits is grouped and read back in words', async ({ openApp }) => {
  const page = await openApp({ path: '#showcase' });
  await show(page, 'amounts');
  const price = page.getByRole('textbox', { name: 'قیمت واحد' }).first();
  await price.pressSequentially('۱۲۳۴۵۰');
  await expect(price).toHaveValue('123,450');
  await expect(page.getByText('دوازده هزار و سیصد و چهل و پنج تومان')).toBeVisible();
});

test('1 Farvardin picked in Tehran is that very day, there and in UTC', async ({ openApp }) => {
  const page = await openApp({ path: '#showcase' });
  await show(page, 'dates');
  await page.getByRole('button', { name: 'تاریخ', exact: true }).click();
  const year = page.getByRole('button', { name: /^14\d\d$/ });
  for (const [chooser, choice] of [
    [year, '1405'],
    // The month stands before it.
    [year.locator('xpath=preceding-sibling::*[1]'), 'فروردین'],
  ] as const) {
    await chooser.click();
    await expectAccessible(page, 'a window over another one');
    await page.getByRole('radio', { name: choice, exact: true }).click();
    await page.getByRole('button', { name: 'انتخاب', exact: true }).click();
  }
  await page.getByRole('radio', { name: '1 فروردین 1405', exact: true }).click();
  await page.getByRole('button', { name: 'اعمال' }).click();
  await expect(page.getByRole('button', { name: 'تاریخ 01 فروردین 1405' })).toBeVisible();
  await expect(page.getByText('2026-03-21T12:00:00.000Z')).toBeVisible();
});

test('the keyboard alone picks a day: the days are one Tab stop, in which the arrows move', async ({ openApp }) => {
  const page = await openApp({ path: '#showcase' });
  await show(page, 'dates');
  const focused = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label'));
  await page.getByRole('button', { name: 'تاریخ', exact: true }).press('Enter');
  await page.getByRole('button', { name: 'ماه بعد' }).press('Tab');
  const today = await focused();
  await page.keyboard.press('Space');
  await expect(page.getByRole('radio', { checked: true })).toHaveAccessibleName(today!);
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'انصراف' })).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  // A week on, or back where the month ends, and the next day lies on the left.
  const toWeek = Number.parseInt(today!, 10) < 20 ? 7 : -7;
  await page.keyboard.press(toWeek > 0 ? 'ArrowDown' : 'ArrowUp');
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('Space');
  const picked = today!.replace(/^\d+/, (day) => String(Number(day) + toWeek + 1));
  await expect(page.getByRole('radio', { checked: true })).toHaveAccessibleName(picked);

  const year = page.getByRole('button', { name: /^14\d\d$/ });
  const shown = Number(await year.innerText());
  await year.press('Enter');
  const years = page.getByRole('dialog', { name: 'انتخاب سال' });
  await years.press('Tab');
  await page.keyboard.press('ArrowUp');
  await expect(years.getByRole('radio', { name: String(shown - 5), exact: true })).toBeFocused();
});

test('numbers bear input methods, deletions at a separator, and being typed over', async ({ openApp }) => {
  const page = await openApp({ path: '#showcase' });
  await show(page, 'amounts');
  const price = page.getByRole('textbox', { name: 'قیمت واحد' }).first();
  await price.focus();
  const browser = await page.context().newCDPSession(page);
  for (const text of ['۱', '۱۲', '۱۲۳', '۱۲۳۴']) {
    await browser.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  }
  await browser.send('Input.insertText', { text: '۱۲۳۴' });
  await expect(price).toHaveValue('1,234');
  await page.keyboard.press('Home');
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Delete');
  await page.keyboard.press('Delete');
  await expect(price).toHaveValue('14');

  await show(page, 'dates');
  await page.getByRole('textbox', { name: 'تاریخ تولد سال' }).click();
  await page.keyboard.type('13651120', { delay: 30 });
  await expect(page.getByText('1365-11-20')).toBeVisible();
});

test('what is searched or filled in stays above the keyboard of a phone', async ({ openApp }) => {
  const page = await openApp({ path: '#showcase' });
  const [phone, withKeyboard] = [740, 300].map((height) => ({ width: 360, height }));
  await show(page, 'selectors');
  await page.getByRole('button', { name: 'شعبه شعبه 501' }).click();
  await page.setViewportSize(withKeyboard);
  await page.getByRole('textbox', { name: 'جست‌وجوی شعبه' }).fill('9');
  await expect(page.getByRole('option', { name: 'شعبه 9', exact: true })).toBeInViewport({ ratio: 1 });

  await page.setViewportSize(phone);
  await show(page, 'modals');
  await page.getByRole('button', { name: 'sheet', exact: true }).click();
  await page.setViewportSize(withKeyboard);
  await page.getByRole('button', { name: 'ذخیره' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a swipe leads to the next tab, whose neighbours no key can reach', async ({ openApp }) => {
  const page = await openApp({ path: '#showcase' });
  await show(page, 'tabs');
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 500 }] });
  await touch('touchStart', 40);
  for (let x = 60; x <= 320; x += 20) await touch('touchMove', x);
  await touch('touchEnd');
  await expect(page.getByRole('tab', { name: 'سپرده‌ها' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: 'سپرده‌ها' }).press('Tab');
  await expect(page.getByRole('button', { name: 'Deposits *' })).toBeFocused();
  await expect(page.getByRole('button', { name: 'Cards' })).toHaveCount(0);
});
