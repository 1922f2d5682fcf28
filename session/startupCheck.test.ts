import { waitFor } from '@testing-library/react';
import { loginWithPassword } from '@/api/account';
import type { DepositBean } from '@/api/bankDeposits';
import { flagStore } from '@/core/flags';
import { askForBiometrics } from '@/core/platform/biometrics';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { preferencesStore } from '@/core/stores/preferences';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';
import { samplePassword } from '@/local-backend/sample/seed';
import { startBackend, type Backend } from '@/local-backend/startBackend';
import { bankSession } from './bankSession';
import { clearLocalSession } from './clearLocalSession';
import { checkPersistedData, lastStart, runStartupCheck } from './startupCheck';

jest.mock('@/core/platform/biometrics');

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend();
  userAccountStore.updateBaseUrl(`${backend.url}/api/v1`);
  await checkPersistedData();
});
afterAll(() => backend.close());

async function signIn(name: string) {
  const reply = await loginWithPassword(`${name}@pelora.example`, samplePassword, await getDeviceInfoWithId());
  userAccountStore.updateToken(reply!.data!.token);
  userAccountStore.updateRefreshToken(reply!.data!.refreshToken);
}

beforeEach(async () => {
  backend.reset();
  clearLocalSession();
  flagStore.updateEnabled([]);
  await signIn('maryam');
});

// Stands first, as this is asked but once in a run, and the server may raise the flag for it at any start.
test('a failed question for the state of banking is asked again', async () => {
  flagStore.updateEnabled(['should-check-banking-availability']);
  preferencesStore.updateIsBankEnabled(false);
  backend.failNext({ path: '/app-setting/banking-status', status: 500 });
  await runStartupCheck();
  expect(preferencesStore.isBankEnabled).toBe(false);
  await waitFor(() => expect(preferencesStore.isBankEnabled).toBe(true));
});

test('a stored session leads to the user, the business with its own settings, and its default year', async () => {
  const refreshToken = userAccountStore.refreshToken;
  expect(await runStartupCheck()).toBe(true);
  expect(userAccountStore.refreshToken).not.toBe(refreshToken);
  expect(userAccountStore.fullname).toBe('مریم احمدی');
  expect(businessStore.role).toBe('MANAGER');
  expect(businessStore.settingsBusinessId).toBe(businessStore.selectedBusinessId);
  const years = businessStore.selectedBusinessData?.accountingSetting?.financialYear;
  expect(businessStore.selectedFYId).toBe(years?.find((year) => year.default)?._id);
});

test('one fault does not keep the user out', async () => {
  backend.failNext({ path: '/users/profile', status: 500 });
  backend.failNext({ path: '/company/list', status: 429 });
  expect(await runStartupCheck()).toBe(true);
  expect(userAccountStore.showIranAccess).toBe(false);
});

test('a business that the user has lost gives way to the first one, whose currency comes with it', async () => {
  businessStore.updateSelectedBusinessId('gone');
  expect(await runStartupCheck()).toBe(true);
  expect(businessStore.selectedBusinessId).toBe(businessStore.businessData[0]._id);
});

test("nothing is left of a business that was the user's only one", async () => {
  businessStore.updateBusinessData([{ _id: 'gone', name: 'Gone' }]);
  businessStore.updateSelectedBusinessId('gone');
  await signIn('negar');
  expect(await runStartupCheck()).toBe(true);
  expect(businessStore).toMatchObject({ businessData: [], selectedBusinessId: '' });
});

test.each<[string, () => void | Promise<unknown>, { showIranAccess?: boolean; keepsToken?: boolean }]>([
  ['no stored token', () => userAccountStore.updateToken(''), {}],
  ['a refused refresh', () => userAccountStore.updateRefreshToken('forged'), { keepsToken: true }],
  [
    'a profile that fails twice',
    () => backend.failNext({ path: '/users/profile', status: 500, times: 2 }),
    { showIranAccess: true, keepsToken: true },
  ],
  [
    'a list of businesses that fails twice behind the biometric prompt',
    () => {
      preferencesStore.updateUseBiometrics(true);
      jest.mocked(askForBiometrics).mockResolvedValue({ success: true });
      backend.failNext({ path: '/company/list', status: 429, times: 2 });
    },
    { showIranAccess: true, keepsToken: true },
  ],
  [
    'a backend out of reach, when the flag asks for the probe',
    () => {
      flagStore.updateEnabled(['should-check-internet-status']);
      backend.failNext({ path: '/', text: 'no JSON' });
    },
    { showIranAccess: true, keepsToken: true },
  ],
])('%s keeps the user out', async (_name, prepare, { showIranAccess = false, keepsToken = false }) => {
  await prepare();
  expect(await runStartupCheck()).toBe(false);
  expect(userAccountStore.showIranAccess).toBe(showIranAccess);
  expect(userAccountStore.hasSessionExpired).toBe(false);
  expect(Boolean(userAccountStore.token)).toBe(keepsToken);
});

test.each(['user_cancel', 'lockout'])(
  'a biometric prompt that ends with "%s" keeps the tokens for the next start',
  async (error) => {
    preferencesStore.updateUseBiometrics(true);
    jest.mocked(askForBiometrics).mockResolvedValue({ success: false, error });
    backend.clearRequests();
    expect(await runStartupCheck()).toBe(false);
    expect(userAccountStore.token).not.toBe('');
    expect(backend.requests('/auth/refresh-tokens')).toHaveLength(0);
  },
);

test('home may be shown before the server answers, yet not before the biometric prompt', async () => {
  await runStartupCheck();
  backend.failNext({ path: '/auth/refresh-tokens', delayMs: 200 });
  lastStart.mayBeShown = false;
  const check = runStartupCheck();
  expect(lastStart.mayBeShown).toBe(true);
  expect(await check).toBe(true);

  preferencesStore.updateUseBiometrics(true);
  jest.mocked(askForBiometrics).mockResolvedValue({ success: false, error: 'user_cancel' });
  lastStart.mayBeShown = false;
  expect(await runStartupCheck()).toBe(false);
  expect(lastStart.mayBeShown).toBe(false);
});

test('signing out leaves nothing for the next user', async () => {
  await runStartupCheck();
  userAccountStore.updateAvatarBase64('data:');
  bankSession.set('bankAccounts', [{ _id: 'account' } as BusinessUserBankAccount]);
  bankSession.set('allDeposits', [{ depositNumber: 'deposit' } as DepositBean]);
  appQueryClient.setQueryData(['staff'], ['someone']);
  clearLocalSession();
  expect(userAccountStore).toMatchObject({ token: '', fullname: '', mobile: '', avatarBase64: '', loyaltyPoint: 0 });
  expect(businessStore).toMatchObject({
    businessData: [],
    selectedBusinessId: '',
    selectedFYId: '',
    settingsBusinessId: '',
  });
  expect(bankSession.state).toMatchObject({ bankAccounts: [], allDeposits: [] });
  expect(appQueryClient.getQueryData(['staff'])).toBeUndefined();
});
