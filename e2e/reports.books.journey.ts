import { readFileSync } from 'node:fs';
import * as library from 'xlsx/dist/xlsx.mini.min.js';
import { linesOf, totalsOf } from '@/local-backend/books/vouchers';
import { yearsOf } from '@/local-backend/books/charts';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { businesses } from '@/local-backend/server/businesses';
import { expect, handOn, test } from './journey';

const shop = 'business-toranj';

for (const look of [{ language: 'fa' }, { language: 'en', theme: 'dark' }] as const) {
  test(`the trial balance leaves the app as the ledger has it (${look.language})`, async ({ openApp }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, ...look });
    const { t, press } = handOn(page, look.language);
    const chip = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}, `) });
    const download = async (key: 'PDF' | 'EXCEL') => {
      const [file] = await Promise.all([page.waitForEvent('download'), press(key)]);
      return readFileSync(await file.path());
    };
    await page.getByRole('tab', { name: t('accounting'), exact: true }).click();
    await press('TRIAL_BALANCE');
    await chip(t('REPORT_LEVEL')).click();
    await press('ACCOUNT_SLUG_LEVEL');
    await expect(page.getByText(/^1102 - /)).toBeVisible();

    const { Sheets } = library.read(await download('EXCEL'), { type: 'buffer' });
    const [headings, ...rows] = library.utils.sheet_to_json<(string | number)[]>(Sheets.Sheet1, { header: 1 });
    expect(headings).toHaveLength(5);
    const { totalDebit, totalCredit } = totalsOf(linesOf(shop, yearsOf(businesses.get(shop)!).at(-1)!._id), 'DEBIT');
    const sumOf = (column: number) => rows.reduce((sum, row) => sum + Number(row[column]), 0);
    expect(sumOf(1)).toBeCloseTo(totalDebit, 2);
    expect(sumOf(2)).toBeCloseTo(totalCredit, 2);
    // Once for each side.
    await expect(page.getByText(Math.trunc(totalDebit).toLocaleString('en'), { exact: true })).toHaveCount(2);
    expect((await download('PDF')).toString('latin1').match(/\/Type \/Page\b/g)).toHaveLength(2);

    await chip(t('COLUMNS_NUMBER')).click();
    await press('TWO_COL');
    await expect(page.getByText(t('FLOW_DEBIT'))).toHaveCount(0);
  });
}
