import type { DepositBean } from '@/api/bankDeposits';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { bankSession } from './bankSession';
import { endBankSession, followBankSession } from './endBankSession';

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
  bankSession.set('internalTransferData', (draft) => ({
    ...draft,
    amount: '5000',
    sourceDeposit: { depositNumber: '1' },
  }));
  appQueryClient.setQueryData(['bank', 'one', 'deposits'], ['deposit']);
});

test.each([
  // Who was writing a transfer goes on with it after the next sign-in, from an account that is chosen anew.
  ['the bank ends the session', () => businessStore.updateSelectedBankToken(''), [account], '5000'],
  ['the user ends it', endBankSession, [account], ''],
  ['another business is selected', () => businessStore.updateSelectedBusinessId('two'), [], ''],
])('when %s, nothing that was read in it stays', (_name, end, connections, amount) => {
  end();
  expect(businessStore).toMatchObject({ selectedBankToken: '', hasFetchedBankDataBefore: false });
  expect(bankSession.state).toMatchObject({
    bankAccounts: connections,
    allDeposits: [],
    internalTransferData: { amount },
  });
  expect(bankSession.state.internalTransferData.sourceDeposit).toEqual({});
  expect(appQueryClient.getQueryData(['bank', 'one', 'deposits'])).toBeUndefined();
});
