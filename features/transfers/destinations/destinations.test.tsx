import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getCompanyDestinations } from '@/api/bankTransfers';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { currentRoute, openArea } from '@/testing/openArea';
import { signInAtBank } from '@/testing/passBankLogin';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const backend = ownersBackend();

beforeEach(async () => {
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
  // After deleting the only result, the search ends.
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

const type = async (field: TextKey, text: string) => {
  const input = await screen.findByRole('textbox', { name: t(field) });
  await userEvent.clear(input);
  await userEvent.type(input, text);
};
const isOff = (name: TextKey) => screen.getByRole('button', { name: t(name) }).getAttribute('aria-disabled') === 'true';

test('a destination is added under its title once the bank has named the owner', async () => {
  const noCards = { success: true, data: { result: { cardBeans: [] } } };
  backend.failNext({ path: '/neobank/cards', status: 200, body: noCards });
  openArea('BankingStack', { screen: 'DestinationManagementScreen' });
  await press('ADD');
  await type('title', 'بار قهوه');
  await type('CARD_NUM', '6037997200145879');
  await screen.findByText(t('YOU_HAVE_NO_ACTIVE_CARD'));
  await press(new RegExp(`${t('type')} `));
  await press('IBAN_NUM', 'option');
  // The new type starts without the card's number.
  expect(screen.queryByDisplayValue(/6037/)).toBeNull();
  await type('IBAN_NUM', '950560000000802139875410');
  expect(isOff('SAVE')).toBe(true);
  await screen.findByText('سارا محمدی');

  backend.failNext({ path: '/neobank/destination-accounts', status: 400, body: { message: 'SERVER_INPUT_WRONG' } });
  await press('SAVE');
  await waitFor(() => expect(toastStore.messages.at(-1)?.message).toBe(t('SERVER_INPUT_WRONG')));
  backend.failNext({ path: '/neobank/destination-accounts', breaks: 'after' });
  await press('SAVE');
  await waitFor(() => expect(currentRoute()).toBe('DestinationManagementIbans'));
  const ibans = (await getCompanyDestinations(1, 'IBAN'))!.data!;
  expect(ibans.filter(({ accountNumber }) => accountNumber === '950560000000802139875410')).toMatchObject([
    { ownerName: 'بار قهوه', ownerFirstName: 'سارا', ownerLastName: 'محمدی' },
  ]);
});

test('the title of a company can be changed, which has one name only', async () => {
  openArea('BankingStack', { screen: 'DestinationManagementScreen' });
  await press('IBAN_', 'tab');
  await press(/پخش قهوه البرز/);
  await press('edit');
  await type('title', ' ');
  expect(isOff('SAVE')).toBe(true);
  await type('title', 'البرز');
  await press('SAVE');
  expect(await screen.findByText('البرز')).toBeTruthy();
});
