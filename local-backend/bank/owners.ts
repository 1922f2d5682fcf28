import type * as api from '@/api/bankTransfers';
import { filled, optional, read } from '@/local-backend/server/input';
import { collection } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, type Answers } from '@/local-backend/server/router';
import { bankCards } from './cards';
import { bankCustomers } from './customers';
import { bankDeposits } from './ledger';
import { ibanOf, isOwnIban } from './numbers';
import { customerOf } from './sessions';

const { post } = atBank;

/** A card or an account at another bank. */
interface AccountElsewhere {
  /** The card's number, or the IBAN. */
  _id: string;
  firstName: string;
  /** Companies may have one name only. */
  lastName: string;
  bankName: string;
}

export const accountsElsewhere = collection<AccountElsewhere>('accountsElsewhere');

/** Somebody who can receive money. */
export interface Payee {
  firstName: string;
  lastName: string;
  /** The account in the ledger: the deposit's number in this bank; for other banks the number as it was entered. */
  account: string;
  bankName: string;
  isHere: boolean;
}

const THIS_BANK = 'بانک اورسانا';

export const nameOf = ({ firstName, lastName }: Pick<Payee, 'firstName' | 'lastName'>) =>
  `${firstName} ${lastName}`.trim();

/** The holder of a deposit of this bank, or a refusal. */
export function payeeOfDeposit(depositNumber: string | undefined): Payee {
  const deposit = bankDeposits.get(depositNumber);
  const holder = bankCustomers.get(deposit?.cif);
  if (!deposit || !holder) refuse('SERVER_OWNER_UNKNOWN');
  const { firstName, lastName } = holder;
  return { firstName, lastName, account: deposit._id, bankName: THIS_BANK, isHere: true };
}

function payeeElsewhere(number: string): Payee {
  const found = accountsElsewhere.get(number) ?? refuse('SERVER_OWNER_UNKNOWN');
  return { ...found, account: number, isHere: false };
}

/** The holder of a card, or a refusal. */
export function payeeOfCard(pan: string): Payee {
  const card = bankCards.get(pan);
  return card ? payeeOfDeposit(card.depositNumber) : payeeElsewhere(pan);
}

/** The holder of the account behind an IBAN, or a refusal. */
export function payeeOfIban(iban: string): Payee {
  if (!isOwnIban(iban)) refuse('IBAN_NOT_VALID');
  const deposit = bankDeposits.find(({ _id }) => ibanOf(_id) === iban);
  return deposit ? payeeOfDeposit(deposit._id) : payeeElsewhere(iban);
}

export const ownerRoutes: Answers<Pick<typeof api, 'getOwner' | 'getIbanInfo'>> = {
  getOwner: post('/neobank/get/owner', (call) => {
    const customer = customerOf(call);
    const { destinationPan, pan, depositNumber, ibanNumber } = read(call.body, {
      destinationPan: optional(filled),
      pan: optional(filled),
      depositNumber: optional(filled),
      ibanNumber: optional(filled),
    });
    if (pan && bankCards.get(pan)?.cif !== customer._id) refuse('SERVER_CARD_NOT_USABLE', 403);
    const ofAccount = () => (ibanNumber ? payeeOfIban(ibanNumber) : payeeOfDeposit(depositNumber));
    const { firstName, lastName } = destinationPan ? payeeOfCard(destinationPan) : ofAccount();
    return { data: { result: { firstName, lastName } } };
  }),
  getIbanInfo: post('/neobank/ibanInfo', (call) => {
    customerOf(call);
    const { iban } = read(call.body, { iban: filled });
    if (!isOwnIban(iban)) refuse('ValidatorWSException: the IBAN is not valid');
    const { firstName, lastName, account, bankName, isHere } = payeeOfIban(iban);
    const traditionalNumber = isHere ? { traditionalNumber: account } : undefined;
    return { data: { result: { ownersInfo: [{ firstName, lastName }], bankName, ...traditionalNumber } } };
  }),
};
