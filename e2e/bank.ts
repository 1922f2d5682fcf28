import type { Page } from '@playwright/test';
import { samplePassword } from '@/local-backend/sample/seed';
import { expect, handOn } from './journey';

/** Signs in on the bank's page, which the press opens in a window of its own. */
export async function passBankPage(page: Page, press: () => Promise<void>, password = samplePassword) {
  const [bank] = await Promise.all([page.waitForEvent('popup'), press()]);
  await bank.getByLabel('Password').fill(password);
  await Promise.all([bank.waitForEvent('close'), bank.getByRole('button').click()]);
}

/** Opens the bank's tab and signs in there. The national code is asked of users who haven't given it to the app yet. */
export async function openBank(page: Page, language: 'fa' | 'en', nationalCode?: string) {
  const { t, field } = handOn(page, language);
  await page.getByRole('tab', { name: t('BANK') }).click();
  // The window opens by itself, over a button with the same name.
  const dialog = page.getByRole('dialog', { name: t('BANK_OAUTH_LOGIN') });
  await expect(dialog).toBeVisible();
  if (nationalCode) await field(t('NATIONAL_CODE')).fill(nationalCode);
  await passBankPage(page, () => dialog.getByRole('button', { name: t('BANK_OAUTH_LOGIN') }).click());
}

/** The user's hand on a page that leads through a group transfer. */
export function handOnGroups(page: Page, language: 'fa' | 'en') {
  const hand = handOn(page, language);
  const { t, press, field } = hand;
  const choose = (name: RegExp) => page.getByRole('radio', { name }).click();
  const confirm = async (lastCode: () => string | undefined) => {
    await page.getByRole('button', { name: t('REASON') }).click();
    await choose(/حقوق/);
    const before = lastCode();
    await press('RECEIVE_TICKET');
    await expect.poll(lastCode).not.toBe(before);
    await field(t('SECURITY_TICKET')).fill(lastCode()!);
    await press('TRANSFER');
  };
  return {
    ...hand,
    open: async (kind: 'PAYA' | 'PAYA_FILE') => {
      await openBank(page, language);
      await page.getByRole('tab', { name: t('OPERATIONS') }).click();
      await press('GROUP_TRANSFER');
      await page.getByRole('dialog').getByText(t(kind), { exact: true }).click();
    },
    /** Writes the transfers and goes on; the last one without adding it first. */
    writeTransfers: async (transfers: { amount: string; iban: string; name: string }[]) => {
      for (const transfer of transfers) {
        await field(t('TRANSFER_AMOUNT')).fill(transfer.amount);
        await field(t('DESTINATION_IBAN')).fill(transfer.iban);
        await expect(page.getByText(transfer.name).last()).toBeVisible();
        if (transfer !== transfers.at(-1)) await press('ADD');
      }
      await press('APPLY_N_NEXT');
    },
    chooseSource: async (deposit = '110-810-1034567-1') => {
      await press('SOURCE_DEPOSIT');
      await choose(new RegExp(deposit));
      await press('OK');
    },
    confirm,
    send: async (lastCode: () => string | undefined) => {
      await confirm(lastCode);
      await expect(page.getByText(t('TRANSACTION_SUCCESFUL'))).toBeVisible();
    },
  };
}
