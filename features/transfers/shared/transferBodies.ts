import {
  payaTransfer,
  polTransfer,
  satnaTransfer,
  type CardToCardTransferRequest,
  type DynamicPinRequest,
  type InterBankTransferResult,
  type InternalTransferRequest,
  type PayaTransferRequest,
  type PolTransferRequest,
  type SatnaTransferRequest,
  type TicketServiceType,
  type TransferOtpRequest,
} from '@/api/bankTransfers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { BankId } from '@/core/request/neoBankApi';
import { expDateOf } from '@/features/banking/shared/numbers/bankNumbers';
import type { CardToCardData, ExternalTransferData, InternalTransferData } from '@/session/bankSession';
import { fullName } from './receiptTexts';
import type { TransferMethod } from './transferMethods';

/* Builds requests from named fields of the drafts, so that nothing else in a draft is sent. */

export interface TransferToConfirm {
  ticketType: TicketServiceType;
  amount: number;
  /** A deposit's number. */
  source?: string;
  /** Groups have none. */
  destination?: { type: 'IBAN' | 'DEPOSIT'; number: string };
}

/** Asks for the code of one transfer, or of one group. */
export const codeRequest = ({
  ticketType,
  amount,
  source = '',
  destination,
}: TransferToConfirm): TransferOtpRequest => ({
  mediaType: 'SMS',
  serviceInfoBean: {
    amount,
    ticketServiceType: ticketType,
    serviceResourceDetail: { modernServcieParameterResourceType: 'DEPOSIT', value: source },
    ...(destination && {
      serviceDestinationDetail: {
        modernServiceDestinationParameterType: destination.type,
        value: destination.number,
      },
    }),
  },
});

/** Asks for the one-time PIN of a card's transfer. */
export const pinRequest = ({ amount, destination, sourceCard }: CardToCardData): DynamicPinRequest => ({
  processType: 'TRANSFER_REQUEST',
  cardInfoBean: { pan: sourceCard.pan ?? '' },
  processDetail: { parameterType: 'PAN', value: destination.replaceAll('-', '') },
  // As the bank reads it, where "1250000.00" was typed.
  amount: String(Number(amount)),
  paymentService: false,
});

/** Proves that the user has the card at hand. */
interface CardProof {
  pin: string;
  cvv2: string;
  year: string;
  month: string;
}

export const cardTransferBody = (
  { amount, destination, sourceCard }: CardToCardData,
  { pin, cvv2, year, month }: CardProof,
): CardToCardTransferRequest => ({
  amount: Number(amount),
  destination: destination.replaceAll('-', ''),
  destinationType: 'PAN',
  pinType: 'EPAY',
  pin,
  cvv2,
  pan: sourceCard.pan ?? '',
  expDate: expDateOf(year, month),
});

/** Without the code, as the receipt takes it. */
export const internalTransferBody = (draft: InternalTransferData): Omit<InternalTransferRequest, 'transferOTP'> => ({
  amount: Number(draft.amount),
  sourceDeposit: draft.sourceDeposit.depositNumber ?? '',
  destinationDeposit: draft.destinationDeposit,
  ...(draft.sourceComment && { sourceComment: draft.sourceComment }),
  ...(draft.destinationComment && { destinationComment: draft.destinationComment }),
  ...(draft.reasonCode && { reasonCode: draft.reasonCode }),
});

type Uncoded<Request> = Omit<Request, 'transferOTP'>;

/** What each way to another bank is sent, without the code, as the receipt takes it. */
interface Sent {
  SATNA: Uncoded<SatnaTransferRequest>;
  PAYA: Uncoded<PayaTransferRequest>;
  POL: Uncoded<PolTransferRequest>;
}

/** A transfer to another bank as it was sent. Its method tells which names the values have. */
export type SentToBank<Method extends TransferMethod = TransferMethod> = {
  [One in Method]: { method: One; transferValues: Sent[One] };
}[Method];

/** Each way of transfer fills other fields. */
type BankAnswer = ApiEnvelope<{ data?: { result?: InterBankTransferResult & { id?: string } } }>;

interface Way<Body> {
  toBody: (draft: ExternalTransferData) => Body;
  send: (bankId: BankId, request: Body & { transferOTP: string }) => Promise<BankAnswer | undefined>;
  getDestination: (sent: Body) => string;
  getOwnerName: (sent: Body) => string;
  getDescription: (sent: Body) => string;
}

/** The ways to another bank have names of their own for the same things. */
const ways: { [Method in TransferMethod]: Way<Sent[Method]> } = {
  SATNA: {
    toBody: (draft) => ({
      amount: Number(draft.amount),
      destinationIbanNumber: draft.destinationIban,
      receiverName: draft.receiverName,
      receiverFamily: draft.receiverFamily,
      reasonCode: draft.reasonCode,
      sourceDepositNumber: draft.sourceDeposit.depositNumber ?? '',
    }),
    send: satnaTransfer,
    getDestination: (sent) => sent.destinationIbanNumber,
    getOwnerName: (sent) => fullName(sent.receiverName, sent.receiverFamily),
    // SATNA transfers have no description.
    getDescription: () => '',
  },
  PAYA: {
    toBody: (draft) => ({
      amount: Number(draft.amount),
      ibanNumber: draft.destinationIban,
      ownerName: draft.ownerName,
      reasonCode: draft.reasonCode,
      sourceDepositNumber: draft.sourceDeposit.depositNumber ?? '',
      transferDescription: draft.transferDescription,
    }),
    send: payaTransfer,
    getDestination: (sent) => sent.ibanNumber,
    getOwnerName: (sent) => sent.ownerName,
    getDescription: (sent) => sent.transferDescription,
  },
  POL: {
    toBody: (draft) => ({
      amount: Number(draft.amount),
      destinationIBAN: draft.destinationIban,
      destinationIbanOwnerName: draft.ownerName,
      reasonCode: draft.reasonCode,
      sourceDeposit: draft.sourceDeposit.depositNumber ?? '',
      sourceDescription: draft.transferDescription,
    }),
    send: polTransfer,
    getDestination: (sent) => sent.destinationIBAN,
    getOwnerName: (sent) => sent.destinationIbanOwnerName,
    getDescription: (sent) => sent.sourceDescription,
  },
};

/** A transfer to another bank: `sent` is for the receipt. */
export function transferToBank<Method extends TransferMethod>(method: Method, draft: ExternalTransferData) {
  const { toBody, send } = ways[method];
  const transferValues = toBody(draft);
  const sent: SentToBank<Method> = { method, transferValues };
  return {
    sent,
    send: (bankId: BankId, transferOTP: string) => send(bankId, { ...transferValues, transferOTP }),
  };
}

/** What the receipt tells of a transfer, read from what was sent. */
export function readSent<Method extends TransferMethod>({ method, transferValues }: SentToBank<Method>) {
  const way = ways[method];
  return {
    destination: way.getDestination(transferValues),
    ownerName: way.getOwnerName(transferValues),
    description: way.getDescription(transferValues),
  };
}
