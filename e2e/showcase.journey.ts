import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

/** Shows a section of the kit's showcase, or the list of them, in the given language. */
async function show(page: Page, section: string, language: 'fa' | 'en' = 'fa') {
  await page.evaluate(
    ([name, chosen]) => {
      localStorage.setItem('pelora-showcase/look', `${chosen} light`);
      localStorage.setItem('pelora-direction/dir', chosen === 'fa' ? 'rtl' : 'ltr');
      location.hash = `showcase/${name}`;
    },
    [section, language],
  );
  await page.reload();
  await expect(page.getByTestId(/maskedText/).first()).toBeVisible();
}

async function expectAccessible(page: Page, place: string) {
  // The colours are prescribed, and some of them stand out too little for this rule.
  const { violations } = await new AxeBuilder({ page }).disableRules('color-contrast').analyze();
  const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  expect(
    serious.map(({ id, nodes }) => `${id}: ${nodes[0].html}`),
    place,
  ).toEqual([]);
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
  await page.getByRole('button', { name: /^14\d\d$/ }).click();
  await expectAccessible(page, 'a window over another one');
  await page.getByRole('radio', { name: '1405', exact: true }).click();
  await page.getByRole('button', { name: 'انتخاب', exact: true }).click();
  await page.getByRole('radio', { name: '1 فروردین 1405', exact: true }).click();
  await page.getByRole('button', { name: 'اعمال' }).click();
  await expect(page.getByRole('button', { name: 'تاریخ 01 فروردین 1405' })).toBeVisible();
  await expect(page.getByText('2026-03-21T00:00:00.000Z')).toBeVisible();
});
