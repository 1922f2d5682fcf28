import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password };

test('money moved from a bank account to a cash box is in the history of both', async ({ openApp, backend }) => {
  const page = await openApp({ as: maryam, language: 'fa' });
  const { t, press, field } = handOn(page, 'fa');
  const [bank, cashBox, purpose] = ['حساب پس‌انداز', 'صندوق شعبه ونک', 'برای نوروز'];
  const choose = async (place: 0 | -1, type: string, account: string) => {
    await page
      .getByRole('button', { name: new RegExp(`^${t('ACCOUNT_TYPE')}`) })
      .nth(place)
      .click();
    await page.getByRole('option', { name: type, exact: true }).click();
    await page
      .getByRole('button', { name: t('CHOOSE_ACCOUNT') })
      .nth(place)
      .click();
    await page.getByRole('button', { name: account, exact: true }).click();
  };

  await page.getByRole('tab', { name: t('accounting') }).click();
  await press('TRANSFER_MONEY');
  await field(t('amount')).fill('۷۶۵۴۳۲۱');
  await field(t('description')).fill(purpose);
  await choose(0, t('BANK'), bank);
  await choose(-1, t('CASH'), cashBox);
  // The answer gets lost, and the user presses twice.
  backend.failNext({ path: '/voucher/create', method: 'POST', breaks: 'after' });
  await page.getByRole('button', { name: t('create'), exact: true }).dblclick();

  for (const [list, account, side] of [
    ['BANKS', bank, 'CREDIT'],
    ['CASH_LIST', cashBox, 'DEBIT'],
  ] as const) {
    await press(list);
    await page.getByRole('button', { name: new RegExp(`^${account}`) }).click();
    await expect(page.getByText(purpose)).toHaveCount(1);
    await expect(page.locator('body')).toContainText(`${purpose} ${t(side)} : 7,654,321 ریال`, { useInnerText: true });
    await press('BACK');
    await page.waitForTimeout(500);
    await press('BACK');
  }
});

test('who paid several invoices at once owes them again when the payment is deleted', async ({ openApp }) => {
  const page = await openApp({ as: maryam, language: 'fa' });
  const { t, press } = handOn(page, 'fa');
  const debtor = 'نسرین رستگار';
  const row = page.getByRole('button', { name: new RegExp(`^${debtor}`) });
  await page.getByRole('tab', { name: t('accounting') }).click();
  await press('DEBITORS');
  await expect(row).toHaveText(/76,387,500 ریال/);
  await page.getByRole('tab', { name: t('WEB_RECEIVABLE_REPORT_TAB_GROUPED') }).click();
  await page.getByRole('button', { name: `${t('moreActions')}, ${debtor}` }).click();
  await press('DELETE');
  await press('DELETE');
  await expect(page.getByText(t('WEB_THERE_IS_NO_DATA_TO_SHOW'))).toBeVisible();
  await page.getByRole('tab', { name: t('DEBITORS') }).click();
  await expect(row).toHaveText(/105,653,650 ریال/);
});
