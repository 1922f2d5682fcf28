import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { bankSession } from '@/session/bankSession';
import { endBankSession } from '@/session/endBankSession';
import { openArea } from '@/testing/openArea';
import { signInAtBank } from '@/testing/passBankLogin';
import { ownersBackend } from '@/testing/testSession';
import type { PageDestination } from '@/ui/pages/pageNavigation';
import { rialText } from '@/ui/amounts/RialAmountText';

const backend = ownersBackend();
const deposits = '/neobank/deposits';
const cards = '/neobank/cards';

beforeEach(async () => {
  endBankSession();
  await signInAtBank();
  await fetchUserBanks();
});

const press = async (key: TextKey) => userEvent.click(await screen.findByRole('button', { name: t(key) }));
const isGone = (key: TextKey) => waitFor(() => expect(screen.queryByText(t(key))).toBeNull());

const page = (name: string) => ['BankingStack', { screen: name }] as unknown as PageDestination;
const card = /6299.?4100.?0000.?0016/;
const deposit = /110-810-1034567-1/;

test.each<[page: string, refused: string, row: RegExp, claim: TextKey, opens: TextKey | undefined]>([
  ['CardToCardSourceScreen', cards, card, 'YOU_HAVE_NO_ACTIVE_CARD', undefined],
  ['CardToCardDestinationScreen', cards, card, 'YOU_HAVE_NO_ACTIVE_CARD', undefined],
  ['InternalTransferDestinationScreen', deposits, deposit, 'NO_DESTINATION_ADDED', undefined],
  ['ExternalTransferSourceScreen', deposits, deposit, 'NO_DEPOSIT_FOUND', undefined],
  ['EditAccountScreen', deposits, deposit, 'NO_DEPOSIT_FOUND', undefined],
  ['AccountAccessManagementScreen', deposits, deposit, 'NO_DEPOSIT_FOUND', 'GIVE_ACCESS'],
])('%s doesn’t take what was refused for missing', async (name, refused, row, claim, opens) => {
  backend.failNext({ path: refused, status: 500 });
  openArea(...page(name));
  if (opens) await press(opens);
  await screen.findByRole('button', { name: t('RETRY') });
  expect(screen.queryByText(row)).toBeNull();
  expect(screen.queryByText(t(claim))).toBeNull();
  await press('RETRY');
  await screen.findAllByText(row);
  await isGone('RETRY');
});

test('whose a card is can be asked once the own cards are there', async () => {
  backend.failNext({ path: cards, status: 500 });
  openArea(...page('DestinationCreateScreen'));
  await screen.findByRole('button', { name: t('RETRY') });
  await userEvent.type(await screen.findByLabelText(new RegExp(`^${t('CARD_NUM')}`)), '6104337451287633');
  expect(screen.queryByText(t('YOU_HAVE_NO_ACTIVE_CARD'))).toBeNull();
  await press('RETRY');
  await screen.findByText('علی رضایی');
});

test('refused cards take no balance from the deposits', async () => {
  backend.failNext({ path: cards, status: 500 });
  openArea(...page('ExternalTransferSourceScreen'));
  const [{ availableBalance }] = await waitFor(() => {
    expect(bankSession.state.haveCardsFailed).toBe(true);
    return bankSession.state.selectedAccountDeposits;
  });
  await screen.findAllByText(rialText(availableBalance));
  expect(screen.queryByText(t('LIST_NOT_RENEWED'))).toBeNull();
});
