import { neoBankApi, type BankId } from '@/core/request/neoBankApi';

/** Somebody whom a cheque is written or handed to. */
export interface SayadReceiver {
  name: string;
  personalityType: 'ACTUAL' | 'LEGAL';
  nationalId?: string;
  /** Of foreigners. */
  pervasiveId?: string;
}

/** Somebody who has the cheque, as the registry tells it. */
export type SayadHolder = Partial<SayadReceiver> & { nationality?: string };

export interface SayadChequeRequest {
  sayadId: string;
  /** Rials. */
  amount: number;
  description: string;
  /** In UTC, without a zone, as `convertMillisecondsToBankDate` writes it. */
  dueDate: string;
  receivers: SayadReceiver[];
}

export type SayadChequeStatus =
  | 'CHEQUE_WAITING'
  | 'CHEQUE_WAITING_FOR_OTHERS'
  | 'CHEQUE_ACCEPTED'
  | 'CHEQUE_WITH_ISSUER';

/** A cheque as the registry tells it. Its codes are the keys of their texts. */
export interface SayadChequeInfo {
  sayadId?: string;
  /** Rials. */
  amount?: number | string;
  /** As the bank writes dates. */
  dueDate?: string;
  bankCode?: string;
  branchCode?: string;
  chequeType?: string;
  chequeStatus?: SayadChequeStatus;
  sourceIban?: string;
  guaranteeStatus?: 'CHEQUE_NOT_GUARANTEED';
  locked?: string | boolean;
  serialNumber?: string;
  seriesNumber?: string;
  reasonCode?: string;
  description?: string;
  holders?: SayadHolder[] | null;
}

/** Orders: none is sent again by itself. */
const order = (name: string, bankId: BankId, path: `/${string}`, body: object) =>
  neoBankApi(name, { method: 'POST', bankId, path, body, timeout: 0 });

export const registerSayad = (bankId: BankId, request: SayadChequeRequest) =>
  order('registerSayad', bankId, '/neobank/sayad/cheque/issue', request);

/** As the one who has written the cheque, or who holds it. */
export const inquirySayad = (bankId: BankId, sayadId: string, source: 'issuer' | 'holder') =>
  neoBankApi<{ data?: { result?: SayadChequeInfo } }>('inquirySayad', {
    method: 'POST',
    bankId,
    path: `/neobank/sayad/cheque/inquiry/${source}`,
    body: { sayadId },
    on422: 'repeat',
    timeout: 0,
  });

export const acceptRejectSayad = (bankId: BankId, sayadId: string, accept: boolean) =>
  order('acceptRejectSayad', bankId, '/neobank/sayad/cheque/accept/or/reject', { sayadId, accept });

export const transferSayad = (
  bankId: BankId,
  request: { sayadId: string; description: string; receivers: SayadReceiver[] },
) => order('transferSayad', bankId, '/neobank/sayad/cheque/transfer', request);

export const returnSayad = (bankId: BankId, request: { sayadId: string; description: string }) =>
  order('returnSayad', bankId, '/neobank/sayad/cheque/giveback', request);
