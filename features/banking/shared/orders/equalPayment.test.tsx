import { NavigationContainer } from '@react-navigation/native';
import { cleanup, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Text } from 'react-native';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { moveMoney } from '@/local-backend/bank/ledger';
import { transaction } from '@/local-backend/server/records';
import { signInAtBank } from '@/testing/passBankLogin';
import { ownersBackend } from '@/testing/testSession';
import { testLanguage } from '@/testing/testLanguage';
import { stackOf } from '@/ui/pages/stackOf';
import { toastStore } from '@/ui/toasts/toasts';
import { beginPayment, type Payment } from './equalPayment';
import { OrderNewsDialog } from './OrderNewsDialog';
import { useBankOrder } from './useBankOrder';

const source = '110-810-1034567-1';
const other = '110-456-1034567-1';
const salaries: Payment = { amount: 30_000_000, to: ['first 20000000', 'second 10000000'] };
const backend = ownersBackend();

/** How often the order has gone out. */
let sent = 0;
let reply: ApiEnvelope | undefined;

/** The bank pays each receiver by a line of its own, and takes a fee for each. */
const pay = (...amounts: number[]) =>
  transaction(() => {
    for (const amount of amounts)
      moveMoney({ from: source, to: 'another bank', amount, fee: 5000, description: 'حقوق' });
  });

/** What the page is filled with. */
let filled = { payment: salaries, source };

function Page() {
  const { isBusy, order } = useBankOrder({ subject: { title: 'salaries', rows: [] }, ...filled });
  const send = async () => {
    sent += 1;
    return reply;
  };
  return <Text onPress={() => order(send, () => undefined)}>{isBusy ? 'busy' : 'pay'}</Text>;
}

const Stack = stackOf<{ Page: undefined }>({ Page });

/** Presses the button as after a start of the app: only what lies on the phone is left of earlier orders. */
async function payAfterStart(payment = salaries, from = source) {
  cleanup();
  filled = { payment, source: from };
  render(
    <LanguageContext value={testLanguage}>
      <NavigationContainer>
        <Stack />
        <OrderNewsDialog />
      </NavigationContainer>
    </LanguageContext>,
  );
  await press('pay');
}
const press = async (text: string) => userEvent.click(await screen.findByText(text));
const isFree = () => screen.findByText('pay');

async function loseAnswer(payment = salaries, from = source) {
  reply = undefined;
  await payAfterStart(payment, from);
  await screen.findByText(t('BANK_RESULT_UNKNOWN'));
  await press(t('GOT_IT'));
}

beforeEach(async () => {
  await signInAtBank();
  await fetchUserBanks();
  sent = 0;
});

test.each([
  ['typed', salaries],
  ['in a file', { ...salaries, to: [] }],
])('salaries %s whose answer got lost are found, and paid again only by who wants it', async (_, payment) => {
  await loseAnswer(payment);
  pay(20_000_000, 10_000_000);

  await payAfterStart(payment);
  await screen.findByText(new RegExp(t('EQUAL_IN_STATEMENT')));
  screen.getByText('30,000,000 ریال');
  await press(t('DONT_PAY'));
  await isFree();
  expect(sent).toBe(1);

  // The code has got old over the question, which isn't asked again then.
  reply = { success: false, message: 'SERVER_CODE_WRONG' };
  await press('pay');
  await press(t('PAY_AGAIN'));
  await isFree();
  reply = { success: true };
  await press('pay');
  await waitFor(() => expect(sent).toBe(3));
  await isFree();

  // Nobody is asked about an equal payment after one that is known to have worked.
  await payAfterStart(payment);
  await waitFor(() => expect(sent).toBe(4));
});

test.each([
  ['EQUAL_NOT_IN_STATEMENT', () => pay(20_000_000)],
  ['EQUAL_PERHAPS_IN_STATEMENT', () => pay(20_000_000, 3_000_000, 10_000_000)],
  ['EQUAL_STATEMENT_UNREAD', () => backend.failNext({ path: '/neobank/deposit/statement', status: 500 })],
] as const)(
  '%s is said where it is so, and a refusal of the next try leaves the first one open',
  async (text, happen) => {
    await loseAnswer();
    happen();
    for (const _ of [1, 2]) {
      reply = { success: false, message: 'SERVER_CODE_WRONG' };
      await payAfterStart();
      if (_ === 1) await screen.findByText(new RegExp(t(text)));
      await press(t('PAY_AGAIN'));
      await isFree();
    }
    expect(sent).toBe(3);
  },
);

test.each([
  ['the same people', salaries, payAfterStart],
  ['somebody else', { ...salaries, to: ['third'] }, payAfterStart],
  ['somebody else, as far as anybody knows,', { ...salaries, to: ['third'] }, loseAnswer],
])('what %s got just before isn’t taken for as much whose answer got lost', async (_, paid, send) => {
  const tryAgain = async (text: 'EQUAL_NOT_IN_STATEMENT' | 'EQUAL_IN_STATEMENT') => {
    await payAfterStart();
    await screen.findByText(new RegExp(t(text)));
    await press(t('DONT_PAY'));
    await isFree();
  };
  reply = { success: true };
  await send(paid);
  await waitFor(() => expect(sent).toBe(1));
  pay(20_000_000, 10_000_000);
  backend.moveClock(60);
  await loseAnswer();
  await tryAgain('EQUAL_NOT_IN_STATEMENT');
  pay(20_000_000, 10_000_000);
  await tryAgain('EQUAL_IN_STATEMENT');
});

test('a payment is found by a phone whose clock is hours ahead', async () => {
  backend.moveClock(-3 * 60 * 60);
  await fetchUserBanks();
  await loseAnswer();
  pay(20_000_000, 10_000_000);
  await payAfterStart();
  await screen.findByText(new RegExp(t('EQUAL_IN_STATEMENT')));
  expect(sent).toBe(1);
  await press(t('DONT_PAY'));
  await isFree();
});

test('the user is asked anew when the first answer comes over the question, and says that it was paid', async () => {
  const settle = await beginPayment(source, salaries, async () => false);
  const questions: string[] = [];
  await beginPayment(source, salaries, async ({ message }) => {
    questions.push(message);
    if (questions.length > 1) return false;
    pay(20_000_000, 10_000_000);
    await settle!({ success: true });
    return true;
  });
  expect(questions).toEqual([
    expect.stringContaining(t('EQUAL_NOT_IN_STATEMENT')),
    expect.stringContaining(t('EQUAL_IN_STATEMENT')),
  ]);
});

test('of lines with the same amount, the one that names the receiver counts', async () => {
  const rent: Payment = { amount: 20_000_000, to: ['IR47'] };
  await loseAnswer(rent);
  pay(20_000_000);
  transaction(() => moveMoney({ from: source, to: 'x', amount: 20_000_000, description: 'اجاره، IR47' }));
  await payAfterStart(rent);
  await screen.findByText(/اجاره/);
  expect(screen.queryByText('حقوق')).toBeNull();
});

test('a card that doesn’t say which deposit pays isn’t called safe to use again, and the user is asked too', async () => {
  await loseAnswer(salaries, '');
  await payAfterStart(salaries, '');
  await screen.findByText(new RegExp(t('EQUAL_STATEMENT_UNREAD')));
  expect(sent).toBe(1);
});

test('nothing goes out when the bank session turns out to have ended', async () => {
  await loseAnswer();
  backend.endBankSessions();
  await payAfterStart();
  await waitFor(() => expect(toastStore.messages.at(-1)?.message).toBe(t('BANK_NOTHING_DONE')));
  expect([sent, screen.queryByText(t('PAY_AGAIN'))]).toEqual([1, null]);
});

test('the same people aren’t paid again unasked from another deposit, as the first has too little left', async () => {
  await loseAnswer();
  pay(20_000_000, 10_000_000);
  await payAfterStart(salaries, other);
  await screen.findByText(new RegExp(t('EQUAL_IN_STATEMENT')));
  screen.getByText(new RegExp(source));
  await press(t('DONT_PAY'));
  await isFree();
  expect(sent).toBe(1);
});

test('another payment or user is asked nothing', async () => {
  await loseAnswer();
  reply = { success: false, message: 'SERVER_CODE_WRONG' };
  await payAfterStart({ ...salaries, amount: 30_000_001 });
  await isFree();
  await payAfterStart({ ...salaries, to: ['first 20000000', 'third 10000000'] });
  await isFree();
  const { id } = userAccountStore;
  userAccountStore.updateId('somebody else');
  await payAfterStart();
  await isFree();
  userAccountStore.updateId(id);
  expect(sent).toBe(4);
});
