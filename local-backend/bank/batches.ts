/*
 * Answers the two routes for sending many transfers at once, either listed in the request or read
 * from an uploaded file. The file route checks the rows, stores them as a prepared batch and
 * returns its id with the request for a confirmation code. The sending route takes its rows from
 * that record or from the body, finds the payees, compares the total and the fees with what is
 * available, redeems the code and pays row by row. Both routes take the kind from the path, and it
 * decides on the form of the rows, the payees and the ticket.
 */
import type * as api from '@/api/bankTransfers';
import type { BatchKind, BatchTransferResult, TransferOtpRequest, TransferStatus } from '@/api/bankTransfers';
import { carries } from '@/features/transfers/shared/transferMethods';
import {
  asSent,
  filled,
  ignored,
  listOf,
  number,
  optional,
  read,
  record,
  text,
  type Sent,
} from '@/local-backend/server/input';
import { collection, newId } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, type Answers } from '@/local-backend/server/router';
import { inRow, MOST_TRANSFERS, readBatchFile, type BatchRow } from './batchFile';
import { redeemBankCode } from './codes';
import { availableOf } from './ledger';
import { nameOf, payeeOfDeposit, payeeOfIban, type Payee } from './owners';
import { feeFor, pay } from './pay';
import { checkReason } from './reasons';
import { customerOf, ownDeposit } from './sessions';

const { post } = atBank;

/**
 * The transfers read from a file. These are what is sent, and only once: the copy that the app sends back only names
 * them.
 */
interface PreparedBatch {
  _id: string;
  /**
   * The customer who uploaded the file. Only the same customer can send the batch.
   */
  cif: string;
  kind: BatchKind;
  sourceDepositNumber: string;
  rows: BatchRow[];
  /**
   * Set when the batch is sent. The record stays, so a second attempt is told that it was sent
   * already instead of that it is gone.
   */
  isSent?: boolean;
}

const preparedBatches = collection<PreparedBatch>('bankBatches');

/**
 * `ticketType` goes into the request for a code and is compared when the code is redeemed, so both
 * routes must take it from here. `way` is the method each payment is made by.
 */
const kinds = {
  paya: { ticketType: 'BATCH_ACH_TRANSFER', way: 'PAYA' },
  normal: { ticketType: 'BATCH_TRANSFER', way: 'INTERNAL' },
} as const;

const kindOf = (name: string): BatchKind =>
  name === 'paya' || name === 'normal' ? name : refuse('SERVER_INPUT_WRONG');

/** The payee of a row. Refuses rows that can't be paid. */
function payeeOf(kind: BatchKind, { to, amount }: BatchRow): Payee {
  const payee = kind === 'paya' ? payeeOfIban(to) : payeeOfDeposit(to);
  // Amounts from a body have only been read as numbers and may be negative or fractions. Those
  // from a file consist of digits but can be too long to be exact: 9007199254740993 would be
  // rounded, so it is refused.
  if (!Number.isSafeInteger(amount) || amount <= 0) refuse('SERVER_AMOUNT_WRONG');
  // Only `paya` has limits of its own to keep here.
  if (kind === 'paya' && !carries('PAYA', amount)) refuse('SERVER_METHOD_AMOUNT');
  return payee;
}

const sumOf = (rows: readonly BatchRow[]) => rows.reduce((sum, { amount }) => sum + amount, 0);

/** One of the two kinds, or what was prepared from a file, of which the id alone counts. */
type SentBatch = Partial<api.PayaBatchRequest & api.InternalBatchRequest> & { batchId?: string; count?: number };

const readBatch = (body: Sent<SentBatch>) =>
  read(body, {
    transferOTP: filled,
    reasonCode: optional(text),
    transferDescription: optional(text),
    batchId: optional(filled),
    sourceDepositNumber: filled,
    transactions: optional(listOf(record)),
    destinationBatchTransferBeans: optional(listOf(record)),
    ignoreError: ignored,
    count: ignored,
  });

/** The transfers that a body lists, or those that were prepared from a file. */
function readRows(kind: BatchKind, sent: ReturnType<typeof readBatch>, cif: string) {
  const { batchId, sourceDepositNumber, transactions = [], destinationBatchTransferBeans = [] } = sent;
  if (batchId) {
    const prepared = preparedBatches.get(batchId);
    // An unknown id, another customer's batch and one of the other kind get the same answer, so it
    // doesn't reveal which ids exist.
    if (prepared?.cif !== cif || prepared.kind !== kind) refuse('SERVER_RECORD_GONE', 404);
    if (prepared.isSent) refuse('SERVER_BATCH_ALREADY_SENT');
    // The stored deposit and rows are returned, whatever deposit or lists the body names beside
    // the id.
    return { prepared, ...prepared };
  }
  // Only the list that belongs to the kind is read. If the body has just the other one, there are
  // no rows and the request is refused below.
  const rows =
    kind === 'paya'
      ? transactions.map((row): BatchRow => {
          const { ibanNumber: to, amount } = read(row, { ibanNumber: filled, amount: number, ownerName: ignored });
          return { to, amount };
        })
      : destinationBatchTransferBeans.map((row): BatchRow => {
          const { destinationDepositNumber: to, destinationBatchTransferInfoBean: info } = read(row, {
            destinationDepositNumber: filled,
            destinationBatchTransferInfoBean: record,
          });
          return { to, amount: read(info, { amount: number }).amount };
        });
  // Files are held to the same limit while they are read. Refusing an empty list also means that
  // there is a first reference to return later.
  if (!rows.length || rows.length > MOST_TRANSFERS) refuse('SERVER_INPUT_WRONG');
  return { prepared: undefined, sourceDepositNumber, rows };
}

/** The transfers with the names of those who get them. */
function receiversOf(
  kind: BatchKind,
  payments: readonly { to: Payee; number: string; amount: number }[],
  status?: TransferStatus,
): BatchTransferResult {
  // `status` appears only in the form for `paya`; the other form has no place for it.
  return kind === 'paya'
    ? {
        transactions: payments.map(({ to, number: ibanNumber, amount }) => ({
          amount,
          ownerName: nameOf(to),
          ibanNumber,
          status,
        })),
      }
    : {
        transferResults: payments.map(({ to, number: destinationDeposit, amount }) => ({
          amount,
          destinationDeposit,
          depositOwnerName: nameOf(to),
        })),
      };
}

export const batchRoutes: Answers<Pick<typeof api, 'batchTransfer' | 'batchTransferFile'>> = {
  /** Sends all transfers or none. */
  batchTransfer: post('/neobank/card/transfer/:kind/batch', (call) => {
    const customer = customerOf(call);
    const kind = kindOf(call.params.kind);
    const { ticketType, way } = kinds[kind];
    const sent = readBatch(asSent(call.body));
    const { transferOTP, reasonCode, transferDescription } = sent;
    const { prepared, sourceDepositNumber, rows } = readRows(kind, sent, customer._id);
    // Ownership is checked for a prepared batch as well, since time has passed since the upload.
    const deposit = ownDeposit(customer, sourceDepositNumber);
    checkReason(reasonCode);
    const from = { customer, depositNumber: deposit._id };
    const inPlace = <R>(index: number, action: () => R) => inRow('SERVER_BATCH_ROW', index + 1, call.user.lang, action);
    // Payees are looked up anew at sending, even for a file that was checked before. A refusal
    // names the row, counted from 1, before any money has moved.
    const payments = rows.map((row, index) => ({
      way,
      from,
      to: inPlace(index, () => payeeOf(kind, row)),
      number: row.to,
      amount: row.amount,
      comment: transferDescription,
    }));
    const fees = payments.reduce((sum, payment) => sum + feeFor(payment), 0);
    // Fees count on top. With rows of 3000 and 2000 and, say, 100 for each, 5200 must be
    // available, while the code is asked for and redeemed for 5000.
    if (availableOf(deposit) < sumOf(rows) + fees) refuse('SERVER_BALANCE_TOO_LOW');
    // Comes after the checks above, so that a batch they refuse doesn't use up the code. A batch
    // has many destinations, so the code is tied to the kind, the deposit and the sum.
    redeemBankCode(customer, { kind: ticketType, from: deposit._id, to: '', amount: sumOf(rows) }, transferOTP);
    if (prepared) preparedBatches.put(prepared, { isSent: true });
    const references = payments.map((payment, index) => inPlace(index, () => pay(payment).referenceNumber));
    // The first payment's reference stands for the whole batch.
    const result = { transferId: references[0], ...receiversOf(kind, payments, 'TRANSFER_ACCEPTED') };
    return { data: { result } };
  }),
  batchTransferFile: post('/neobank/card/transfer/:kind/batch/file', (call) => {
    const customer = customerOf(call);
    const kind = kindOf(call.params.kind);
    const { sourceDepositNumber } = read(asSent<{ sourceDepositNumber: string }>(call.body), {
      sourceDepositNumber: filled,
    });
    const deposit = ownDeposit(customer, sourceDepositNumber);
    const file = call.files.file?.[0] ?? refuse('SERVER_FILE_MISSING');
    // Only the check matters here, and its result is dropped. Running it inside the reader lets a
    // refusal name the line of the file.
    const rows = readBatchFile(kind, file.content, call.user.lang, (row) => void payeeOf(kind, row));
    const { _id: batchId } = preparedBatches.put({
      _id: newId(),
      cif: customer._id,
      kind,
      sourceDepositNumber: deposit._id,
      rows,
    });
    // Kind, deposit and sum must be those that `batchTransfer` later redeems the code with, or it
    // would not fit.
    const otpRequest: TransferOtpRequest = {
      mediaType: 'SMS',
      serviceInfoBean: {
        amount: sumOf(rows),
        ticketServiceType: kinds[kind].ticketType,
        serviceResourceDetail: { modernServcieParameterResourceType: 'DEPOSIT', value: deposit._id },
      },
    };
    const payments = rows.map((row) => ({ to: payeeOf(kind, row), number: row.to, amount: row.amount }));
    return {
      otpRequest,
      batchTransferData: { batchId, sourceDepositNumber: deposit._id, count: rows.length },
      receivers: receiversOf(kind, payments),
    };
  }),
};
