import type { Page } from '@playwright/test';
import { expect, handOn } from './journey';

/** What the accounts of the story are called in its own reckoning: their codes in the chart, with a person's name. */
const accounts = {
  cash: '1101',
  bank: '1102',
  ali: '1201 علی مشتری',
  sara: '1201 سارا کریمی',
  cheques: '1202',
  goods: '1301',
  vatPaid: '1601',
  supplier: '3101 پخش آلفا',
  vatReceived: '3301',
  capital: '5101',
  kept: '5103',
  workshops: '7103',
  rent: '9101',
  fees: '9102',
  wages: '9104',
  sold: '11101',
  returned: '11103',
  bought: '12101',
} as const;
type Account = keyof typeof accounts;

const isEarning = (account: string) => Number(account.split(' ')[0]) > 5999;

/** Accounts that are usually owed or earned: their amounts count the other way. */
const isCredited = (code: string) => /^([357]|11101)/.test(code);
/** What is below 0 stands in brackets. */
const inReport = (amount: number) => (amount < 0 ? `(${(-amount).toLocaleString('en')})` : amount.toLocaleString('en'));

/**
 * A small account of its own beside the app: each step of the story tells it what has moved where, and it tells what the
 * screens must say. What is debited counts up, what is credited down.
 */
export function shopBooks(page: Page) {
  const { t, press, goBack, startingWith } = handOn(page, 'fa');
  const sums = new Map<string, number>();
  const money = (amount: number) => `${amount.toLocaleString('en')} ریال`;
  const sumOf = (matches: (account: string) => boolean) =>
    [...sums].reduce((sum, [account, amount]) => (matches(account) ? sum + amount : sum), 0);
  const of = (account: Account) => sums.get(accounts[account]) ?? 0;
  const people = (code: string) => [...sums].filter(([account]) => account.startsWith(`${code} `));
  const profit = () => -sumOf((account) => isEarning(account));

  const expectPeople = async (list: 'DEBITORS' | 'CREDITORS', owed: [account: string, amount: number][]) => {
    await press(list);
    for (const [account, amount] of owed) {
      const row = startingWith(account.slice(5));
      if (amount > 0) await expect(row).toHaveText(`${account.slice(5)}${money(amount)}`);
      else await expect(row).toHaveCount(0);
    }
    await goBack();
  };

  return {
    money,
    of,
    /** Enters what has happened: the accounts on which it stands as a debit, and those that are credited. */
    enter: (debits: Partial<Record<Account, number>>, credits: Partial<Record<Account, number>>) => {
      const lines = [
        ...Object.entries(debits),
        ...Object.entries(credits).map(([account, amount]) => [account, -amount] as const),
      ];
      expect(lines.reduce((sum, [, amount]) => sum + amount, 0)).toBe(0);
      for (const [account, amount] of lines) {
        const code = accounts[account as Account];
        sums.set(code, (sums.get(code) ?? 0) + amount);
      }
    },
    /** The year's result stays in the shop, and opens the next year. */
    closeYear() {
      const earned = profit();
      for (const account of sums.keys()) if (isEarning(account)) sums.delete(account);
      sums.set(accounts.kept, -earned);
    },
    /** From the tab of the books: who owes and is owed, each account, and both sides of the trial balance. */
    async expectBooks() {
      await expectPeople('DEBITORS', people('1201'));
      await expectPeople(
        'CREDITORS',
        people('3101').map(([account, amount]) => [account, -amount]),
      );
      // High enough to show a whole list.
      await page.setViewportSize({ width: 360, height: 4000 });
      await press('ACCOUNTS_REVIEW');
      for (const code of new Set([...sums.keys()].map((account) => account.split(' ')[0]))) {
        const sum = sumOf((account) => account.startsWith(code)) * (isCredited(code) ? -1 : 1);
        await expect(page.getByRole('button', { name: new RegExp(`^${code} - `) })).toHaveAccessibleName(
          new RegExp(`, ${inReport(sum).replaceAll(/[()]/g, '\\$&')} ریال$`),
        );
      }
      await page.setViewportSize({ width: 360, height: 740 });
      await goBack();
      await press('TRIAL_BALANCE');
      const assets = sumOf((account) => account.startsWith('1') && account.split(' ')[0].length === 4);
      await expect(page.getByText(assets.toLocaleString('en'), { exact: true }).last()).toBeVisible();
      await goBack();
    },
    /** What the year has earned, and its VAT. */
    async expectResult() {
      await press('PROFIT_LOSS_REPORT');
      await expect(page.frameLocator('iframe').last().getByText(inReport(profit()), { exact: true })).toBeVisible();
      await goBack();
      await press('VAT_REPORT');
      const [received, paid] = [-of('vatReceived'), of('vatPaid')];
      await expect(page.locator('body')).toContainText(
        new RegExp(`${t('VAT_RECEIVED')}\\s*${money(received)}.*${t('VAT_PAID')}\\s*${money(paid)}`, 's'),
      );
      await goBack();
    },
  };
}
