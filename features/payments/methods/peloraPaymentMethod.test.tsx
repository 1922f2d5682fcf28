import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { paymentGatewayList } from '@/api/payments';
import { openAuthSession } from '@/core/platform/authSession';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { bankCards } from '@/local-backend/bank/cards';
import { bankConnections } from '@/local-backend/bank/connections';
import { transaction } from '@/local-backend/server/records';
import { openArea } from '@/testing/openArea';
import { passBankLogin } from '@/testing/passBankLogin';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

jest.mock('@/core/platform/authSession', () => ({ canHostAuthSession: async () => true, openAuthSession: jest.fn() }));

const shop = 'business-toranj';
const deposit = '110-455-1034567-2';

const backend = testBackend();
beforeEach(() => {
  backend.reset();
  jest
    .mocked(openAuthSession)
    .mockReset()
    .mockImplementation((address) => passBankLogin(address));
});

async function open(accountDepositNumbers: string[], changes: Parameters<typeof bankConnections.put>[1] = {}) {
  transaction(() => {
    const connection = bankConnections.find(({ companyId }) => companyId === shop)!;
    bankConnections.put(connection, { accountDepositNumbers, ...changes });
  });
  businessStore.updateSelectedBusinessId('');
  await signIn('maryam@pelora.example', shop);
  openArea('BusinessStack', { screen: 'BusinessPaymentGatewaysScreen' });
  await press('CONNECT_PELORA_ACCOUNT');
}

const press = async (key: TextKey) =>
  userEvent.click((await screen.findAllByRole('button', { name: t(key) })).at(-1) as Element);

test('the business’s deposit becomes a payment method, once, with its own card', async () => {
  jest.mocked(openAuthSession).mockResolvedValueOnce(undefined);
  await open([deposit]);
  await press('RETRY');
  await userEvent.type(await screen.findByRole('textbox'), 'Maryam');
  const path = `/payment-gateways/${shop}`;
  backend.failNext({ path, method: 'POST', status: 400 });
  await press('CONNECT_PELORA_ACCOUNT');
  await waitFor(() => expect(businessStore.hasFetchedPaymentGateways).toBe(false));
  await waitFor(() => expect(businessStore.hasFetchedPaymentGateways).toBe(true));
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('Maryam');
  backend.failNext({ path, method: 'POST', breaks: 'after' });
  await press('CONNECT_PELORA_ACCOUNT');
  await waitFor(() => expect(screen.queryByText(t('CONNECT_PELORA_ACCOUNT'))).toBeNull());
  const { data = [] } = (await paymentGatewayList(shop))!;
  const [method, ...others] = data.filter(({ accountNumber }) => accountNumber === deposit);
  expect(others).toEqual([]);
  expect(method).toMatchObject({ title: 'Maryam', iban: expect.stringMatching(/^\d{24}$/) as string });
  expect(bankCards.get(method.cardNumber)?.depositNumber.replaceAll('.', '-')).toBe(deposit);
});

test('a business without such a deposit is sent to the bank tab, and nobody has to sign in', async () => {
  await open(['110-810-1034567-1']);
  expect(await screen.findByText(t('FIRST_CONNECT_PELORA_ACCOUNT'))).toBeTruthy();
  expect(openAuthSession).not.toHaveBeenCalled();
});

test('an accountant’s own deposit, which they have connected and shared, doesn’t pass for the business’s', async () => {
  const shared = { depositNumber: deposit, roles: ['ACCOUNTANT'], customAccess: [] };
  const accessList = [{ userId: 'user-maryam', accessibleDeposits: [shared] }];
  await open([deposit], { ownerId: 'user-reza', accessList });
  await userEvent.type(await screen.findByRole('textbox'), 'Maryam');
  await press('CONNECT_PELORA_ACCOUNT');
  await waitFor(() => expect(toastStore.messages).toMatchObject([{ message: t('SERVER_PAY_DEPOSIT_WRONG') }]));
  const { data = [] } = (await paymentGatewayList(shop))!;
  expect(data.filter(({ accountNumber }) => accountNumber === deposit)).toEqual([]);
});
