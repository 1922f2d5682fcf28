import { AxeBuilder } from '@axe-core/playwright';
import { chromium, expect, test as base, type Browser, type Page } from '@playwright/test';
import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { samplePassword } from '@/local-backend/sample/seed';
import { startBackend, type Backend } from '@/local-backend/startBackend';
import { findChromium, shamCamera } from '@/testing/findChromium';
import { openPhone, RAW_KEY, type PhoneOptions } from '@/testing/openPhone';
import { serveApp } from '@/testing/serveApp';

interface Fixtures {
  backend: Backend;
  /** Opens the app as on a phone; with credentials the user is signed in already. */
  openApp: (options?: PhoneOptions) => Promise<Page>;
}

/** A journey has a backend with fresh sample data for itself, and fails on any error that the page reports. */
export const test = base.extend<Fixtures, { chromiumBrowser: Browser }>({
  chromiumBrowser: [
    async ({}, use) => {
      const browser = await chromium.launch({ executablePath: await findChromium(), args: shamCamera });
      await use(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],
  backend: async ({}, use) => {
    const backend = await startBackend({ port: 0 });
    await use(backend);
    await backend.close();
  },
  openApp: async ({ chromiumBrowser, backend }, use) => {
    const site = await serveApp(process.env.PELORA_JOURNEY_BUILD!, backend.url);
    const errors: string[] = [];
    const pages: Page[] = [];
    await use(async (options = {}) => {
      const where = { app: site.url, backend: backend.url };
      const page = await openPhone(chromiumBrowser, where, options, (message) => errors.push(message));
      pages.push(page);
      return page;
    });
    for (const page of pages) {
      expect(await page.locator('body').innerText()).not.toMatch(RAW_KEY);
      await page.context().close();
    }
    site.close();
    expect(errors).toEqual([]);
  },
});

export { expect };

/** A text in a pattern, whose own signs count as signs. */
const escaped = (text: string) => text.replaceAll(/[?()]/g, '\\$&');

/** The user's hand on a page in one language. */
export function handOn(page: Page, language: 'fa' | 'en') {
  const t = (key: TextKey) => getTranslationFile(language)[key];
  const press = async (key: TextKey) => {
    // It may lie where the window was opened from, and be taken for the second half of a double press.
    if (key === 'apply') await page.waitForTimeout(500);
    await page
      .getByRole('button', { name: t(key), exact: true })
      .last()
      .click();
    // A press right after a window has closed is ignored.
    if (key === 'CLOSE') await page.waitForTimeout(500);
  };
  /** The button whose name begins so; what is chosen there may follow. */
  const startingWith = (name: string) => page.getByRole('button', { name: new RegExp(`^${escaped(name)}`) }).last();
  return {
    t,
    press,
    startingWith,
    choose: async (title: string, option: string) => {
      await startingWith(title).click();
      await page.getByRole('option', { name: option, exact: true }).click();
    },
    goBack: async () => {
      await press('BACK');
      // A second press right after the first is ignored.
      await page.waitForTimeout(500);
    },
    /** The label of a field that must be filled ends with a star. */
    field: (label: string) => page.getByRole('textbox', { name: new RegExp(`^${escaped(label)}[ *]*$`) }).last(),
    /** Shows that it is the user who holds the phone, once the app asks. */
    prove: async () => {
      const question = page.getByRole('dialog', { name: t('IS_IT_YOU') });
      await question.getByRole('textbox').fill(samplePassword);
      await question.getByRole('button', { name: t('ENTER') }).click();
    },
  };
}

/** The page as it is now has no serious fault for those who can't see or use it as others do. */
export async function expectAccessible(page: Page, place = 'the page') {
  // The colours are prescribed, and some of them stand out too little for this rule.
  const { violations } = await new AxeBuilder({ page }).disableRules('color-contrast').analyze();
  const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  expect(
    serious.map(({ id, nodes }) => `${id}: ${nodes[0].html}`),
    place,
  ).toEqual([]);
}
