import { act, screen, waitFor } from '@testing-library/react';
import { getTrialBalanceSheet } from '@/api/accountingReports';
import { getDepositsAccountant } from '@/api/bankDeposits';
import { endRequestSession } from '@/core/request/session';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { memberOf, members } from '@/local-backend/server/businesses';
import { openArea } from '@/testing/openArea';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { followRole } from './followRole';

const shop = 'business-toranj';
const backend = testBackend();
let stop = () => undefined as void;
beforeEach(async () => {
  backend.reset();
  await signIn('reza@pelora.example', shop);
  stop = followRole();
});
afterEach(() => {
  stop();
  endRequestSession();
});

const openBooks = () => getTrialBalanceSheet(shop, businessStore.selectedFYId);
const member = () => memberOf(shop, 'user-reza')!;

test('whoever is no accountant any more finds out when the books are refused, and reads no page of them any longer', async () => {
  openArea('BookKeepingStack', { screen: 'BanksScreen' });
  await screen.findAllByText(/بانک/);
  members.put(member(), { role: 'VIEWER' });
  await act(openBooks);
  await screen.findByText(t('notAuthorized'));
  expect(screen.queryByText(/بانک/)).toBeNull();
  expect([businessStore.role, businessStore.selectedBusinessId]).toEqual(['VIEWER', shop]);
});

test.each([
  ['the books', openBooks],
  ['the bank', () => getDepositsAccountant(1, 'bank-toranj-1034567')],
])('whoever was taken out of the team and asks for %s goes on in another business, and is told', async (_name, ask) => {
  members.remove(member());
  await ask();
  await waitFor(() => expect(toastStore.messages.at(-1)?.message).toMatch(t('NO_LONGER_IN_TEAM')));
  expect(businessStore.selectedBusiness?.name).toBe('Toranj Export');
});
