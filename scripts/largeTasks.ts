import type { Browser, Locator, Page } from '@playwright/test';
import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { open, timeTap, type Opening } from './slowPhone';

const t = (key: TextKey) => getTranslationFile('fa')[key];
const button = (page: Page, name: TextKey) => page.getByRole('button', { name: t(name), exact: true }).last();

/** What was done on a slowed phone. */
interface Task {
  title: string;
  seconds: number;
  /** How many it may take; 1.5 when left out. */
  bar?: number;
  /** The longest time in which the page answered nobody, in milliseconds. */
  silence?: number;
}

/** Waits, as users look at a page before they tap. */
async function ready(page: Page, target: Locator): Promise<Locator> {
  await target.waitFor();
  await page.waitForTimeout(1500);
  return target;
}

/** Seconds from a tap until what it brings has come, and for how long the page answered nobody meanwhile. */
async function timeAnswer(
  page: Page,
  target: Locator,
  come: () => Promise<unknown>,
): Promise<Pick<Task, 'seconds' | 'silence'>> {
  await ready(page, target);
  const watch = await page.evaluateHandle(() => {
    const pauses = { longest: 0, last: performance.now() };
    setInterval(() => {
      const now = performance.now();
      pauses.longest = Math.max(pauses.longest, now - pauses.last);
      pauses.last = now;
    }, 10);
    return pauses;
  });
  const begin = Date.now();
  await Promise.all([come(), target.click()]);
  return { seconds: (Date.now() - begin) / 1000, silence: await watch.evaluate(({ longest }) => longest) };
}

const timeFile = (page: Page, target: Locator) =>
  timeAnswer(page, target, () => page.waitForEvent('download', { timeout: 300_000 }));

/** Waits inside the page until the report is drawn: reading its long text from here would slow the page down. */
const showReport = (page: Page) =>
  page.evaluate(
    () =>
      new Promise((drawn) => {
        document.addEventListener(
          'load',
          ({ target }) => target instanceof HTMLIFrameElement && requestAnimationFrame(() => setTimeout(drawn)),
          true,
        );
      }),
  );

/** What takes all that a large business has, done by its accountant. It ends with the years closed. */
export async function measureLargeTasks(
  browser: Browser,
  homeOf: () => Promise<Opening>,
  closeYears: () => void,
): Promise<Task[]> {
  const tasks: Task[] = [];
  const openBooks = async () => {
    const { page } = await open(browser, await homeOf());
    await page.waitForLoadState('networkidle');
    await page.getByRole('tab', { name: t('accounting'), exact: true }).click();
    return page;
  };

  for (const name of ['INVENTORY', 'ACCOUNTS_RECEIVABLE'] as const) {
    const opening = await openBooks();
    await button(opening, 'OPENING_BALANCE').click();
    const form = await ready(opening, opening.getByRole('button', { name: new RegExp(`^${t(name)}`) }).last());
    const seconds = await timeTap(opening, form, new RegExp(t('OPENING_DEBIT_AMOUNT')));
    tasks.push({ title: `Opening balance: ${name}`, seconds });
    await opening.context().close();
  }

  closeYears();
  const journal = await openBooks();
  const entry = await ready(journal, button(journal, 'JOURNAL_LEDGER'));
  tasks.push({ title: 'Journal of a closed year', seconds: await timeTap(journal, entry, new RegExp(t('accounts'))) });
  await journal.context().close();

  const report = await openBooks();
  const detail = await timeAnswer(report, button(report, 'REPORT_TAFSILI'), () => showReport(report));
  tasks.push({ title: 'Detail report', bar: 5, ...detail });
  tasks.push({ title: 'Detail report as spreadsheet', ...(await timeFile(report, button(report, 'EXCEL'))) });
  tasks.push({ title: 'Detail report as PDF', bar: 15, ...(await timeFile(report, button(report, 'PDF'))) });
  await report.context().close();
  return tasks;
}
