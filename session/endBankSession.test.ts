import type { DepositBean } from '@/api/bankDeposits';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { bankSession } from './bankSession';
import { followBankSession } from './endBankSession';

const account = { _id: 'account', cif: '7' } as BusinessUserBankAccount;

beforeAll(() => {
  followBankSession();
});
beforeEach(async () => {
  await businessStore.getStoredData();
  businessStore.updateSelectedBusinessId('one');
  businessStore.updateSelectedBankToken('token');
  businessStore.updateHasFetchedBankDataBefore(true);
  bankSession.set('bankAccounts', [account]);
  bankSession.set('allDeposits', [{ depositNumber: '1' } as DepositBean]);
  bankSession.set('internalTransferData', (draft) => ({ ...draft, amount: '5000' }));
  appQueryClient.setQueryData(['bank', 'one', 'deposits'], ['deposit']);
});

test.each([
  ['the bank ends the session', () => businessStore.updateSelectedBankToken(''), [account]],
  ['another business is selected', () => businessStore.updateSelectedBusinessId('two'), []],
])('when %s, nothing that was read in it stays', (_name, end, connections) => {
  end();
  expect(businessStore).toMatchObject({ selectedBankToken: '', hasFetchedBankDataBefore: false });
  expect(bankSession.state).toMatchObject({
    bankAccounts: connections,
    allDeposits: [],
    internalTransferData: { amount: '' },
  });
  expect(appQueryClient.getQueryData(['bank', 'one', 'deposits'])).toBeUndefined();
});
