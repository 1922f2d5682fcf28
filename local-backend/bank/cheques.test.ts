/*
 * Plays the life of a Sayad cheque through the client API, with three people who sign in by turns.
 * The backend is reset before each test, and `as` decides who sends the requests that follow, so
 * the order of the calls is the scenario itself. Refusals arrive as replies with success false,
 * which is why they are matched and not caught.
 */
import { acceptRejectSayad, inquirySayad, registerSayad, returnSayad, transferSayad } from '@/api/sayad';
import { signInAtBank } from '@/testing/passBankLogin';
import { logIn, testBackend } from '@/testing/testSession';

/**
 * Sixteen digits, as registering demands, and unknown to a backend that was just reset: the case
 * of SERVER_SAYAD_NOT_REGISTERED relies on that.
 */
const sayadId = '1234567890123456';
const people = {
  maryam: { email: 'maryam@pelora.example', nationalId: '0012345679' },
  noori: { email: 'hossein.work@pelora.example', nationalId: '0034567895' },
  mahsa: { email: 'mahsa@pelora.example', nationalId: '0045678901' },
};
type Name = keyof typeof people;
const backend = testBackend();

beforeEach(() => backend.reset());

/**
 * Two logins are needed, to the app and then to the bank, as the registry knows people by their
 * national codes.
 */
const as = async (name: Name) => {
  await logIn(people[name].email);
  await signInAtBank(people[name].nationalId);
};
const to = (name: Name) => [{ name, personalityType: 'ACTUAL' as const, nationalId: people[name].nationalId }];
const register = (receivers = to('noori'), amount = 5000) =>
  registerSayad(1, { sayadId, amount, description: 'rent', dueDate: '2025-03-05T20:30:00', receivers });
/**
 * Undefined when the registry refuses, as that reply has no data.
 */
const look = async (source: 'issuer' | 'holder') => (await inquirySayad(1, sayadId, source))?.data?.result;
const refusal = (message: string) => ({ success: false, message });

test('a cheque passes from one to the next, and back', async () => {
  await as('maryam');
  expect(await register()).toMatchObject({ success: true });
  expect(await register()).toMatchObject(refusal('SERVER_SAYAD_ALREADY_REGISTERED'));
  // The due date was sent as 20:30 in UTC, which is midnight of the next day in Iran, 3:30 ahead.
  expect(await look('issuer')).toMatchObject({
    amount: 5000,
    dueDate: '2025-03-06T00:00:00IRST',
    chequeStatus: 'CHEQUE_WAITING',
    holders: [{ name: 'noori', nationality: 'PERSIAN' }],
  });
  expect(await inquirySayad(1, sayadId, 'holder')).toMatchObject(refusal('SERVER_SAYAD_NOT_HOLDER'));
  expect(await acceptRejectSayad(1, sayadId, true)).toMatchObject(refusal('SERVER_SAYAD_NOT_HOLDER'));

  await as('noori');
  // A function, so that the same transfer can be tried before accepting, after it, and once the
  // cheque is gone.
  const handOn = () => transferSayad(1, { sayadId, description: '', receivers: to('mahsa') });
  expect(await handOn()).toMatchObject(refusal('SERVER_SAYAD_NOT_ACCEPTED'));
  expect(await acceptRejectSayad(1, sayadId, true)).toMatchObject({ success: true });
  expect(await acceptRejectSayad(1, sayadId, false)).toMatchObject(refusal('SERVER_SAYAD_ALREADY_ACCEPTED'));
  expect(await handOn()).toMatchObject({ success: true });
  expect(await handOn()).toMatchObject(refusal('SERVER_SAYAD_NOT_HOLDER'));

  await as('mahsa');
  expect(await acceptRejectSayad(1, sayadId, false)).toMatchObject({ success: true });
  // The rejection removed the step of this holder, so the inquiry is refused.
  expect(await look('holder')).toBeUndefined();

  await as('noori');
  // The acceptance from before the transfer still stands, so the cheque can be returned at once.
  expect(await look('holder')).toMatchObject({ chequeStatus: 'CHEQUE_ACCEPTED' });
  expect(await returnSayad(1, { sayadId, description: 'wrong amount' })).toMatchObject({ success: true });

  await as('maryam');
  expect(await look('issuer')).toMatchObject({ chequeStatus: 'CHEQUE_WITH_ISSUER', holders: [] });
  // With no holders left, the same id can be registered again for another person and amount.
  expect(await register(to('mahsa'), 6000)).toMatchObject({ success: true });
});

test('who has accepted a cheque hears so while the others are still to', async () => {
  await as('maryam');
  // Both receivers are in one step, so they hold the cheque together.
  await register([...to('noori'), ...to('mahsa')]);
  await as('noori');
  expect(await acceptRejectSayad(1, sayadId, true)).toMatchObject({ success: true });
  expect(await look('holder')).toMatchObject({ chequeStatus: 'CHEQUE_WAITING_FOR_OTHERS' });
  await as('mahsa');
  expect(await look('holder')).toMatchObject({ chequeStatus: 'CHEQUE_WAITING' });
});

// Functions, as the table is built before anybody has logged in. The last case needs a cheque from
// the reset data that somebody else wrote.
test.each([
  ['SERVER_AMOUNT_WRONG', () => register(to('noori'), 0)],
  ['SERVER_AMOUNT_WRONG', () => register(to('noori'), 2.5)],
  ['SERVER_SAYAD_RECEIVERS_WRONG', () => register([])],
  ['SERVER_SAYAD_NOT_REGISTERED', () => inquirySayad(1, sayadId, 'issuer')],
  ['SERVER_SAYAD_NOT_ISSUER', () => inquirySayad(1, '4021004512873004', 'issuer')],
])('the registry refuses with %s', async (message, send) => {
  await as('maryam');
  expect(await send()).toMatchObject(refusal(message));
});
