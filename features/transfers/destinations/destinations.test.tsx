import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getCompanyDestinations } from '@/api/bankTransfers';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/fetchUserBanks';
import type { Backend } from '@/local-backend/startBackend';
import { currentRoute, openArea } from '@/testing/openArea';
import { signInAtBank } from '@/testing/passBankLogin';
import { signIn, startTestBackend } from '@/testing/testSession';

let backend: Backend;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  backend.reset();
  await signIn('maryam@pelora.example', 'business-toranj');
  await signInAtBank();
  await fetchUserBanks();
});

const press = async (name: TextKey | RegExp, role = 'button') =>
  userEvent.click(await screen.findByRole(role, { name: typeof name === 'string' ? t(name) : name }));
const saved = async () => (await getCompanyDestinations(1, 'CARD'))!.data!.map(({ ownerName }) => ownerName);

test('saved destinations are found, and removed although the answer gets lost', async () => {
  openArea('BankingStack', { screen: 'DestinationManagementScreen' });
  await screen.findByText('علی رضایی');
  await userEvent.type(screen.getByLabelText(t('search')), '6037-99');
  await waitFor(() => expect(screen.queryByText('علی رضایی')).toBeNull());

  await press(/سارا/);
  await press('delete');
  backend.failNext({ path: '/neobank/destination-accounts/:id', breaks: 'after' });
  await press('delete');
  // The search ends with what it has found.
  await screen.findByText('علی رضایی');
  expect(await saved()).toEqual(['علی رضایی']);

  await press('IBAN_', 'tab');
  await press(/صاحب مغازه/);
  await press('edit');
  await waitFor(() => expect(currentRoute()).toBe('DestinationEditScreen'));
});

test('a book that can’t be loaded isn’t empty', async () => {
  backend.failNext({ path: '/neobank/destination-accounts/list', status: 500 });
  openArea('BankingStack', { screen: 'DestinationManagementScreen' });
  await press('RETRY');
  expect(await screen.findByText('علی رضایی')).toBeTruthy();
});
