import { defaultYearOf } from '@/local-backend/books/charts';
import { cashBoxes } from '@/local-backend/books/registers';
import { linesOf } from '@/local-backend/books/vouchers';
import { checks } from '@/local-backend/documents/checks';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { businesses } from '@/local-backend/server/businesses';
import { expect, handOn, test } from './journey';

const shop = 'business-toranj';

test('a cheque is the same in payments, lists, vouchers and reports, from its receipt to the bank', async ({
  openApp,
}) => {
  test.slow();
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language: 'fa' });
  const { t, press, field, choose, startingWith, goBack } = handOn(page, 'fa');
  const debtor = 'کافه کتاب ورق';
  const openBooks = () => page.getByRole('tab', { name: t('accounting') }).click();
  const expectDebt = async (amount: string) => {
    await openBooks();
    await press('DEBITORS');
    await expect(startingWith(debtor)).toHaveText(new RegExp(`${amount} ریال`));
    await goBack();
  };
  /** What stands on the cheque, voucher by voucher. */
  const stored = () => {
    const code = String(checks.find(({ number }) => number === '7741')!.accCode);
    const { _id: yearId } = defaultYearOf(businesses.get(shop)!);
    return linesOf(shop, yearId, ({ accountSlug2 }) => accountSlug2 === code).map(
      ({ debitAmount, creditAmount }) => debitAmount - creditAmount,
    );
  };
  const changeStatus = async (status: 'SENT_TO_BANK' | 'BOUNCED' | 'CLEARED') => {
    await page.getByRole('button', { name: `${t('moreActions')}, #7741` }).click();
    await press('SELECT_CHECK_STATUS');
    await page.getByRole('radio', { name: t(status), exact: true }).click();
    if (status === 'CLEARED') {
      await startingWith(t('SELECT_ACCOUNTING_BANK_ACCOUNT')).click();
      await page
        .getByText(/حساب جاری مغازه/)
        .last()
        .click();
    }
    await press('update');
    await expect(page.getByRole('radio')).toHaveCount(0);
    await expect(page.getByText(t(status), { exact: true }).first()).toBeVisible();
  };
  /** Deletes the newest voucher that begins so. */
  const deleteVoucher = async (description: string) => {
    await openBooks();
    await press('JOURNAL_LEDGER');
    const card = page.getByText(description, { exact: true }).first();
    await card.waitFor();
    await card.locator('xpath=following::*[@role="button"]').first().click();
    await press('delete');
    await press('delete');
  };

  // The invoice asks for 43,120,000. The rest of the cheque pays others.
  await page.getByRole('tab', { name: t('SHOP') }).click();
  await startingWith(t('INVOICES')).click();
  await page.getByText(debtor).first().click();
  await page.getByRole('tab', { name: t('PAYMENTS') }).click();
  await press('ADD_MANUAL_PAYMENT');
  await choose(t('WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER'), t('PAYMENT_FUND_CHECK'));
  await press('ADD_CHECK');
  await field(t('CHECK_NUMBER')).fill('۷۷۴۱');
  await field(t('amount')).fill('۵۰٬۰۰۰٬۰۰۰');
  await field(t('issuerBank')).fill('ملت');
  for (const date of [t('receivedDate'), t('dueDate')]) {
    await startingWith(date).click();
    await press('apply');
  }
  await press('create');
  await page.getByRole('button', { name: /#7741/ }).click();
  await expect(page.getByText(t('CHECK_PAYS_MORE_THAN_INVOICE'))).toBeVisible();
  await expect(page.getByRole('button', { name: t('OK'), exact: true })).toBeDisabled();
  await press('WEB_REGISTER_MONEY_RECEIPT');
  await press('NEXT');
  await press('WEB_APPLY_FIFO_ALLOCATION');
  await press('NEXT');
  await press('OK');
  await goBack();
  await goBack();
  await expectDebt('78,910,730');
  expect(stored()).toEqual([50_000_000]);

  await startingWith(`${t('CHECKS')} - ${t('RECEIVED')}`).click();
  await changeStatus('SENT_TO_BANK');
  await changeStatus('BOUNCED');
  await startingWith(`${t('WEB_VAT_REPORT_VOUCHERS')} (2)`).waitFor();
  await goBack();
  await expectDebt('128,910,730');

  // The return was a mistake: the bank has paid the cheque.
  await deleteVoucher('چک 7741');
  await expect(page.getByText(t('CHECK_STATUS_DELETE_ALERT'))).toHaveCount(0);
  await goBack();
  await expectDebt('78,910,730');
  await startingWith(`${t('CHECKS')} - ${t('RECEIVED')}`).click();
  await changeStatus('CLEARED');
  await goBack();
  await deleteVoucher(`دریافت از ${debtor}`);
  await expect(page.getByText(t('SERVER_CHECK_MOVED_ON'))).toBeVisible();
  await goBack();
  await expectDebt('78,910,730');
  expect(stored()).toEqual([50_000_000, -50_000_000]);

  await press('ACCOUNTS_REVIEW');
  await page.getByRole('button', { name: /^1202 - / }).click();
  await page.getByRole('button', { name: /#7741/ }).click();
  await expect(page.getByText('50,000,000 ریال')).toHaveCount(4);
});

test('a new cash box is in sight, in a long list too', async ({ openApp }) => {
  for (let accCode = 9001; accCode < 9020; accCode++) {
    cashBoxes.put({ _id: `box-${accCode}`, companyId: shop, accCode, name: `دخل ${accCode}` });
  }
  const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language: 'fa' });
  const { t, press, field } = handOn(page, 'fa');
  await page.getByRole('tab', { name: t('accounting') }).click();
  await press('CASH_LIST');
  await expect(page.getByText('دخل 9001')).toBeInViewport();
  await press('CREATE_CASH_ACCOUNT');
  await field(t('ACCOUNT_NAME')).fill('دخل شعبه');
  await press('create');
  await expect(page.getByText('دخل شعبه')).toBeInViewport();
});
