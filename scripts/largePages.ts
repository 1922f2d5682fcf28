import type { Browser, Locator, Page } from '@playwright/test';
import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { median, open, scroll, timeTap, type Opening, type Scrolling } from './slowPhone';

const t = (key: TextKey) => getTranslationFile('fa')[key];

/** A page that many records fill. */
interface LargePage {
  title: string;
  /** Who opens it: the accountant needs no sign-in at the bank. */
  user: 'maryam' | 'reza';
  /** Goes to where it is opened from, and gives what is tapped there. */
  find: (phone: Phone) => Promise<Locator>;
  /** Stands on each of its rows. */
  row: string;
  /** Shows the whole list, for pages that begin with a part of it. */
  unfold?: (phone: Phone) => Promise<void>;
}

interface Phone {
  button: (name: TextKey | RegExp) => Locator;
  tab: (name: TextKey) => Locator;
  text: (text: string | RegExp) => Locator;
}

export const handOn = (page: Page): Phone => ({
  button: (name) =>
    page.getByRole('button', typeof name === 'string' ? { name: t(name), exact: true } : { name }).last(),
  tab: (name) => page.getByRole('tab', { name: t(name), exact: true }),
  text: (text) => page.getByText(text).last(),
});

const pages: LargePage[] = [
  { title: 'Customers', user: 'maryam', row: String.raw`09\d{9}`, find: async ({ button }) => button('PEOPLE') },
  { title: 'Items', user: 'maryam', row: t('quantityStock'), find: async ({ button }) => button('ITEMS') },
  {
    title: 'Invoices',
    user: 'maryam',
    row: String.raw`INV\d+`,
    async find({ button, tab }) {
      await tab('SHOP').click();
      return button('INVOICES');
    },
  },
  {
    title: 'Editor with 50 lines',
    user: 'maryam',
    row: t('CALCULATED_TOTAL_PRICE'),
    async find({ button, tab }) {
      await tab('SHOP').click();
      await button('INVOICES').click();
      await button(/INV120000/).click();
      await button('moreActions').click();
      return button('edit');
    },
  },
  {
    title: 'Ledger of the bank account',
    user: 'reza',
    row: t('voucherNumber'),
    async find({ button, tab, text }) {
      await tab('accounting').click();
      await button('ACCOUNTS_REVIEW').click();
      await button(/^1102/).click();
      return text('حساب جاری مغازه');
    },
  },
  {
    title: 'Trial balance',
    user: 'reza',
    row: t('FLOW_DEBIT'),
    async find({ button, tab }) {
      await tab('accounting').click();
      return button('TRIAL_BALANCE');
    },
    async unfold({ button, text }) {
      await button(new RegExp(`^${t('REPORT_LEVEL')}, `)).click();
      await button('ACCOUNT_SLUG_LEVEL').click();
      await text(/^1102 - /).waitFor();
    },
  },
  {
    title: 'Bank statement',
    user: 'reza',
    row: String.raw`\d\d:\d\d`,
    async find({ button, tab }) {
      await tab('BANK').click();
      return button('VIEW_ALL');
    },
  },
];

/** The frames of a scroll, as long as users look for something. */
const FRAMES = 200;

const RUNS = 3;

type Figures = Omit<Scrolling, 'text'> & { seconds: number };

/** Opens a page on a phone whose user has just come to where it is opened from. */
async function openAndScroll(browser: Browser, home: Opening, { row, find, unfold }: LargePage): Promise<Figures> {
  const { page } = await open(browser, home);
  await page.waitForLoadState('networkidle');
  const phone = handOn(page);
  const target = await find(phone);
  await target.waitFor();
  // Waits, as users look at a page before they tap.
  await page.waitForTimeout(1500);
  const seconds = await timeTap(page, target, new RegExp(row));
  await unfold?.(phone);
  const { nodes, quickFrames } = await scroll(page, FRAMES);
  await page.context().close();
  return { seconds, nodes, quickFrames };
}

/** Opens all of them in turn, several times over, so that a busy moment of the machine meets each alike. */
export async function measureLargePages(
  browser: Browser,
  homeOf: (user: LargePage['user']) => Promise<Opening>,
): Promise<(Figures & { title: string })[]> {
  const runs = pages.map(() => [] as Figures[]);
  for (let run = 0; run < RUNS; run += 1) {
    for (const [index, page] of pages.entries()) {
      runs[index].push(await openAndScroll(browser, await homeOf(page.user), page));
    }
  }
  const medianOf = (figures: Figures[], name: keyof Figures) => median(figures.map((figure) => figure[name]));
  return pages.map(({ title }, index) => ({
    title,
    seconds: medianOf(runs[index], 'seconds'),
    nodes: medianOf(runs[index], 'nodes'),
    quickFrames: medianOf(runs[index], 'quickFrames'),
  }));
}
