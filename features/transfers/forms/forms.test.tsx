/*
 * Drives the transfer forms through the app's navigation against a test backend. Each test starts
 * with a customer who is signed in at the bank and whose deposits and cards are loaded. It opens a
 * screen, works it by the names and roles a screen reader would find, and then checks the route,
 * the draft in `bankSession`, the toasts or the requests sent.
 */
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getUserCards } from '@/api/bankCards';
import { getDeposits } from '@/api/bankDeposits';
import type { TextKey } from '@/core/texts/tables';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { loadAccount } from '@/features/banking/account/loadAccount';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { refreshBankData } from '@/features/banking/shared/orders/bankChanges';
import { bankSession } from '@/session/bankSession';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { signInAtBank } from '@/testing/passBankLogin';
import { signIn, testBackend } from '@/testing/testSession';
import { rialText } from '@/ui/amounts/RialAmountText';
import { toastStore } from '@/ui/toasts/toasts';

const backend = testBackend();

// The backend and `bankSession` are shared by all tests here, so both are emptied before anything
// else. Signing in to the app comes before signing in at the bank, and the deposits and cards can
// be fetched only after both.
beforeEach(async () => {
  backend.reset();
  bankSession.clear();
  await signIn('maryam@pelora.example', 'business-toranj');
  await signInAtBank();
  await fetchUserBanks();
  const deposits = (await getDeposits(1))!.data!.result!.depositBeans!;
  const cards = (await getUserCards(1))!.data!.result!.cardBeans!;
  // The lists go straight into the session, so a test can open a transfer form without passing
  // through the account's own pages first.
  bankSession.set('selectedAccountDeposits', deposits);
  bankSession.set('selectedAccountCards', cards);
  bankSession.set('allCards', cards);
});

/**
 * A text key is translated and must match the whole name; a pattern is for names that hold more,
 * such as a deposit's number.
 */
const press = async (name: TextKey | RegExp, role = 'button') =>
  userEvent.click(await screen.findByRole(role, { name: typeof name === 'string' ? t(name) : name }));
/**
 * The pattern is tied only to the start of the label, which may go on after the translated text.
 * Pasting enters the text in one change, so a look-up meets the whole number and not each digit on
 * its way.
 */
const write = async (key: TextKey, text: string) => {
  const field = await screen.findByLabelText(new RegExp(`^${t(key)}`));
  await userEvent.clear(field);
  await userEvent.click(field);
  await userEvent.paste(text);
};
const isAt = (route: string) => waitFor(() => expect(currentRoute()).toBe(route));
/**
 * An inactive button is still found by its role, so its state is read from `aria-disabled`.
 */
const isOff = async (key: TextKey) =>
  (await screen.findByRole('button', { name: t(key) })).getAttribute('aria-disabled') === 'true';
/**
 * On the destination page the button stays inactive until the owner has been found, so a press
 * without waiting would do nothing.
 */
const confirm = async () => {
  await waitFor(async () => expect(await isOff('OK')).toBe(false));
  await press('OK');
};
const toasts = () => toastStore.messages.map(({ message }) => message);
/**
 * Only POST requests to this path count as saving a destination.
 */
const savings = () => backend.requests('/neobank/destination-accounts').filter(({ method }) => method === 'POST');

test('a transfer to another bank is filled in, and its destination saved once', async () => {
  openArea('BankingStack', { screen: 'ExternalTransferMainScreen' });
  await press('SOURCE_DEPOSIT');
  await press(/110-810-1034567-1/, 'radio');
  await confirm();
  await press('DESTINATION_IBAN');
  // Entered without the country code; the draft is expected to hold the number with 'IR' in front.
  await write('DESTINATION_IBAN', '950560000000802139875410');
  await confirm();
  await press(new RegExp(`^${t('REASON')}`));
  await press(/واریز حقوق/, 'radio');

  // Zero and a fraction both count as errors, although every other part of the form is filled in.
  for (const amount of ['0', '12.5']) {
    await write('TRANSFER_AMOUNT', amount);
    expect(await isOff('next')).toBe(true);
  }
  // Persian digits have to arrive in the draft as '1500000'.
  await write('TRANSFER_AMOUNT', '۱۵۰۰۰۰۰');
  // The second click falls into the first one's run and must not send a second request to save.
  await userEvent.dblClick(await screen.findByRole('button', { name: t('next') }));
  await isAt('ExternalTransferMethodScreen');
  expect(bankSession.state.externalTransferData).toMatchObject({
    amount: '1500000',
    destinationIban: 'IR950560000000802139875410',
    ownerName: 'سارا محمدی',
    reasonTitle: 'واریز حقوق',
    isInternal: false,
  });
  // Going back keeps the draft with `isSaved` set, so pressing the button again moves on without
  // another request. The count below is therefore still one.
  act(() => container.goBack());
  await press('next');
  await isAt('ExternalTransferMethodScreen');
  expect(savings()).toHaveLength(1);

  // Leaving in any way empties the form.
  act(() => container.navigate('Tabs'));
  await waitFor(() => expect(bankSession.state.externalTransferData.amount).toBe(''));
});

test('a destination in the partner bank is paid inside it', async () => {
  const [sourceDeposit, other] = bankSession.state.selectedAccountDeposits;
  // The other fields are written straight to the draft, which leaves only the destination to be
  // chosen by hand.
  bankSession.set('externalTransferData', (draft) => ({
    ...draft,
    ...{ sourceDeposit, amount: '5000', reasonCode: 'GPPC', transferDescription: 'جابه‌جایی' },
  }));
  openArea('BankingStack', { screen: 'ExternalTransferMainScreen' });
  await press('DESTINATION_IBAN');
  // The customer's own deposits stand in the book too, here under their IBAN.
  await press(new RegExp(other.ibanNumber), 'radio');
  await confirm();
  await press('next');
  await isAt('InternalTransferVerifyScreen');
  // The transfer has moved to the internal draft: the IBAN has become a deposit number, the
  // description the comment for the source, and the reason has been emptied.
  expect(bankSession.state.internalTransferData).toMatchObject({
    amount: '5000',
    sourceDeposit: { depositNumber: sourceDeposit.depositNumber },
    destinationDeposit: other.depositNumber,
    sourceComment: 'جابه‌جایی',
    reasonCode: '',
  });
  // A destination taken from the book is marked as saved, so nothing is sent although the saving
  // box is ticked by default.
  expect(savings()).toHaveLength(0);
});

test('between deposits of one customer only one reason will do, and no deposit pays itself', async () => {
  const [sourceDeposit, other] = bankSession.state.selectedAccountDeposits;
  const destinationDeposit = other.depositNumber;
  // The draft is whole, so the button is active and only the kind's own check can stop it.
  // `isSaved` keeps the saving request out of this test.
  bankSession.set('internalTransferData', (draft) => ({
    ...draft,
    ...{ sourceDeposit, destinationDeposit, amount: '5000', reasonCode: 'GPPC', isSaved: true },
  }));
  openArea('BankingStack', { screen: 'InternalTransferMainScreen' });
  await press('next');
  await waitFor(() => expect(toasts()).toEqual([t('SELECT_FINANCIAL_MANAGEMENT_FOR_REASON')]));
  await press('CHANGE_SOURCE');
  await press(new RegExp(destinationDeposit), 'radio');
  // The deposit can pay, so the button is active; that it is also the destination comes out only
  // on the press.
  await press('OK');
  await waitFor(() => expect(toasts()).toContain(t('CANT_TRANSFER_TO_SAME_DEPOSIT')));
  // Leaving the page this way keeps the old source, so the reason is the only thing left to put
  // right.
  await press('cancel');
  act(() => bankSession.set('internalTransferData', (draft) => ({ ...draft, reasonCode: 'LMAP' })));
  await press('next');
  await isAt('InternalTransferVerifyScreen');
});

test('a card that can’t pay isn’t chosen, and says so', async () => {
  openArea('BankingStack', { screen: 'CardToCardMainScreen' });
  await press('SOURCE_CARD');
  const { pan } = bankSession.state.selectedAccountCards.find(({ cardStatus }) => cardStatus === 'BLOCKED')!;
  // Only the last four digits are matched, as the full number is shown in groups and wouldn't be
  // found in one piece.
  await press(new RegExp(pan.slice(-4)), 'radio');
  await waitFor(() => expect(toasts()).toEqual([t('CANT_TRANSFER_FROM_THIS_CARD')]));
  expect(await isOff('OK')).toBe(true);
});

test('a deposit whose look-up got lost isn’t said to be missing, and is found when it is typed again', async () => {
  openArea('BankingStack', { screen: 'InternalTransferDestinationScreen' });
  // Makes the next look-up of an owner fail, so the first try ends without an answer from the
  // bank.
  backend.failNext({ path: '/neobank/get/owner', breaks: 'before' });
  await write('DESTINATION_DEPOSIT', '110-810-1078901-1');
  await screen.findByText(t('problem'));
  // The same number again: `write` empties the field first, which makes the screen forget the
  // failed look-up, and so the number is asked for anew.
  await write('DESTINATION_DEPOSIT', '110-810-1078901-1');
  expect(await screen.findByText('شرکت پخش بهار')).toBeTruthy();
  await confirm();
  await isAt('InternalTransferMainScreen');
  expect(bankSession.state.internalTransferData.ownerName).toBe('شرکت پخش بهار');
});

test('once money may have left, no old balance says otherwise', async () => {
  const [sourceDeposit] = bankSession.state.selectedAccountDeposits;
  bankSession.set('externalTransferData', (draft) => ({ ...draft, sourceDeposit }));
  businessStore.updateHasFetchedBankDataBefore(true);
  openArea('BankingStack', { screen: 'ExternalTransferMainScreen' });
  // The balance has to be seen first, or its absence at the end would prove nothing.
  await screen.findByText(rialText(sourceDeposit.availableBalance));
  act(refreshBankData);
  expect(screen.queryByText(rialText(sourceDeposit.availableBalance))).toBeNull();
});

test('a transfer goes on after the next sign-in where the bank has ended the session: at the number of its destination', async () => {
  const form = ['BankingStack', { screen: 'ExternalTransferMainScreen' }] as const;
  openArea(...form);
  await press('SOURCE_DEPOSIT');
  await press(/110-810-1034567-1/, 'radio');
  await confirm();
  await press('DESTINATION_IBAN');
  await write('DESTINATION_IBAN', '950560000000802139875410');
  await confirm();
  // Unticked, as this differs from the default and so shows later whether the input of the first
  // step was kept.
  await press('SAVE_TO_DESTINATIONS', 'checkbox');
  await press('CHANGE_DESTINATION');
  // This second number isn't confirmed, so it exists only as the input of the destination step
  // while the draft still holds the first one.
  await write('DESTINATION_IBAN', '470120000000004512879630');
  act(() => businessStore.updateSelectedBankToken(''));
  await press('LOGIN_BANK_AGAIN');

  await act(() => signInAtBank());
  await act(loadAccount);
  act(() => container.navigate(...form));
  await screen.findByText('110-810-1034567-1', { exact: false });
  const saving = await screen.findByRole('checkbox', { name: t('SAVE_TO_DESTINATIONS') });
  // Still unticked, so the box was restored and didn't fall back to its default.
  expect(saving.getAttribute('aria-checked')).toBe('false');
  await press('CHANGE_DESTINATION');
  // Nothing is typed here: the owner can only appear because the unconfirmed number came back and
  // was looked up again.
  await screen.findByText('علی رضایی');
  await confirm();
  // The second IBAN replaces the first one only now, by the confirmation, and the source chosen
  // before the interruption is still there.
  expect(bankSession.state.externalTransferData).toMatchObject({
    destinationIban: 'IR470120000000004512879630',
    sourceDeposit: { depositNumber: '110-810-1034567-1', depositStatus: 'OPEN' },
  });
});
