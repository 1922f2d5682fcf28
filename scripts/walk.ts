/**
 * Walks through the built app as a user would, with a local backend of its own, and takes pictures of what is there:
 *
 *   npm run walk                                  home, in both languages, light and dark
 *   npm run walk -- steps.ts                      what the steps do, in Persian, light
 *   npm run walk -- steps.ts --all                the steps in both languages, light and dark
 *   npm run walk -- steps.ts --language en --theme dark --as reza
 *   npm run walk -- steps.ts --wide               in the window of a computer
 *
 * A file of steps, from anywhere:
 *
 *   export default async ({ page, button, picture, backend }) => {
 *     backend.failNext({ path: '/company/list', status: 500 });
 *     await button('BACK').click();
 *     await picture('business list');
 *   };
 */
import { mkdirSync } from 'node:fs';
import { basename, extname, join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { chromium, type Browser, type Locator, type Page } from '@playwright/test';
import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { samplePassword } from '@/local-backend/sample/seed';
import { startBackend, type Backend } from '@/local-backend/startBackend';
import { buildApp } from '@/testing/appBuild';
import { findChromium, shamCamera } from '@/testing/findChromium';
import { openPhone, RAW_KEY, type PhoneOptions } from '@/testing/openPhone';
import { serveApp } from '@/testing/serveApp';

type Language = 'fa' | 'en';

interface Walk {
  page: Page;
  language: Language;
  theme: 'light' | 'dark';
  /** Can refuse, delay or lose answers (`failNext`), tell what was asked (`requests`), and move the clock. */
  backend: Backend;
  t: (key: TextKey) => string;
  /** The button, tab or field with exactly this text; the last one, since that lies on top. */
  button: (name: TextKey | RegExp) => Locator;
  tab: (name: TextKey | RegExp) => Locator;
  field: (name: TextKey | RegExp) => Locator;
  /** Saves what the phone shows now; `whole` also what must be scrolled to. */
  picture: (name: string, options?: { whole?: boolean }) => Promise<void>;
  /** Opens the same app on a second phone. */
  openPhone: (options?: Omit<PhoneOptions, 'as'> & { as?: string }) => Promise<Page>;
}

export type Steps = (walk: Walk) => Promise<void>;

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    all: { type: 'boolean' },
    wide: { type: 'boolean', default: false },
    language: { type: 'string', default: 'fa' },
    theme: { type: 'string', default: 'light' },
    as: { type: 'string', default: 'maryam' },
    pictures: { type: 'string' },
  },
});

const showHome: Steps = async ({ page, picture }) => {
  await page.getByRole('tab').first().waitFor();
  await page.waitForTimeout(1000);
  await picture('home');
};

/** `--as nobody` stays signed out. */
const credentials = (name: string) =>
  name === 'nobody' ? undefined : { email: `${name}@pelora.example`, password: samplePassword };

async function walk(browser: Browser, build: string, steps: Steps, language: Language, theme: 'light' | 'dark') {
  const backend = await startBackend();
  const site = await serveApp(build, backend.url);
  const where = { app: site.url, backend: backend.url };
  const complain = (message: string) => {
    process.exitCode = 1;
    console.log(`  ! ${message}`);
  };
  const open: Walk['openPhone'] = ({ as = options.as, ...rest } = {}) =>
    openPhone(browser, where, { language, theme, isWide: options.wide, ...rest, as: credentials(as) }, (message) =>
      complain(`The page reports: ${message}`),
    );
  const page = await open();
  const folder = resolve(options.pictures ?? join('.local/walk', basename(file ?? 'home', extname(file ?? ''))));
  mkdirSync(folder, { recursive: true });
  const t = (key: TextKey) => getTranslationFile(language)[key];
  const find = (role: 'button' | 'tab' | 'textbox') => (name: TextKey | RegExp) =>
    page.getByRole(role, typeof name === 'string' ? { name: t(name) ?? name, exact: true } : { name }).last();
  const picture: Walk['picture'] = async (name, { whole = false } = {}) => {
    const path = join(
      folder,
      `${name} ${language} ${theme}${options.wide ? ' wide' : ''}.png`.replaceAll(/[\s/]+/g, '-'),
    );
    const { width, height } = page.viewportSize()!;
    if (whole) await page.setViewportSize({ width, height: await heightOfContent(page) });
    await page.screenshot({ path });
    if (whole) await page.setViewportSize({ width, height });
    console.log(`  ${path}`);
    const rawKey = RAW_KEY.exec(await page.locator('body').innerText());
    if (rawKey) complain(`A text key shows: ${rawKey[0]}`);
  };
  console.log(`${language}, ${theme}`);
  try {
    await steps({
      page,
      language,
      theme,
      backend,
      t,
      button: find('button'),
      tab: find('tab'),
      field: find('textbox'),
      picture,
      openPhone: open,
    });
  } catch (error) {
    complain(error instanceof Error ? error.message : String(error));
    await picture('where it stopped');
  }
  for (const request of backend.unknownRequests()) {
    complain(`The local backend has no answer for ${request.method} ${request.path}`);
  }
  await Promise.all(browser.contexts().map((context) => context.close()));
  site.close();
  await backend.close();
}

/** How high the phone must be for the longest scrolled part to fit. */
const heightOfContent = (page: Page) =>
  page.evaluate(() => {
    const hidden = [...document.querySelectorAll('*')]
      .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
      .map((element) => element.scrollHeight - element.clientHeight);
    return Math.min(6000, innerHeight + Math.max(0, ...hidden));
  });

const [file] = positionals;

/** A file outside the project is loaded as CommonJS, which wraps its exports once more. */
async function readSteps(path: string): Promise<Steps> {
  const { default: steps } = (await import(pathToFileURL(path).href)) as { default: Steps | { default: Steps } };
  return typeof steps === 'function' ? steps : steps.default;
}

async function main() {
  // The backend runs in this process, and must use the phone's time zone.
  process.env.TZ = 'Asia/Tehran';
  const steps = file ? await readSteps(resolve(process.env.INIT_CWD ?? '.', file)) : showHome;
  const build = await buildApp();
  const browser = await chromium.launch({ executablePath: await findChromium(), args: shamCamera });
  const wantsAll = options.all || !file;
  for (const language of wantsAll ? (['fa', 'en'] as const) : [options.language as Language]) {
    for (const theme of wantsAll ? (['light', 'dark'] as const) : [options.theme as 'light' | 'dark']) {
      await walk(browser, build, steps, language, theme);
    }
  }
  await browser.close();
}

void main();
