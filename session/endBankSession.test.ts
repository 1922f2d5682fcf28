import type { DepositBean } from '@/api/bankDeposits';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { bankSession, type BillToPay, type GroupTransferRow } from './bankSession';
import { endBankSession, followBankSession } from './endBankSession';

const row = { amount: '5000' } as GroupTransferRow;
const bill: BillToPay = { type: 'GAS' };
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
  bankSession.set('groupTransfers', { PAYA: [row], INTERNAL: [] });
  bankSession.set('billsToPay', [bill]);
  appQueryClient.setQueryData(['bank', 'one', 'deposits'], ['deposit']);
});

test.each([
  // A transfer that was being written is still there after the next sign-in; only the account is chosen anew.
  ['the bank ends the session', () => businessStore.updateSelectedBankToken(''), [account], '5000', [row], [bill]],
  ['the user ends it', endBankSession, [account], '', [row], [bill]],
  ['another business is selected', () => businessStore.updateSelectedBusinessId('two'), [], '', [], []],
])('when %s, nothing that was read in it stays', (_name, end, connections, amount, PAYA, billsToPay) => {
  end();
  expect(businessStore).toMatchObject({ selectedBankToken: '', hasFetchedBankDataBefore: false });
  expect(bankSession.state).toMatchObject({
    bankAccounts: connections,
    allDeposits: [],
    internalTransferData: { amount },
    groupTransfers: { PAYA },
    billsToPay,
  });
  expect(bankSession.state.internalTransferData.sourceDeposit).toEqual({});
  expect(appQueryClient.getQueryData(['bank', 'one', 'deposits'])).toBeUndefined();
});

test('a transfer that may have been sent isn’t offered again in the next session', () => {
  bankSession.set('isPerhapsSent', true);
  const note = { 'NOTE line': [{ note: 'Rent' }] };
  bankSession.set('wizards', { ...note, REGISTER_SAYAD: [undefined, { sayadId: '1' }] });
  businessStore.updateSelectedBankToken('');
  expect(bankSession.state).toMatchObject({
    internalTransferData: { amount: '' },
    groupTransfers: { PAYA: [] },
    billsToPay: [],
    isPerhapsSent: false,
  });
  // A note does no harm when it is sent twice.
  expect(bankSession.state.wizards).toEqual(note);
});
