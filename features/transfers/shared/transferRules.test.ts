import type { DepositBean } from '@/api/bankDeposits';
import { bankSession } from '@/session/bankSession';
import { findNumber } from './copiedNumber';
import { isMeant, shownNumber } from './destinationNumbers';
import { calculateTransactionFee, isMethodActive } from './draftMethod';
import { maskString } from './receiptTexts';
import { cardTransferBody, internalTransferBody, readSent, transferToBank } from './transferBodies';
import { transferKinds } from './transferKinds';
import { transferAmountError, canPayFrom, firstSource, isSameNumber } from './transferRules';

const deposit = (changes: Partial<DepositBean> = {}) =>
  ({ depositNumber: '1-2-3-4', depositStatus: 'OPEN', availableBalance: 100, ...changes }) as DepositBean;

test.each([
  ['10000000', '- 4000 8000'],
  ['40005000', '- 4001 8001'],
  ['45000000', '- 4500 9000'],
  ['999999999', '- 100000 200000'],
  ['1000000000', '200000 100000 200000'],
  ['1500000000', '300000 120000 -'],
  ['2000000001', '400000 - -'],
  ['3000000000', '500000 - -'],
  ['', '- - -'],
  ['12.x', '- - -'],
])('%s rials cost by SATNA, PAYA and POL: %s', (amount, fees) => {
  bankSession.set('externalTransferData', (draft) => ({ ...draft, amount }));
  const methods = ['SATNA', 'PAYA', 'POL'];
  expect(methods.map((one) => (isMethodActive(one) ? calculateTransactionFee(one) : '-')).join(' ')).toBe(fees);
  expect(isMethodActive('toString')).toBe(false);
});

test('only whole rials above nothing are sent, and only from a deposit that can pay them', () => {
  expect(['0', '12.5', '1.250', '99999999999999999', '-5'].filter((amount) => !transferAmountError(amount))).toEqual(
    [],
  );
  expect(['', '1', '2000000000', '12.00'].filter(transferAmountError)).toEqual([]);

  const closed = deposit({ depositStatus: 'CLOSED' });
  expect([canPayFrom(deposit(), 100), canPayFrom(deposit(), 101), canPayFrom(closed), canPayFrom({})]).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(firstSource({}, [deposit()])).toEqual(deposit());
  expect(firstSource({}, [deposit()], 101)).toBeUndefined();
  expect(firstSource({}, [deposit(), deposit()])).toBeUndefined();
});

test('bodies hold what their transfer needs, and nothing that a screen has added to the draft', () => {
  const { cardToCardData, externalTransferData, internalTransferData } = bankSession.state;
  const sourceCard = { pan: '6299410000000018' };
  const card = { ...cardToCardData, amount: '5000', destination: '6104337451287633', sourceCard, secret: 'x' };
  expect(cardTransferBody(card, { pin: '1', cvv2: '2', year: '3', month: '7' })).toEqual({
    amount: 5000,
    destination: '6104337451287633',
    destinationType: 'PAN',
    pinType: 'EPAY',
    pin: '1',
    cvv2: '2',
    pan: '6299410000000018',
    expDate: '0307',
  });
  const source = { amount: '7000', sourceDeposit: deposit(), reasonCode: '', secret: 'x' };
  expect(internalTransferBody({ ...internalTransferData, ...source, destinationDeposit: '5-6-7-8' })).toEqual({
    amount: 7000,
    sourceDeposit: '1-2-3-4',
    destinationDeposit: '5-6-7-8',
  });
  const external = {
    ...externalTransferData,
    ...source,
    destinationIban: 'IR1',
    receiverName: 'A',
    receiverFamily: 'B',
  };
  const owner = { ownerName: 'A B', transferDescription: 'rent', reasonCode: 'R' };
  const common = { amount: 7000, reasonCode: 'R' };
  const sent = (['SATNA', 'PAYA', 'POL'] as const).map(
    (method) => transferToBank(method, { ...external, ...owner }).sent,
  );
  expect(sent.map(({ transferValues }) => transferValues)).toEqual([
    { ...common, sourceDepositNumber: '1-2-3-4', destinationIbanNumber: 'IR1', receiverName: 'A', receiverFamily: 'B' },
    { ...common, sourceDepositNumber: '1-2-3-4', ibanNumber: 'IR1', ownerName: 'A B', transferDescription: 'rent' },
    {
      ...common,
      sourceDeposit: '1-2-3-4',
      destinationIBAN: 'IR1',
      destinationIbanOwnerName: 'A B',
      sourceDescription: 'rent',
    },
  ]);
  const shown = { destination: 'IR1', ownerName: 'A B', description: 'rent' };
  expect(sent.map(readSent)).toEqual([{ ...shown, description: '' }, shown, shown]);
});

test('an IBAN of the partner bank is paid by a transfer inside it, of which nothing earlier is left', () => {
  const { external, internal } = transferKinds;
  const owner = { firstName: '', lastName: 'Bahar', name: 'Bahar', destinationDeposit: '9-8-7-6' };
  bankSession.set('internalTransferData', (draft) => ({ ...draft, reasonCode: 'OLD', destinationComment: 'old' }));
  bankSession.set('externalTransferData', (draft) => ({ ...draft, amount: '5', sourceDeposit: deposit() }));
  external.chooseDestination('IR120120000000000000000000', owner);
  expect(external.next()).toBe('ExternalTransferMethodScreen');
  external.chooseDestination('120970000000000000000000', owner);
  expect(external.next()).toBe('InternalTransferVerifyScreen');
  expect(internalTransferBody(bankSession.state.internalTransferData)).toEqual({
    amount: 5,
    sourceDeposit: '1-2-3-4',
    destinationDeposit: '9-8-7-6',
  });
  expect(internal.destination()).toEqual({ number: '9-8-7-6', ownerName: 'Bahar' });
});

test('between deposits of one customer only one reason will do', () => {
  const { internal } = transferKinds;
  const fault = (destinationDeposit: string, reasonCode: string) => {
    bankSession.set('internalTransferData', (draft) => ({
      ...draft,
      sourceDeposit: deposit({ depositNumber: '100-200-300-1' }),
      destinationDeposit,
      reasonCode,
    }));
    return internal.fault();
  };
  expect(fault('100-200-300-1', 'LMAP')).toBe('CANT_TRANSFER_TO_SAME_DEPOSIT');
  expect(fault('101-201-300-2', 'RENT')).toBe('SELECT_FINANCIAL_MANAGEMENT_FOR_REASON');
  expect([fault('101-201-300-2', 'LMAP'), fault('100-200-301-1', 'RENT')]).toEqual([undefined, undefined]);
});

test('numbers are one however they are written, and found so', () => {
  expect(isSameNumber('IR12 3', '123')).toBe(true);
  expect(isSameNumber('6104-3374-5128-7633', '6104337451287633')).toBe(true);
  expect(isSameNumber('1-23-4-5', '12-3-4-5')).toBe(false);
  expect(isSameNumber('', undefined)).toBe(false);
  expect([maskString('6104337451287633'), maskString('6104337451')]).toEqual(['610433******7633', '6104337451']);

  const ali = { type: 'CARD' as const, accountNumber: '6104337451287633', ownerName: 'علی' };
  expect(shownNumber(ali)).toBe('6104-3374-5128-7633');
  expect(shownNumber({ type: 'IBAN', accountNumber: '47012' })).toBe('IR47012');
  expect(['3374-51', '۳۳۷۴', 'علي'].every((term) => isMeant(ali, term))).toBe(true);
  expect(isMeant(ali, 'رضا')).toBe(false);
});

test.each([
  ['CARD', 'کارت 6104337451287633 علی', '6104-3374-5128-7633'],
  ['CARD', '61043374512876331', ''],
  ['IBAN', 'شبا: IR470120000000004512879630', 'IR470120000000004512879630'],
  ['IBAN', '470120000000004512879630', 'IR470120000000004512879630'],
  ['IBAN', '470120000000004512879630123456', 'IR470120000000004512879630'],
  ['IBAN', 'TR470120000000004512879630', ''],
  ['IBAN', 'IR47 0120 0000 0000 4512 8796 30', ''],
  ['DEPOSIT', '12-34-56-78', '12-34-56-78'],
  ['DEPOSIT', '12-34-56-78\n', ''],
] as const)('a copied number: %s in "%s"', (type, text, number) => {
  expect(findNumber(type, text)).toBe(number);
});
