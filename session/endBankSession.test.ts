import type { DepositBean } from '@/api/bankDeposits';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { bankSession, type BillToPay } from './bankSession';
import { endBankSession, followBankSession } from './endBankSession';

const group = { 'GROUP_TRANSFER PAYA': [undefined, { amount: '5000' }] };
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
    sourceDeposit: { depositNumber: '1', balance: 7 },
  }));
  bankSession.set('wizards', group);
  bankSession.set('billsToPay', [bill]);
  appQueryClient.setQueryData(['bank', 'one', 'deposits'], ['deposit']);
});

test.each([
  // A transfer that was being written is still there after the next sign-in.
  ['the bank ends the session', () => businessStore.updateSelectedBankToken(''), [account], '5000', group, [bill]],
  ['the user ends it', endBankSession, [account], '', group, [bill]],
  ['another business is selected', () => businessStore.updateSelectedBusinessId('two'), [], '', {}, []],
])('when %s, nothing that was read in it stays', (_name, end, connections, amount, wizards, billsToPay) => {
  end();
  expect(businessStore).toMatchObject({ selectedBankToken: '', hasFetchedBankDataBefore: false });
  expect(bankSession.state).toMatchObject({
    bankAccounts: connections,
    allDeposits: [],
    internalTransferData: { amount },
    billsToPay,
  });
  expect(bankSession.state.wizards).toEqual(wizards);
  expect(bankSession.state.internalTransferData.sourceDeposit).toEqual(amount ? { depositNumber: '1' } : {});
  expect(appQueryClient.getQueryData(['bank', 'one', 'deposits'])).toBeUndefined();
});

test.each([
  ['the user signs out', () => bankSession.clear()],
  ['it turns out to have been sent', () => bankSession.resetDrafts()],
])('what was being written in a business is there again after the way back, until %s', (_name, end) => {
  businessStore.updateSelectedBankToken('');
  businessStore.updateSelectedBusinessId('two');
  bankSession.set('billsToPay', []);
  businessStore.updateSelectedBusinessId('one');
  expect(bankSession.state).toMatchObject({
    bankAccounts: [],
    internalTransferData: { amount: '5000' },
    wizards: group,
    billsToPay: [bill],
  });
  businessStore.updateSelectedBusinessId('two');
  end();
  businessStore.updateSelectedBusinessId('one');
  expect(bankSession.state).toMatchObject({ internalTransferData: { amount: '' }, wizards: {}, billsToPay: [] });
});

test('a transfer that may have been sent isn’t offered again in the next session', () => {
  bankSession.set('isPerhapsSent', true);
  const note = { 'NOTE line': [{ note: 'Rent' }] };
  bankSession.set('wizards', { ...note, REGISTER_SAYAD: [undefined, { sayadId: '1' }] });
  businessStore.updateSelectedBankToken('');
  expect(bankSession.state).toMatchObject({
    internalTransferData: { amount: '' },
    billsToPay: [bill],
    isPerhapsSent: false,
  });
  // A note does no harm when it is sent twice, nor does a bill.
  expect(bankSession.state.wizards).toEqual(note);
});
