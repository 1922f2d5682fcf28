import type { Page } from '@playwright/test';
import { expect, handOn } from './journey';

/** The user's hand on the pages on which invoices and estimates are written. */
export function documentHandOn(page: Page, language: 'fa' | 'en') {
  const hand = handOn(page, language);
  const { t, press, field, startingWith } = hand;
  const money = (amount: number) =>
    page.getByText(`${amount.toLocaleString('en')} ${language === 'fa' ? 'ریال' : 'IRR'}`, { exact: true }).last();
  const accept = () => startingWith(t('ACCEPT')).click();
  const chooseCustomer = async () => {
    await press('SELECT_CUSTOMER');
    await field(t('search')).fill('لمیز');
    await page.getByRole('button', { name: /^کافه لمیز ونک/ }).click();
  };
  return { ...hand, money, accept, chooseCustomer };
}

/** Pays what is left of an invoice by a new cheque with the number 7741, from the form for its payment on. */
export async function payByCheque(page: Page, language: 'fa' | 'en') {
  const { t, press, field, choose, startingWith } = handOn(page, language);
  await press('FULL_AMOUNT');
  await choose(t('WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER'), t('PAYMENT_FUND_CHECK'));
  await press('ADD_CHECK');
  await field(t('CHECK_NUMBER')).fill('۷۷۴۱');
  await field(t('issuerBank')).fill('ملت');
  for (const date of [t('receivedDate'), t('dueDate')]) {
    await startingWith(date).click();
    await press('apply');
  }
  await press('create');
  await page.getByRole('button', { name: /#7741/ }).click();
  await press('OK');
  await expect(page.getByRole('button', { name: t('ADD_MANUAL_PAYMENT') })).toHaveCount(0);
}
