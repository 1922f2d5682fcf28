import type { Page } from '@playwright/test';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { openBank } from './bank';
import { expect, handOn, test } from './journey';

const user = { email: 'maryam@pelora.example', password };

/** The user's hand on a page that leads through the bills. */
function handOnBills(page: Page, language: 'fa' | 'en') {
  const hand = handOn(page, language);
  const { t, press } = hand;
  const choose = (name: string) => page.getByRole('radio', { name: new RegExp(name) }).click();
  return {
    ...hand,
    choose,
    openBills: async () => {
      await openBank(page, language);
      await page.getByRole('tab', { name: t('OPERATIONS') }).click();
      await press('BILL_PAYMENT');
    },
    pay: async (deposit: string) => {
      await press('APPLY_N_NEXT');
      await choose(deposit);
      await press('VERIFY_N_PAY');
    },
  };
}

test('a landline is looked up, kept, paid together with the gas, and has its payment in its history', async ({
  openApp,
}) => {
  const page = await openApp({ as: user });
  const { t, press, field, choose, openBills, pay } = handOnBills(page, 'fa');
  await openBills();
  await press('IMMOBILE_PHONE');
  await field(t('FIXED_LINE_NUMBER_WITH_CITY_CODE')).fill('۲۱۸۸۷۷۶۶۵۵');
  await field(t('BILL_TITLE')).fill('تلفن مغازه');
  await press('INQUIRE');
  await press('PAY');
  await press('ADD');
  await choose('گاز مغازه');
  await press('INQUIRE');
  await press('ADD_TO_LIST');
  await expect(page.getByText('2,242,000 ریال')).toBeVisible();
  await pay('110-456-1034567-1');

  await expect(page.getByText(`2 ${t('BILLS_PAID')}`)).toBeVisible();
  const [picture] = await Promise.all([page.waitForEvent('download'), press('SHARE_RECEIPT')]);
  expect(picture.suggestedFilename()).toBe('receipt.png');
  await page.goBack();
  await press('BILL_PAYMENT');
  await page.getByRole('button', { name: /^تلفن مغازه/ }).click();
  await page.getByRole('tab', { name: t('HISTORY') }).click();
  await press('DEPOSIT_NUMBER');
  await page.getByRole('option', { name: '110-456-1034567-1' }).click();
  await expect(page.getByText('312,000 ریال')).toBeVisible();
});

test('of three bills the bank leaves one unpaid: the receipt says which, the statement has two payments', async ({
  openApp,
}) => {
  const page = await openApp({ as: user, language: 'en', theme: 'dark' });
  const { t, press, choose, openBills, pay } = handOnBills(page, 'en');
  await openBills();
  await page.getByRole('button', { name: /^برق مغازه/ }).click();
  await press('PAY');
  for (const bill of ['آب مغازه', 'گاز مغازه']) {
    await press('ADD');
    await choose(bill);
    await press('INQUIRE');
    await press('ADD_TO_LIST');
  }
  await pay('110-455-1034567-1');
  await expect(page.getByText(t('BILLS_PAID_IN_PART'))).toBeVisible();
  await expect(page.getByText(t('BILLS_NOT_CONFIRMED'))).toBeVisible();
  await press('CLOSE');
  await page.getByRole('tab', { name: t('DEPOSITS') }).click();
  await expect(page.getByRole('button', { name: /شناسه قبض/ })).toHaveText([/-1,930,000/, /-4,870,000/]);
});
