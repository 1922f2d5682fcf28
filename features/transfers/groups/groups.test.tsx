import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getDeposits } from '@/api/bankDeposits';
import { batchTransferFile } from '@/api/bankTransfers';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { loadAccount } from '@/features/banking/account/loadAccount';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { balanceOf } from '@/local-backend/bank/ledger';
import { bankSession } from '@/session/bankSession';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { signInAtBank } from '@/testing/passBankLogin';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const rich = '110-810-1034567-1';
const other = '110-456-1034567-1';
const reza = '110-810-1045678-1';
const bahar = '110-810-1078901-1';
const backend = ownersBackend();

beforeEach(async () => {
  await signInAtBank();
  await fetchUserBanks();
  bankSession.set('selectedAccountDeposits', (await getDeposits(1))!.data!.result!.depositBeans!);
});

const field = (name: TextKey) => screen.findByLabelText<HTMLInputElement>(new RegExp(`^${t(name)}`));
const type = async (name: TextKey, text: string) => {
  await userEvent.clear(await field(name));
  await userEvent.click(await field(name));
  await userEvent.paste(text);
};
const press = async (name: TextKey | RegExp, role = 'button') =>
  userEvent.click(await screen.findByRole(role, { name: typeof name === 'string' ? t(name) : name }));
const toasts = () => toastStore.messages.map(({ message }) => message);
const chooseSource = async (number: string) => {
  await press(new RegExp(number), 'radio');
  await press('OK');
};
const sent = () => backend.requests('/neobank/card/transfer/normal/batch');

test('a group is typed and corrected, and goes out whole from the deposit that the code was for', async () => {
  const before = [rich, reza, bahar].map(balanceOf);
  openArea('BankingStack', { screen: 'GroupTransferAmountsScreen', params: { type: 'INTERNAL' } });
  await type('TRANSFER_AMOUNT', '1000');
  await press('APPLY_N_NEXT');
  await screen.findByText(t('PLEASE_ENTER_VALID_VALUES'));
  await type('DESTINATION_DEPOSIT', reza);
  await screen.findByText('رضا کریمی');
  await press('ADD');

  // The second one is taken back into the fields, and goes on from there.
  await type('TRANSFER_AMOUNT', '2000');
  await type('DESTINATION_DEPOSIT', bahar);
  await screen.findByText('شرکت پخش بهار');
  await press('ADD');
  await press(new RegExp(`^${t('edit')}, شرکت`));
  await type('TRANSFER_AMOUNT', '2500');
  await press('APPLY_N_NEXT');

  await press(new RegExp(t('SOURCE_DEPOSIT')));
  await chooseSource(other);
  await press('RECEIVE_TICKET');
  await type('SECURITY_TICKET', '123456');
  await press('CHANGE_SOURCE');
  await chooseSource(rich);
  await waitFor(async () => expect((await field('SECURITY_TICKET')).value).toBe(''));
  await press('RECEIVE_TICKET');
  await type('SECURITY_TICKET', await waitFor(() => backend.lastCode('09121234567') ?? Promise.reject(new Error())));
  await userEvent.dblClick(await screen.findByRole('button', { name: t('TRANSFER') }));

  await screen.findByText(t('TRANSACTION_RECEIPT'));
  expect(screen.getByText('3,500 ریال')).toBeTruthy();
  expect(sent()).toHaveLength(1);
  expect([rich, reza, bahar].map((number, index) => balanceOf(number) - before[index])).toEqual([-5500, 1000, 2500]);
});

test('who goes back from a group is asked, and all of it but the code outlasts the end of the session', async () => {
  const group = ['BankingStack', { screen: 'GroupTransferAmountsScreen', params: { type: 'PAYA' } }] as const;
  const iban = 'IR470120000000004512879630';
  openArea(...group);
  await type('TRANSFER_AMOUNT', '1000');
  await type('DESTINATION_IBAN', iban);
  await screen.findByText('علی رضایی');
  await press('ADD');
  act(() => container.goBack());
  await press('KEEP_EDITING');
  await press('APPLY_N_NEXT');
  await press(new RegExp(t('SOURCE_DEPOSIT')));
  await chooseSource(other);
  await press(new RegExp(`^${t('REASON')}`));
  await press(/حقوق/, 'radio');
  await type('TRANSFER_DESCRIPTION', 'Mehr');
  await type('SECURITY_TICKET', '123456');
  act(() => businessStore.updateSelectedBankToken(''));
  await press('LOGIN_BANK_AGAIN');
  expect(currentRoute()).toBe('Tabs');

  await act(() => signInAtBank());
  await act(loadAccount);
  act(() => container.navigate(...group));
  await screen.findByText(iban, { exact: false });
  // A step takes no press in its first moments.
  await waitFor(() => press('APPLY_N_NEXT'));
  await screen.findByText(t('SELECT_TRANSFER_DETAILS'));
  screen.getByText(other, { exact: false });
  screen.getByText(/حقوق/);
  expect((await field('TRANSFER_DESCRIPTION')).value).toBe('Mehr');
  expect((await field('SECURITY_TICKET')).value).toBe('');
  await press('cancel');
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
});

test('an IBAN of the partner bank is no PAYA transfer', async () => {
  openArea('BankingStack', { screen: 'GroupTransferAmountsScreen', params: { type: 'PAYA' } });
  const { ibanNumber } = bankSession.state.selectedAccountDeposits[0];
  await type('TRANSFER_AMOUNT', '1000');
  await type('DESTINATION_IBAN', ibanNumber);
  await screen.findByText('مریم احمدی');
  await press('ADD');
  expect(toasts()).toEqual([t('USE_INTERNAL_TRANSFER_FOR_ORSANA_DEPOSITS')]);
  expect((await field('DESTINATION_IBAN')).value).toBe(ibanNumber);
});

test('a file that comes to more than the source holds says so before the code, and the bank has the last word', async () => {
  const sourceDeposit = bankSession.state.selectedAccountDeposits.find(({ depositNumber }) => depositNumber === other)!;
  const csvFile = { uri: `data:text/csv,${reza},900000000000`, fileName: 'pay.csv', type: 'text/csv' };
  const { otpRequest, batchTransferData, receivers } = (await batchTransferFile(1, 'normal', csvFile, other))!;
  openArea('BankingStack', {
    screen: 'GroupFileTransferDetailsScreen',
    params: {
      csvFile,
      type: 'INTERNAL_FILE',
      sourceDeposit,
      otpRequest,
      batchTransferData: batchTransferData!,
      receivers,
    },
  });
  await screen.findByText(t('FILE_ABOVE_BALANCE'));
  screen.getByText('رضا کریمی');
  await type('SECURITY_TICKET', '123456');
  await press('TRANSFER');
  await waitFor(() => expect(toasts()).toEqual([t('SERVER_BALANCE_TOO_LOW')]));
  expect(currentRoute()).toBe('GroupFileTransferDetailsScreen');
});
