import type * as api from '@/api/bankTransfers';
import { carries, transferMethods, type TransferMethod } from '@/features/transfers/shared/transferMethods';
import { filled, ignored, number, optional, read, record, text } from '@/local-backend/server/input';
import type { Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, get, type Answers, type Call } from '@/local-backend/server/router';
import type { User } from '@/local-backend/server/users';
import { batchRoutes } from './batches';
import { bankCards, checkCard } from './cards';
import { redeemBankCode, sendBankCode } from './codes';
import { destinationRoutes } from './destinations';
import { ownerRoutes, payeeOfCard, payeeOfDeposit, payeeOfIban } from './owners';
import { pay } from './pay';
import { checkReason, transferReasons } from './reasons';
import { customerOf, ownDeposit } from './sessions';

const { post } = atBank;

/*
 * Every transfer is tested in the same order: the bank's session, what was sent, the source, the amount, the code. Then the
 * code is used up and the money moves, all in the one step that a route is: a reply that gets lost changes nothing of it,
 * and the same request sent again meets a used code.
 */

type BankCall = Call & { user: Kept<User> };

/** A transfer to another bank. The three ways have names of their own for the same things. */
function sendToBank(call: BankCall, method: TransferMethod, sent: InterBank) {
  const customer = customerOf(call);
  const { _id: depositNumber } = ownDeposit(customer, sent.from);
  const to = payeeOfIban(sent.iban);
  checkReason(sent.reasonCode);
  if (!carries(method, sent.amount)) refuse('SERVER_METHOD_AMOUNT');
  const { ticketType: kind } = transferMethods[method];
  redeemBankCode(customer, { kind, from: depositNumber, to: sent.iban, amount: sent.amount }, sent.transferOTP);
  const { amount, iban, comment } = sent;
  return pay({ way: method, from: { customer, depositNumber }, to, number: iban, amount, comment }).referenceNumber;
}

interface InterBank {
  from: string;
  iban: string;
  amount: number;
  reasonCode: string;
  transferOTP: string;
  comment?: string;
}

/** Checks for a record in which this field isn't empty. */
const withText =
  <Name extends string>(name: Name) =>
  (value: unknown): value is Record<Name, string> =>
    record(value) && filled(value[name]);

// Who gets the money is known from the IBAN: the names that are sent along prove nothing.
const common = { amount: number, reasonCode: filled, transferOTP: filled };

export const bankTransferRoutes: Answers<typeof api> = {
  ...ownerRoutes,
  ...destinationRoutes,
  ...batchRoutes,
  getTransactionReasons: get('/neobank/transaction/reasons', (call) => {
    customerOf(call);
    return { data: { result: { transactionReasons: transferReasons } } };
  }),
  getCardDynamicPin: post('/neobank/card/request/otp', (call) => {
    const customer = customerOf(call);
    const { cardInfoBean, processDetail, amount } = read(call.body, {
      cardInfoBean: withText('pan'),
      processDetail: withText('value'),
      amount: filled,
      processType: ignored,
      paymentService: ignored,
    });
    const card = bankCards.get(cardInfoBean.pan);
    if (card?.cif !== customer._id) refuse('SERVER_CARD_NOT_USABLE', 403);
    sendBankCode(customer, { kind: 'CARD', from: card._id, to: processDetail.value, amount });
  }),
  getTransferOtp: post('/neobank/otp/transfer/from/deposit', (call) => {
    const customer = customerOf(call);
    const { serviceInfoBean } = read(call.body, { serviceInfoBean: record, mediaType: ignored });
    const { amount, ticketServiceType, serviceResourceDetail, serviceDestinationDetail } = read(serviceInfoBean, {
      amount: number,
      ticketServiceType: filled,
      serviceResourceDetail: withText('value'),
      serviceDestinationDetail: optional(withText('value')),
    });
    const from = ownDeposit(customer, serviceResourceDetail.value)._id;
    sendBankCode(customer, { kind: ticketServiceType, from, to: serviceDestinationDetail?.value ?? '', amount });
  }),
  cardToCardTransfer: post('/neobank/card/transfer', (call) => {
    const customer = customerOf(call);
    const { pan, pin, cvv2, expDate, destination, amount } = read(call.body, {
      pan: filled,
      pin: filled,
      cvv2: filled,
      expDate: filled,
      destination: filled,
      amount: number,
      destinationType: ignored,
      pinType: ignored,
    });
    const card = bankCards.get(pan);
    if (card?.cif !== customer._id || card.status !== 'OK') refuse('SERVER_CARD_NOT_USABLE', 403);
    const to = payeeOfCard(destination);
    checkCard(card, { cvv2, expDate }, 'holder');
    redeemBankCode(customer, { kind: 'CARD', from: pan, to: destination, amount }, pin);
    const from = { customer, depositNumber: card.depositNumber, shownAs: pan };
    const { referenceNumber } = pay({ way: 'CARD', from, to, number: destination, amount });
    return { data: { result: { switchResponseRRN: referenceNumber } } };
  }),
  bankTransferInternal: post('/neobank/card/transfer/normal', (call) => {
    const customer = customerOf(call);
    const { sourceDeposit, destinationDeposit, amount, ...sent } = read(call.body, {
      sourceDeposit: filled,
      destinationDeposit: filled,
      amount: number,
      transferOTP: filled,
      sourceComment: optional(text),
      destinationComment: optional(text),
      reasonCode: optional(text),
    });
    const { _id: depositNumber } = ownDeposit(customer, sourceDeposit);
    const to = payeeOfDeposit(destinationDeposit);
    checkReason(sent.reasonCode);
    const order = { kind: 'NORMAL_TRANSFER', from: depositNumber, to: destinationDeposit, amount };
    redeemBankCode(customer, order, sent.transferOTP);
    const { referenceNumber, fee } = pay({
      way: 'INTERNAL',
      from: { customer, depositNumber },
      to,
      number: destinationDeposit,
      amount,
      comment: sent.sourceComment,
      toComment: sent.destinationComment,
    });
    return {
      data: { result: { commissionResultInfo: { commissionAmount: fee }, serialNumber: referenceNumber } },
    };
  }),
  satnaTransfer: post('/neobank/card/transfer/satna', (call) => {
    const shape = {
      ...common,
      destinationIbanNumber: filled,
      sourceDepositNumber: filled,
      receiverName: ignored,
      receiverFamily: ignored,
    };
    const { destinationIbanNumber: iban, sourceDepositNumber: from, ...sent } = read(call.body, shape);
    return { data: { result: { id: sendToBank(call, 'SATNA', { ...sent, iban, from }) } } };
  }),
  payaTransfer: post('/neobank/card/transfer/paya', (call) => {
    const shape = {
      ...common,
      ibanNumber: filled,
      sourceDepositNumber: filled,
      transferDescription: optional(text),
      ownerName: ignored,
    };
    const sent = read(call.body, shape);
    const { ibanNumber: iban, sourceDepositNumber: from, transferDescription: comment } = sent;
    const referenceId = sendToBank(call, 'PAYA', { ...sent, iban, from, comment });
    return { data: { result: { referenceId, transactionStatus: 'TRANSFER_ACCEPTED' } } };
  }),
  polTransfer: post('/neobank/card/transfer/instantTransfer', (call) => {
    const shape = {
      ...common,
      destinationIBAN: filled,
      sourceDeposit: filled,
      sourceDescription: optional(text),
      destinationIbanOwnerName: ignored,
    };
    const sent = read(call.body, shape);
    const { destinationIBAN: iban, sourceDeposit: from, sourceDescription: comment } = sent;
    const referenceId = sendToBank(call, 'POL', { ...sent, iban, from, comment });
    return { data: { result: { referenceId, transactionStatus: 'TRANSFER_SETTLED' } } };
  }),
};
