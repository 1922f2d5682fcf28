import { onlineManager } from '@tanstack/react-query';
import { act, screen, waitFor } from '@testing-library/react';
import type { DepositBean } from '@/api/bankDeposits';
import { businessStore } from '@/core/stores/business';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { t } from '@/core/translations/LanguageProvider';
import { button, press } from '@/testing/hand';
import { openTab } from '@/testing/openArea';
import { ownersBackend, signIn } from '@/testing/testSession';
import PeloraPayDashboardScreen from './PeloraPayDashboardScreen';
import { chooseProductDeposit } from './shared/chooseProductDeposit';
import { loadTerminals } from './terminals/selectedTerminal';

const backend = ownersBackend();
const path = '/pay/terminals';

test('a list that doesn’t load isn’t an empty one, and the next try shows the terminal', async () => {
  backend.failNext({ path, status: 500 });
  openTab(PeloraPayDashboardScreen);
  await screen.findByText(t('SERVER_FAULT'));
  backend.failNext({ path, breaks: 'before' });
  await press(t('RETRY'));
  await screen.findByText(t('problem'));
  act(() => {
    onlineManager.setOnline(false);
    onlineManager.setOnline(true);
  });
  await waitFor(() => expect(businessStore.selectedTerminalId).toBe('terminal-toranj'));
});

test('the terminals of a business that was left don’t become those of the next', async () => {
  backend.failNext({ path, delayMs: 100 });
  const late = loadTerminals();
  businessStore.updateSelectedBusinessId('business-export');
  await loadTerminals();
  expect((await late)?.data).toMatchObject([{ id: 'terminal-toranj' }]);
  expect(businessStore.payTerminals.map(({ id }) => id)).toEqual(['terminal-export']);
  expect(businessStore.selectedTerminalId).toBe('terminal-export');
});

test('a user without a business is led to a first one', async () => {
  await signIn('negar@pelora.example');
  openTab(PeloraPayDashboardScreen);
  await press(t('REQUEST_SHARED_GATEWAY'));
  expect(await screen.findByRole('dialog', { name: t('BUSINESS_CREATION') })).toBeTruthy();
});

test('who has the deposit that a gateway needs isn’t told to open one', async () => {
  await signIn('mahsa@pelora.example', 'business-mahsa');
  backend.failNext({ path: '/company/:companyId/bank-accounts/v2', status: 500 });
  openTab(PeloraPayDashboardScreen);
  await press(t('RETRY'));
  await screen.findByText(t('DONE'));
  expect((await button(t('REQUEST_SHARED_GATEWAY'))).getAttribute('aria-disabled')).not.toBe('true');
});

test('an accountant can’t request a first terminal', async () => {
  await signIn('reza@pelora.example', 'business-toranj');
  act(() => {
    businessStore.updatePayTerminals([]);
    businessStore.updateHasFetchedPeloraPayDataBefore(true);
  });
  openTab(PeloraPayDashboardScreen);
  expect(await screen.findByText(t('ASK_A_MANAGER_TO_ADD_A_GATEWAY'))).toBeTruthy();
});

test('money goes only to an open deposit of the app’s own kind that the business shows', () => {
  const deposit = (depositNumber: string, depositStatus = 'OPEN') => ({ depositNumber, depositStatus }) as DepositBean;
  const account = (...accountDepositNumbers: string[]) =>
    ({ bankId: '1', accountDepositNumbers }) as BusinessUserBankAccount;
  const deposits = [deposit('1-455-9-1'), deposit('1-455-9-2', 'CLOSED'), deposit('1-810-9-1'), deposit('1-456-9-1')];
  const connected = account('1-455-9-2', '1-810-9-1', '1-456-9-1');
  expect(chooseProductDeposit(deposits, [connected])?.depositNumber).toBe('1-456-9-1');
  expect(chooseProductDeposit(deposits, [account('1-810-9-1')])).toBeUndefined();
});
