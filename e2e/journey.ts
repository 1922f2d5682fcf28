import { chromium, expect, test as base, type Browser, type Page } from '@playwright/test';
import { startBackend, type Backend } from '@/local-backend/startBackend';
import { findChromium } from '@/testing/findChromium';
import { journeyBuild } from '@/testing/journeyBuild';
import { serveApp } from '@/testing/serveApp';
import { signedInStorage, type Look } from '@/testing/signedInStorage';

interface Fixtures {
  backend: Backend;
  /** Opens the app as on a phone; with credentials the user is signed in already. */
  openApp: (options?: Look & { as?: { email: string; password: string }; path?: string }) => Promise<Page>;
}

/** A text key that reached the screen: capitals joined by underscores. */
const RAW_KEY = /\b[A-Z]{2,}(_[A-Z0-9]+)+\b/;

/** A journey has a backend with fresh sample data for itself, and fails on any error that the page reports. */
export const test = base.extend<Fixtures, { chromiumBrowser: Browser }>({
  chromiumBrowser: [
    async ({}, use) => {
      const browser = await chromium.launch({ executablePath: await findChromium() });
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
    const site = await serveApp(journeyBuild, backend.url);
    const errors: string[] = [];
    const pages: Page[] = [];
    await use(async ({ as, path = '', ...look } = {}) => {
      const context = await chromiumBrowser.newContext({
        viewport: { width: 360, height: 740 },
        hasTouch: true,
        locale: 'fa-IR',
        timezoneId: 'Asia/Tehran',
      });
      const storage = as ? await signedInStorage(backend.url, as, look) : [];
      await context.addInitScript((items) => {
        if (sessionStorage.getItem('seeded')) return;
        sessionStorage.setItem('seeded', 'yes');
        for (const { name, value } of items) localStorage.setItem(name, value);
      }, storage);
      const page = await context.newPage();
      page.on('pageerror', (error) => errors.push(error.message));
      pages.push(page);
      await page.goto(`${site.url}/${path}`);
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
