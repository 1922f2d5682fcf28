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
import type { TransferMethod } from './transferMethods';

/*
 * What is sent, made of named fields of the drafts: whatever else a screen has put into a draft stays there.
 */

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
  amount,
  paymentService: false,
});

/** The user proves by these that the card is at hand. */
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

const satnaBody = (draft: ExternalTransferData): Uncoded<SatnaTransferRequest> => ({
  amount: Number(draft.amount),
  destinationIbanNumber: draft.destinationIban,
  receiverName: draft.receiverName,
  receiverFamily: draft.receiverFamily,
  reasonCode: draft.reasonCode,
  sourceDepositNumber: draft.sourceDeposit.depositNumber ?? '',
});

const payaBody = (draft: ExternalTransferData): Uncoded<PayaTransferRequest> => ({
  amount: Number(draft.amount),
  ibanNumber: draft.destinationIban,
  ownerName: draft.ownerName,
  reasonCode: draft.reasonCode,
  sourceDepositNumber: draft.sourceDeposit.depositNumber ?? '',
  transferDescription: draft.transferDescription,
});

const polBody = (draft: ExternalTransferData): Uncoded<PolTransferRequest> => ({
  amount: Number(draft.amount),
  destinationIBAN: draft.destinationIban,
  destinationIbanOwnerName: draft.ownerName,
  reasonCode: draft.reasonCode,
  sourceDeposit: draft.sourceDeposit.depositNumber ?? '',
  sourceDescription: draft.transferDescription,
});

/** Each way answers with some of it. */
type SentToBank = ApiEnvelope<{ data?: { result?: InterBankTransferResult & { id?: string } } }>;

interface TransferToBank {
  /** What the receipt shows of it. */
  values: Uncoded<SatnaTransferRequest> | Uncoded<PayaTransferRequest> | Uncoded<PolTransferRequest>;
  send: (bankId: BankId, transferOTP: string) => Promise<SentToBank | undefined>;
}

/** A transfer to another bank. */
export function transferToBank(method: TransferMethod, draft: ExternalTransferData): TransferToBank {
  if (method === 'SATNA') {
    const values = satnaBody(draft);
    return { values, send: (id, transferOTP) => satnaTransfer(id, { ...values, transferOTP }) };
  }
  if (method === 'PAYA') {
    const values = payaBody(draft);
    return { values, send: (id, transferOTP) => payaTransfer(id, { ...values, transferOTP }) };
  }
  const values = polBody(draft);
  return { values, send: (id, transferOTP) => polTransfer(id, { ...values, transferOTP }) };
}
