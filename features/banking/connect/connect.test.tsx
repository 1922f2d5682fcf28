import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { runInAction } from 'mobx';
import { getDeposits } from '@/api/bankDeposits';
import { openDeposit } from '@/api/bankServices';
import { getOauthUrl, oauthGetToken } from '@/api/bankSignIn';
import {
  disbaleBusinessUserBankAccount,
  getBusinessUserBanks,
  updateBusinessUserBankAccount,
} from '@/api/businessBankAccounts';
import type { OnboardingRequest } from '@/api/onboarding';
import { flagStore } from '@/core/flags';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { bankSession } from '@/session/bankSession';
import { container, currentRoute, openArea, openTab } from '@/testing/openArea';
import { passBankLogin, signInAtBank } from '@/testing/passBankLogin';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { SingleBankingStartScreen } from './SingleBankingStartScreen';

jest.mock('@/ui/video/VideoPlayer', () => ({ VideoPlayer: () => null }));

const shop = 'business-toranj';
const backend = testBackend();

beforeEach(async () => {
  backend.reset();
  businessStore.updateSelectedBusinessId('');
  await signIn('maryam@pelora.example', shop);
});

const press = async (key: TextKey) =>
  userEvent.click((await screen.findAllByRole('button', { name: t(key) })).at(-1) as Element);
const toasts = () => toastStore.messages.map(({ message }) => message);

test('the owner changes which deposits the business shows, and one opened since joins them', async () => {
  const address = await passBankLogin((await getOauthUrl('0012345679'))!.itemInfo!);
  await oauthGetToken(new URL(address!).searchParams.get('code')!, 1);
  const opened = await openDeposit(1, {
    currency: 'IRR',
    depositType: 455,
    sameSignatureDepositNumber: '110-455-1034567-1',
    withdrawableAmount: '500000',
    withdrawableDeposit: '110-455-1034567-1',
    branchCode: '110',
    investmentDeposit: { interestSettlementDay: 1, interestToDepositNumber: '110-455-1034567-1' },
  });
  await fetchUserBanks();
  bankSession.set('allDeposits', (await getDeposits(1))!.data!.result!.depositBeans!);
  openArea('BankingStack', { screen: 'EditAccountScreen' });

  const before = [...businessStore.selectedBankDetailsObj.accountDepositNumbers!];
  const added = '110-813-1034567-1';
  const deposit = (number: string) => screen.findByRole('checkbox', { name: new RegExp(number) });
  await userEvent.click(await deposit('110-455-1034567-1'));
  await userEvent.click(await deposit(added));
  // Dropped on another phone meanwhile.
  const left = before.filter((number) => number !== '110-810-1034567-1');
  expect(left.length).toBeLessThan(before.length);
  await updateBusinessUserBankAccount(businessStore.selectedBankDetailsObj._id!, { accountDepositNumbers: left });
  backend.failNext({ path: '/company/bank-accounts/:accountId/v2', breaks: 'after' });
  await press('UPDATE');
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  const [{ accountDepositNumbers }] = (await getBusinessUserBanks(shop))!.itemInfo!;
  expect(accountDepositNumbers).toEqual([...left, added, opened?.data?.result]);
  expect(businessStore.selectedBankDetailsObj.accountDepositNumbers).toEqual(accountDepositNumbers);
});

test('who updates an account that another phone has disconnected hears so', async () => {
  await signInAtBank();
  await fetchUserBanks();
  openArea('BankingStack', { screen: 'EditAccountScreen' });
  await screen.findByRole('checkbox', { name: /110-810-1034567-1/ });
  await disbaleBusinessUserBankAccount(businessStore.selectedBankDetailsObj._id!);
  await press('UPDATE');
  await waitFor(() => expect(toasts()).toEqual([t('BANK_ACCOUNT_DISCONNECTED')]));
  expect(currentRoute()).toBe('Tabs');
});

const rejected = { submit_signature: { rejectReasons: ['blurred'] } };

describe('"open an account" with requests that are reviewed', () => {
  const open = async (requests: Partial<OnboardingRequest>[] | undefined) => {
    runInAction(() => (flagStore.enabled = ['bank-onboarding']));
    const data = requests?.map((request, index) => ({ _id: `request ${index}`, ...request }));
    backend.failNext({
      path: '/neobank/onboarding/',
      status: data ? 200 : 500,
      body: { success: Boolean(data), data },
    });
    openTab(() => <SingleBankingStartScreen setShowBusinessCreateModal={() => {}} reload={() => {}} />);
    await press('OPEN_ACCOUNT');
  };

  test.each<[string, Partial<OnboardingRequest>[], object | undefined]>([
    ['none', [], undefined],
    ['one that was begun', [{ status: 'PENDING', steps: rejected }], { requestId: 'request 0' }],
    ['one in review', [{ status: 'IN_PROGRESS' }], { requestId: 'request 0' }],
    ['a rejected step', [{ status: 'REJECTED', steps: rejected }], { requestId: 'request 0', isReEdit: true }],
  ])('%s', async (_, requests, params) => {
    await open(requests);
    await waitFor(() => expect(currentRoute()).toBe('ManualOpenAccountScreen'));
    const given = container.getCurrentRoute()?.params as object | undefined;
    if (params) expect(given).toMatchObject(params);
    else expect(given).toBeUndefined();
  });

  test.each<[string, Partial<OnboardingRequest>[] | undefined, string]>([
    ['a finished one', [{ status: 'PENDING' }, { status: 'COMPLETED' }], 'WAIT_FOR_FURTHER_INFORMATION'],
    ['a rejected one', [{ status: 'REJECTED', adminReason: 'too young' }], 'too young'],
    ['a list that can’t be read', undefined, 'problem'],
  ])('%s leads nowhere', async (_, requests, message) => {
    await open(requests);
    const text = new RegExp(t(message));
    await waitFor(() => expect([...toasts(), document.body.textContent].join(' ')).toMatch(text));
    expect(currentRoute()).toBe('Tabs');
  });
});
