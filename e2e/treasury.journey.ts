import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

test('a customer owes again what a cheque has paid once the bank returns it', async ({ openApp }) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language: 'fa' });
  const { t, press, field } = handOn(page, 'fa');
  const start = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) }).last();
  const debtor = 'کافه کتاب ورق';
  const back = async () => {
    await press('BACK');
    // A second press right after the first would be taken for a slip.
    await page.waitForTimeout(500);
  };
  const expectDebt = async (amount: string) => {
    await page.getByRole('tab', { name: t('accounting') }).click();
    await press('DEBITORS');
    await expect(start(debtor)).toHaveText(new RegExp(`${amount} ریال`));
    await back();
  };

  await page.getByRole('tab', { name: t('SHOP') }).click();
  await start(t('INVOICES')).click();
  await page.getByText(debtor).first().click();
  await page.getByRole('tab', { name: t('PAYMENTS') }).click();
  await press('ADD_MANUAL_PAYMENT');
  await press('FULL_AMOUNT');
  await start(t('WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER')).click();
  await page.getByRole('option', { name: t('PAYMENT_FUND_CHECK') }).click();
  await press('ADD_CHECK');
  await field(t('CHECK_NUMBER')).fill('۷۷۴۱');
  await field(t('issuerBank')).fill('ملت');
  for (const date of [t('receivedDate'), t('dueDate')]) {
    await start(date).click();
    await press('apply');
  }
  await press('create');
  await page.getByRole('button', { name: /#7741/ }).click();
  await press('OK');
  await expect(page.getByRole('button', { name: t('ADD_MANUAL_PAYMENT') })).toHaveCount(0);
  await back();
  await back();
  await expectDebt('85,790,730');

  await start(`${t('CHECKS')} - ${t('RECEIVED')}`).click();
  for (const status of ['SENT_TO_BANK', 'BOUNCED'] as const) {
    await page.getByRole('button', { name: `${t('moreActions')}, #7741` }).click();
    await press('SELECT_CHECK_STATUS');
    await page.getByRole('radio', { name: t(status), exact: true }).click();
    await press('update');
    await expect(page.getByRole('radio')).toHaveCount(0);
    await expect(page.getByText(t(status), { exact: true }).first()).toBeVisible();
  }
  await start(`${t('WEB_VAT_REPORT_VOUCHERS')} \\(2\\)`).waitFor();
  await back();
  await expectDebt('128,910,730');
});
