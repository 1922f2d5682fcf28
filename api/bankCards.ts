import { neoBankApi, type BankId } from '@/core/request/neoBankApi';

/** "BLOCKED" waits for its first PIN, "DISABLE" for its owner to use it again, and "HOT" is blocked for good. */
export type CardStatus = 'OK' | 'BLOCKED' | 'DISABLE' | 'HOT' | 'CLOSED';

export interface CardBean {
  pan: string;
  /** The deposit's number, with "." between its groups. */
  depositNumber: string;
  cardStatus: CardStatus;
  /** As the bank writes dates. */
  issueDate?: string;
  expireDate?: string;
  customerFirstName: string;
  customerLastName: string;
  /** Rials, taken from the card's deposit: the bank doesn't send them. */
  balance?: number;
  availableBalance?: number;
}

export interface CardSummary {
  cif: string;
  depositNumber: string;
  iban?: string;
  cardState?: CardStatus;
}

/** The order of a card for a deposit that has none. */
export interface CardRequest {
  /** The customer number of the deposit's holder. */
  holderCustomer: string;
  /** With "." between its groups. */
  depositNumber: string;
  address: string;
  postalCode: string;
  /** Made once for each order, so that the bank recognises a repetition. */
  requestId: string;
}

/** How far the order of a card has come: "status" among its `processDetails`. */
export type CardOrderState = 'IN_PROGRESS' | 'ISSUED' | 'DELIVERED' | 'REJECTED';

/** The two-digit year of a card's expiry, and after it the two-digit month. */
type ExpDate = string;

const post = <P>(name: string, bankId: BankId, path: string, body: object) =>
  neoBankApi<P>(name, { method: 'POST', bankId, path, body });

export const getUserCards = (bankId: BankId) =>
  neoBankApi<{ data: { result?: { cardBeans?: CardBean[] } } }>('getUserCards', {
    bankId,
    path: '/neobank/cards?length=100',
    on422: 'fail',
  });

export const getCardSummary = (bankId: BankId, cardPan: string) =>
  neoBankApi<{ data: { result?: CardSummary } }>('getCardSummary', {
    method: 'POST',
    bankId,
    path: '/neobank/card/summary',
    body: { cardPan, showIban: true },
    on422: 'repeat',
  });

export const changeFirstPin = (bankId: BankId, pan: string, pin: string, cvv2: string, expDate: ExpDate) =>
  post('changeFirstPin', bankId, '/neobank/card/changepin/first', { pan, pin, cvv2, expDate });

export const changeSecondPin = (
  bankId: BankId,
  pan: string,
  pin: string,
  newPin: string,
  cvv2: string,
  expDate: ExpDate,
) => post('changeSecondPin', bankId, '/neobank/card/changepass/second', { pan, pin, newPin, cvv2, expDate });

export const disableCard = (bankId: BankId, request: { pan: string; cause: string; comment: string }) =>
  post('disableCard', bankId, '/neobank/card/disable', request);

/** For good. */
export const blockCard = (bankId: BankId, pan: string) => post('blockCard', bankId, '/neobank/card/close', { pan });

export const changeCardStatus = (
  bankId: BankId,
  pan: string,
  cif: string,
  destinationState: string,
  cause = 'LOST_CARD',
) => post('changeCardStatus', bankId, '/neobank/card/status/change/v2', { pan, cif, destinationState, cause });

/** A new card with a new number in place of this one. */
export const replicateCard = (bankId: BankId, previousPan: string, cif: string) =>
  post('replicateCard', bankId, '/neobank/card/replicate', { previousPan, cif });

export const requestCard = (bankId: BankId, request: CardRequest) =>
  neoBankApi<{ data: { result?: { process?: { id?: string } } } }>('requestCard', {
    method: 'POST',
    bankId,
    path: '/neobank/process/start',
    body: request,
    timeout: 0,
  });

/** The detail whose title is "status" says how far the request is. */
export const getCardStatus = (bankId: BankId, processInstanceId: string) =>
  neoBankApi<{ data: { result?: { processDetails?: { title: string; value: string }[] } } }>('getCardStatus', {
    method: 'POST',
    bankId,
    path: '/neobank/process/detail',
    body: { processInstanceId },
    on422: 'repeat',
    timeout: 0,
  });
