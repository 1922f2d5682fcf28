/*
 * Drives the local bank through the app's own API functions, and calls the ledger and the
 * confirmation codes directly inside transactions. Most tests log in as a user and then sign in at
 * the bank, which leaves a token in `businessStore`. Both are shared state, so the user who logged
 * in last is the one the next call speaks for. Steps within a test build on each other: a refusal
 * is often followed by a call that succeeds, to show that the refusal changed nothing. Time passes
 * only through `backend.moveClock`, in seconds.
 */
import { loginWithPassword } from '@/api/account';
import { getHarimOtp } from '@/api/accountOpening';
import { changeFirstPin, changeSecondPin, disableCard, getUserCards, requestCard } from '@/api/bankCards';
import {
  addNoteToStatement,
  getDeposits,
  getDepositsAccountant,
  getDepositStatement,
  getDepositStatementAccountant,
  type StatementFilter,
} from '@/api/bankDeposits';
import { getOauthUrl, oauthGetToken } from '@/api/bankSignIn';
import {
  addBusinessUserBanks,
  deleteAccountantAccess,
  disbaleBusinessUserBankAccount,
  getBusinessUserBanks,
  giveAccessToAccountant,
  updateBusinessUserBankAccount,
} from '@/api/businessBankAccounts';
import {
  acceptBusinessInvite,
  addStaffMember,
  deleteStaffMember,
  getBusinessInviteList,
  updateStaffRole,
} from '@/api/company';
import { businessStore } from '@/core/stores/business';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { transaction } from '@/local-backend/server/records';
import { passBankLogin } from '@/testing/passBankLogin';
import { logIn, testBackend } from '@/testing/testSession';
import { bankCards, expDateOf } from './cards';
import { redeemBankCode, sendBankCode } from './codes';
import { bankCustomers } from './customers';
import { balanceOf, bankLines, linesWithBalance, moveMoney } from './ledger';

const coffee = 'business-toranj';
const main = '110-455-1034567-1';
const second = '110-456-1034567-1';
const connection = 'bank-toranj-1034567';
const backend = testBackend();

// The tests move money, use up tries and change who has access, so each has to start from fresh
// records or it would depend on those before it.
beforeEach(() => backend.reset());

const as = (name: string) => logIn(`${name}@pelora.example`);

/** The code that comes back from the bank's page. */
async function passLoginPage(nationalCode: string, password?: string) {
  const { itemInfo = '' } = (await getOauthUrl(nationalCode)) ?? {};
  // `none:` parses as an address without a query. A login that leads nowhere therefore gives an
  // empty code here instead of an exception, and tests can compare the result.
  return new URL((await passBankLogin(itemInfo, password)) ?? 'none:').searchParams.get('code') ?? '';
}

async function signInAtBank(nationalCode = '0012345679') {
  // The token of an earlier sign-in is dropped before the new code is exchanged, so that a failed
  // exchange isn't hidden by an old session.
  businessStore.updateSelectedBankToken('');
  return oauthGetToken(await passLoginPage(nationalCode), 1);
}

/**
 * Fills in a valid order, so that a test names only the field it is about. The transaction belongs
 * here because `moveMoney` is called without a route around it.
 */
const move = (order: Partial<Parameters<typeof moveMoney>[0]>) =>
  transaction(() => moveMoney({ from: main, to: second, amount: 1000, description: 'test', ...order }));

test('money moves whole or not at all, and once for each key', () => {
  // Balances are compared with what they were, not with fixed sums. The second call has the same
  // key and must return the first result without moving anything: 1000 and the fee of 50 leave one
  // deposit once, and 1000 reach the other.
  const [before, there] = [balanceOf(main), balanceOf(second)];
  const first = move({ fee: 50, requestKey: 'one' });
  expect(move({ fee: 50, requestKey: 'one' })).toEqual(first);
  expect([balanceOf(main) - before, balanceOf(second) - there]).toEqual([-1050, 1000]);

  const count = bankLines.length;
  // 10 million of the balance are blocked.
  const available = balanceOf(main) - 10_000_000;
  // Each order differs from the valid one in just what its message is about. In the fourth, the
  // amount alone would fit, and the fee of 1 takes it over the limit.
  const refused: [Parameters<typeof move>[0], string][] = [
    [{ amount: 0 }, 'SERVER_AMOUNT_WRONG'],
    [{ amount: 1.5 }, 'SERVER_AMOUNT_WRONG'],
    [{ amount: -5 }, 'SERVER_AMOUNT_WRONG'],
    [{ amount: available, fee: 1 }, 'SERVER_BALANCE_TOO_LOW'],
    [{ to: main }, 'SERVER_SAME_DEPOSIT'],
    [{ to: '110-810-1034567-2' }, 'SERVER_DESTINATION_CLOSED'],
    [{ from: '110-810-1034567-2' }, 'SERVER_SOURCE_NOT_OPEN'],
  ];
  for (const [order, message] of refused) expect(() => move(order)).toThrow(message);
  // A refused order may not leave a line behind, not even for one side of the transfer.
  expect(bankLines).toHaveLength(count);
  // The limit is inclusive: exactly what is available may go, and the blocked 10 million stay as
  // the last balance.
  move({ amount: available });
  expect(linesWithBalance(main).at(-1)?.balance).toBe(10_000_000);
});

test('a code confirms one order, once, for two minutes', () => {
  const customer = bankCustomers.get('1034567')!;
  // The amount is text when the code is sent and a number when it is redeemed. Both have to count
  // as the same order, or the redemption further down would fail.
  const order = { kind: 'PAYA', from: main, to: 'IR1', amount: '5000' };
  const send = () => {
    transaction(() => sendBankCode(customer, order));
    return backend.lastCode(customer.mobile)!;
  };
  // Returns a function that isn't run yet, because `toThrow` has to call it itself. `changes`
  // replaces parts of the confirmed order.
  const redeem = (changes: object, code: string) => () =>
    transaction(() => redeemBankCode(customer, { ...order, amount: 5000, ...changes }, code));
  const code = send();
  // A changed amount or destination is refused as if there were no valid code. These attempts
  // don't use the code up: the unchanged order still goes through afterwards, and only then is it
  // called used.
  expect(redeem({ amount: 50_000 }, code)).toThrow('SERVER_CODE_EXPIRED');
  expect(redeem({ to: 'IR2' }, code)).toThrow('SERVER_CODE_EXPIRED');
  redeem({}, code)();
  expect(redeem({}, code)).toThrow('SERVER_CODE_ALREADY_USED');
  const old = send();
  // 121 seconds are one more than the two minutes a code lasts.
  backend.moveClock(121);
  expect(redeem({}, old)).toThrow('SERVER_CODE_EXPIRED');
});

test('the login page’s code begins one session, for the user who asked', async () => {
  await as('maryam');
  expect(await passLoginPage('0012345679', 'wrong')).toBe('');
  const code = await passLoginPage('0012345679');
  // Another user presents the code first and fails. That must not spend it, since the user who
  // asked for it succeeds with it right after.
  await as('reza');
  expect(await oauthGetToken(code, 1)).toMatchObject({ success: false });
  await as('maryam');
  expect(await oauthGetToken(code, 1)).toMatchObject({ success: true });
  // Kept now because the test puts it back into the store later. The repeated exchange below is
  // refused, yet the deposits can still be read, so it doesn't end the running session.
  const token = businessStore.selectedBankToken;
  expect(await oauthGetToken(code, 1)).toMatchObject({ success: false });
  expect((await getDeposits(1))?.data?.result?.depositBeans).toHaveLength(6);

  // A colleague who gets hold of the token can do nothing with it.
  await as('reza');
  expect(await getDeposits(1)).toBeUndefined();
  await as('maryam');
  // The token is put back by hand, so that the refusal below is down to the clock and not to a
  // token that is gone. 601 seconds are one more than ten minutes.
  businessStore.updateSelectedBankToken(token);
  backend.moveClock(601);
  expect(await disableCard(1, { pan: '1', cause: 'OK', comment: '' })).toMatchObject({
    message: 'BANK_NOTHING_DONE',
  });
});

test('passwords and card data can’t be guessed, and strangers who try don’t keep the customer out', async () => {
  const tries = [0, 1, 2, 3, 4];
  await as('maryam');
  await signInAtBank();
  await as('reza');
  // Five wrong passwords for the owner's national code, typed by a colleague. After them even the
  // right password gets him no code, while the owner signs in further down without any waiting.
  for (const _ of tries) expect(await passLoginPage('0012345679', 'wrong')).toBe('');
  expect(await passLoginPage('0012345679')).toBe('');

  const card = bankCards.find(({ status }) => status === 'OK')!;
  const data = { pan: card._id, cvv2: '123', expDate: expDateOf(card) };
  // The request stays the same but for `cvv2`, so a different answer can only come from that value
  // or from the tries counted so far.
  const askForPin = (cvv2: string) =>
    getHarimOtp(1, {
      paymentType: 'PAYMENT_SERVICE',
      cardInfo: { ...data, cvv2 },
      paymentDetail: { paymentServiceInfo: { paymentServiceId: '40' } },
      amount: '1000',
    });
  for (const _ of tries) expect(await askForPin('321')).toMatchObject({ message: 'SERVER_CARD_DATA_WRONG' });
  // Correct data is told to wait as well. If it were accepted at this point, somebody guessing
  // could go on and would notice the right value.
  expect(await askForPin('123')).toMatchObject({ message: 'SERVER_CARD_DATA_WAIT' });
  // Whatever is typed as an address is counted as one.
  const device = await getDeviceInfoWithId();
  for (const _ of tries) await loginWithPassword(`second PIN ${card._id}`, 'wrong', device);

  await as('maryam');
  await signInAtBank();
  const change = (pin: string) => changeSecondPin(1, data.pan, pin, '98765', data.cvv2, data.expDate);
  // Her five wrong PINs must be answered as wrong, not with a request to wait. Neither the
  // colleague's five tries on the same card nor the five logins that spell out its number have
  // been counted against her.
  for (const _ of tries) expect(await change('00000')).toMatchObject({ message: 'SERVER_CARD_DATA_WRONG' });
  expect(await change('12345')).toMatchObject({ message: 'SERVER_CARD_DATA_WAIT' });
  // A little over a minute later the same PIN that had to wait is accepted, so the block ends by
  // itself.
  backend.moveClock(61);
  expect(await change('12345')).toMatchObject({ success: true });
});

/**
 * Reads a page of the main deposit's statement for the business. Pages count from 0, and a call
 * that is refused gives `undefined`.
 */
const read = async (filters: StatementFilter, page = 0) => {
  const { data } = (await getDepositStatement(1, main, page, filters, coffee)) ?? {};
  return data?.result;
};

test('a statement’s balances stay true however it is sorted and filtered', async () => {
  await as('maryam');
  await signInAtBank();
  const newest = (await read({}))!;
  const deposit = (await getDeposits(1))?.data?.result?.depositBeans?.find(
    ({ depositNumber }) => depositNumber === main,
  );
  // Without an order the newest line comes first, and its balance has to be the deposit's present
  // one.
  expect(newest.statementBeans?.[0].balance).toBe(deposit?.balance);
  expect(deposit?.availableBalance).toBe(deposit!.balance - 10_000_000);
  // Page 4 is the fifth and last, with five lines left on it.
  expect((await read({}, 4))!).toMatchObject({ hasMoreItem: false, statementBeans: { length: 5 } });
  // Sorted the other way, the oldest line comes first. Nothing lies before it, so its balance
  // equals its own amount.
  const [opening] = (await read({ order: 'ASC' }))!.statementBeans!;
  expect(opening.balance).toBe(opening.transferAmount);

  const [line] = newest.statementBeans!;
  // The note is written with the Arabic form of its first letter and searched for with the Persian
  // one. It must be found all the same, since keyboards produce either.
  await addNoteToStatement(1, main, line.statementId, ' +++ يادداشت تازه');
  const found = (await read({ description: 'یادداشت' }))!;
  expect(found).toMatchObject({ hasMoreItem: false, statementBeans: [{ statementId: line.statementId }] });
  expect(found.statementBeans?.[0].transactionMeta?.attachments).toHaveLength(1);
  const debits = (await read({ action: 'DEBIT' }))!.statementBeans!;
  expect(debits.every(({ transferAmount }) => transferAmount < 0)).toBe(true);
});

test('an accountant reads what is granted and still connected, and changes nothing', async () => {
  await as('reza');
  // `toMatchObject` compares the length of arrays too, so the accountant sees exactly one deposit
  // and, in the access list, nobody but himself.
  const [account] = (await getBusinessUserBanks(coffee))!.itemInfo!;
  expect(account).toMatchObject({
    isAdmin: false,
    accountDepositNumbers: [main],
    accessList: [{ userId: 'user-reza' }],
  });
  const readAs = (deposit: string) => getDepositStatementAccountant(connection, 1, deposit, account.cif);
  expect((await getDepositsAccountant(1, connection))?.data?.result?.depositBeans).toHaveLength(1);
  expect(await readAs(main)).toMatchObject({ success: true });
  expect(await readAs(second)).toMatchObject({ success: false });
  expect(await disbaleBusinessUserBankAccount(connection)).toMatchObject({ success: false });
  // His own sign-in at the bank doesn't help either.
  await signInAtBank('0023456787');
  // The customer number and the deposit are the owner's, while the session at the bank is the
  // accountant's. A valid session must not open another customer's deposits.
  const theirs = { bankId: '1', cif: '1034567', accountTitle: 'x', accountDepositNumbers: [second] };
  expect(await addBusinessUserBanks(coffee, theirs)).toMatchObject({ message: 'SERVER_NOT_YOUR_DEPOSIT' });

  await as('maryam');
  await signInAtBank();
  // The accountant's access to the main deposit isn't touched here, only what is connected.
  // Reading it fails all the same, because both are needed.
  await updateBusinessUserBankAccount(connection, { accountDepositNumbers: [second] });
  await as('reza');
  expect(await readAs(main)).toMatchObject({ success: false });
  await as('maryam');
  // The main deposit is connected again before the access is deleted. Otherwise the empty list
  // below could come from the missing connection and would prove nothing about the access.
  await updateBusinessUserBankAccount(connection, { accountDepositNumbers: [main] });
  await deleteAccountantAccess(connection, 'user-reza');
  await as('reza');
  expect((await getDepositsAccountant(1, connection))?.data?.result?.depositBeans).toEqual([]);
  // The owner's own way leads past the bank's password alone.
  await as('maryam');
  // The accountants' routes give the owner an empty list too, although the connection is hers.
  expect((await getDepositsAccountant(1, connection))?.data?.result?.depositBeans).toEqual([]);
  expect(await readAs(main)).toMatchObject({ success: false });
  // Somebody outside that business isn't even told which banks it has connected.
  await as('sara');
  expect((await getBusinessUserBanks('business-noori'))?.success).toBe(false);
});

test('an accountant who becomes a seller sees no deposit any more, unless it is shared with them anew', async () => {
  // `undefined` would mean that the call failed. A 0 therefore says that the user was answered and
  // has no deposit to see.
  const seen = async () => (await getDepositsAccountant(1, connection))?.data?.result?.depositBeans?.length;
  // Ends with the accountant logged in, because `seen` asks as whoever is logged in at that
  // moment.
  const change = async (role: string) => {
    await as('maryam');
    await updateStaffRole(coffee, 'user-reza', role);
    await as('reza');
  };
  await change('MANAGER');
  expect(await seen()).toBe(1);
  // As a manager he kept his deposit. Becoming a seller takes it away.
  await change('SELLER');
  expect(await seen()).toBe(0);
  await as('maryam');
  const accessibleDeposits = [{ depositNumber: main, roles: [], customAccess: [] }];
  // Access is given while he is still a seller, and it is there once he is a viewer again.
  // Changing the role back isn't what is meant to restore it.
  await giveAccessToAccountant(connection, { userId: 'user-reza', accessibleDeposits });
  await change('VIEWER');
  expect(await seen()).toBe(1);
});

test('who has left the team and is invited back sees no deposit before access is given anew', async () => {
  await as('reza');
  const seen = async () => (await getDepositsAccountant(1, connection))?.data?.result?.depositBeans?.length;
  expect(await seen()).toBe(1);
  await as('maryam');
  expect(await deleteStaffMember(coffee, 'user-reza')).toMatchObject({ success: true });
  // The invitation goes to the same address, so the same user comes back, and an old access would
  // fit him again if it had survived.
  await addStaffMember(coffee, { inviteChannel: 'EMAIL', email: 'reza@pelora.example', role: 'VIEWER' });
  await as('reza');
  const [{ _id }] = (await getBusinessInviteList())!.itemInfo!;
  expect(await acceptBusinessInvite(_id)).toMatchObject({ success: true });
  // He is a member again and gets an answer, but the deposit he saw at the start has not come back
  // with him.
  expect(await seen()).toBe(0);
  expect(await getDepositStatementAccountant(connection, 1, main, '1034567')).toMatchObject({ success: false });
});

test('what a colleague has connected is ended or replaced by managers alone, and goes when that colleague leaves', async () => {
  const mayNot = { success: false, message: 'SERVER_ROLE_MAY_NOT' };
  // Connects the first deposit of the given bank customer and leaves that user logged in. The
  // calls after it rely on this: the one that tries to end the connection speaks for the user
  // named last.
  const connect = async (name: string, nationalCode: string, cif: string) => {
    await as(name);
    await signInAtBank(nationalCode);
    const deposits = (await getDeposits(1))!.data!.result!.depositBeans!;
    const accountDepositNumbers = [deposits[0].depositNumber];
    return addBusinessUserBanks(coffee, { bankId: '1', cif, accountTitle: 'x', accountDepositNumbers });
  };
  const connections = async () => (await getBusinessUserBanks(coffee))!.itemInfo!;
  await as('maryam');
  // Ended first, so that the list read below begins with what this test connects.
  await disbaleBusinessUserBankAccount(connection);
  expect(await connect('reza', '0023456787', '1045678')).toMatchObject({ success: true });
  const [{ _id }] = await connections();
  expect(await connect('sara', '0034567895', '1056789')).toMatchObject(mayNot);
  expect(await disbaleBusinessUserBankAccount(_id)).toMatchObject(mayNot);

  // The manager may even sign in as the same customer.
  expect(await connect('maryam', '0023456787', '1045678')).toMatchObject({ success: true });
  // The manager's own connection doesn't take the place of the first, which can still be ended by
  // its id. What the list shows afterwards is hers.
  expect(await disbaleBusinessUserBankAccount(_id)).toMatchObject({ success: true });
  const [own] = await connections();
  expect(own).toMatchObject({ isAdmin: true });
  // Having connected this customer before gives no right to replace what a manager has connected
  // since.
  expect(await connect('reza', '0023456787', '1045678')).toMatchObject(mayNot);

  await as('maryam');
  await disbaleBusinessUserBankAccount(own._id);
  await connect('reza', '0023456787', '1045678');
  const [{ _id: ofReza, accountDepositNumbers }] = await connections();
  await as('maryam');
  await updateStaffRole(coffee, 'user-reza', 'VIEWER');
  await as('reza');
  await signInAtBank('0023456787');
  // The deposits sent are the unchanged ones and the bank session is new, so only the lower role
  // can be the reason for the refusal, even though the connection is his own.
  expect(await updateBusinessUserBankAccount(ofReza, { accountDepositNumbers })).toMatchObject(mayNot);
  const accessibleDeposits = accountDepositNumbers.map((depositNumber) => ({
    depositNumber,
    roles: [],
    customAccess: [],
  }));
  expect(await giveAccessToAccountant(ofReza, { userId: 'user-sara', accessibleDeposits })).toMatchObject(mayNot);
  await as('maryam');
  await deleteStaffMember(coffee, 'user-reza');
  expect(await connections()).toEqual([]);
});

test('a card takes its first PIN from whoever has it at hand, and is ordered once', async () => {
  await as('maryam');
  await signInAtBank();
  const cards = (await getUserCards(1))!.data!.result!.cardBeans!;
  const { pan } = cards.find(({ cardStatus }) => cardStatus === 'BLOCKED')!;
  // A session of the card's owner isn't enough: the data given with the new PIN must fit the card.
  expect(await changeFirstPin(1, pan, '4321', '999', '0000')).toMatchObject({ message: 'SERVER_CARD_DATA_WRONG' });

  // With dots the number reads `110.455.1034567.1`. The review below uses the form with hyphens
  // and has to find the same request, so both spellings mean one deposit.
  const request = { holderCustomer: '1', depositNumber: main.replaceAll('-', '.'), address: 'x', postalCode: '1' };
  const idOf = async (requestId: string) =>
    (await requestCard(1, { ...request, requestId }))?.data?.result?.process?.id;
  const id = await idOf('one');
  expect(id).toBeTruthy();
  // Sending the same request again returns the same process. A different request for that deposit
  // is refused until the first has been rejected, and then a new card can be ordered.
  expect(await idOf('one')).toBe(id);
  expect(await idOf('two')).toBeUndefined();
  backend.reviewCardRequest(main, 'REJECTED');
  expect(await idOf('two')).toBeTruthy();
});
