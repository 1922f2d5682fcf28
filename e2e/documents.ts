import type { Page } from '@playwright/test';
import { handOn } from './journey';

/** The user's hand on the pages on which invoices and estimates are written. */
export function documentHandOn(page: Page, language: 'fa' | 'en') {
  const hand = handOn(page, language);
  const { t, press, field } = hand;
  const money = (amount: number) =>
    page.getByText(`${amount.toLocaleString('en')} ${language === 'fa' ? 'ریال' : 'IRR'}`, { exact: true }).last();
  const choose = async (title: string, option: string) => {
    await page
      .getByRole('button', { name: new RegExp(`^${title}`) })
      .last()
      .click();
    await page.getByRole('option', { name: option, exact: true }).click();
  };
  const accept = () =>
    page
      .getByRole('button', { name: new RegExp(`^${t('ACCEPT')}`) })
      .last()
      .click();
  const chooseCustomer = async () => {
    await press('SELECT_CUSTOMER');
    await field(t('search')).fill('لمیز');
    await page.getByRole('button', { name: /^کافه لمیز ونک/ }).click();
  };
  return { ...hand, money, choose, accept, chooseCustomer };
}
