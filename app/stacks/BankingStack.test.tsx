/*
 * Checks what the banking stack shows as the bank session comes and goes, and what a member who is
 * not the account's owner can reach. Both tests change the business store directly and expect the
 * open pages to follow.
 */
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { DepositBean } from '@/api/bankDeposits';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { container, currentRoute, openArea } from '@/testing/openArea';

test('banking shows nothing without a session, and what was typed is there in the next one', async () => {
  // The label is matched by its beginning only, so text after the translated name does not matter.
  const amount = () => screen.findByLabelText<HTMLInputElement>(new RegExp(`^${t('TRANSFER_AMOUNT')}`));
  const open = () => act(() => container.navigate('BankingStack', { screen: 'CardToCardMainScreen' }));
  businessStore.updateSelectedBankToken('token');
  openArea('BankingStack', { screen: 'CardToCardMainScreen' });
  await userEvent.type(await amount(), '250000');

  // An empty token ends the session while the page is open: the transfer page must vanish and the
  // way back to the bank tab must appear.
  act(() => businessStore.updateSelectedBankToken(''));
  expect(screen.queryByText(t('CARD_TO_CARD'))).toBeNull();
  await userEvent.click(screen.getByText(t('LOGIN_BANK_AGAIN')));
  expect(currentRoute()).toBe('Tabs');

  act(() => businessStore.updateSelectedBankToken('another token'));
  open();
  // The digits typed as 250000 come back grouped, so the amount has outlived the ended session.
  // Leaving with the back button discards it, and the next visit starts blank.
  expect((await amount()).value).toBe('250,000');
  await userEvent.click(screen.getByRole('button', { name: t('BACK') }));
  open();
  expect((await amount()).value).toBe('');
});

test('members see what the owner lets them see, and can order nothing', async () => {
  businessStore.updateBusinessData([{ _id: 'one', name: 'one' }]);
  // An explicit false for isAdmin is what marks a member. The card transfer is then refused, while
  // the deposit details, which are on the members' list, still open.
  businessStore.updateSelectedBankDetailsObj({ _id: 'account', isAdmin: false });
  openArea('BankingStack', { screen: 'CardToCardMainScreen' });
  expect(await screen.findByText(t('notAuthorized'))).toBeTruthy();
  const depositData = { depositNumber: '1' } as DepositBean;
  act(() => container.navigate('BankingStack', { screen: 'DepositDetailsScreen', params: { depositData } }));
  expect(await screen.findByText(t('DEPOSIT_DETAILS'))).toBeTruthy();
});
