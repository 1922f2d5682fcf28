import { samplePassword as password } from '@/local-backend/sample/seed';
import { payByCheque } from './documents';
import { expect, handOn, test } from './journey';

test('a customer owes again what a cheque has paid once the bank returns it', async ({ openApp }) => {
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language: 'fa' });
  const { t, press, startingWith, goBack } = handOn(page, 'fa');
  const debtor = 'کافه کتاب ورق';
  const expectDebt = async (amount: string) => {
    await page.getByRole('tab', { name: t('accounting') }).click();
    await press('DEBITORS');
    await expect(startingWith(debtor)).toHaveText(new RegExp(`${amount} ریال`));
    await goBack();
  };

  await page.getByRole('tab', { name: t('SHOP') }).click();
  await startingWith(t('INVOICES')).click();
  await page.getByText(debtor).first().click();
  await page.getByRole('tab', { name: t('PAYMENTS') }).click();
  await press('ADD_MANUAL_PAYMENT');
  await payByCheque(page, 'fa');
  await goBack();
  await goBack();
  await expectDebt('85,790,730');

  await startingWith(`${t('CHECKS')} - ${t('RECEIVED')}`).click();
  for (const status of ['SENT_TO_BANK', 'BOUNCED'] as const) {
    await page.getByRole('button', { name: `${t('moreActions')}, #7741` }).click();
    await press('SELECT_CHECK_STATUS');
    await page.getByRole('radio', { name: t(status), exact: true }).click();
    await press('update');
    await expect(page.getByRole('radio')).toHaveCount(0);
    await expect(page.getByText(t(status), { exact: true }).first()).toBeVisible();
  }
  await startingWith(`${t('WEB_VAT_REPORT_VOUCHERS')} \\(2\\)`).waitFor();
  await goBack();
  await expectDebt('128,910,730');
});
