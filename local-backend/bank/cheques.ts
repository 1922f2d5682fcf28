/*
 * Keeps the registry of cheques and answers the requests to register, inspect, accept or reject,
 * pass on and give back one. Who has a cheque follows from its steps alone: registering writes the
 * first, a transfer adds one, and a rejection or return removes the last. heldCheque stands before
 * whatever a holder does and tells whether they have accepted, which decides what they may do:
 * accept or reject before, transfer or return after. The status is worked out from the last step
 * and never stored.
 */
import type * as api from '@/api/sayad';
import type { SayadChequeInfo, SayadChequeStatus, SayadReceiver } from '@/api/sayad';
import {
  filled,
  flag,
  listOf,
  number,
  oneOf,
  optional,
  orRefuse,
  read,
  record,
  text,
  type Sent,
} from '@/local-backend/server/input';
import { collection, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, type Answers, type Call } from '@/local-backend/server/router';
import type { BankCustomer } from './customers';
import { writeBankDate } from './numbers';
import { customerOf } from './sessions';

const { post } = atBank;

/** Somebody who was given the cheque, and whether they have accepted it. */
type Receiver = SayadReceiver & { hasAccepted?: boolean };

/** A cheque as the central registry keeps it. People are known by their national or foreign ids. */
export interface RegisteredCheque {
  /** Its Sayad id. */
  _id: string;
  /** The national code of whoever wrote it. */
  issuer: string;
  amount: number;
  description: string;
  /**
   * An instant in milliseconds, read as UTC by registerSayad.
   */
  dueDate: number;
  /** The people to whom the cheque was given, step by step: the last ones hold it. Without any, the issuer has it back. */
  steps: Receiver[][];
  sourceIban?: string;
  isLocked?: boolean;
}

export const registeredCheques = collection<RegisteredCheque>('registeredCheques');

type Customer = Kept<BankCustomer>;
type Cheque = Kept<RegisteredCheque>;

/**
 * Refuses 0, negative amounts, fractions such as 2.5, and numbers too large to be exact.
 */
const isWhole = (value: unknown): value is number => number(value) && Number.isSafeInteger(value) && value > 0;

const receiversWrong = 'SERVER_SAYAD_RECEIVERS_WRONG';
/**
 * Tests only that a list of records was sent. readReceivers looks into each of them, with the same
 * refusal.
 */
const receiverList = orRefuse(listOf(record), receiversWrong);

function readReceivers(receivers: readonly Sent<SayadReceiver>[]): Receiver[] {
  // An empty step would have no holder who could act on it, and statusOf would call it accepted,
  // as `every` is true of an empty list.
  if (!receivers.length) refuse(receiversWrong);
  return receivers.map((receiver) => {
    const person = read(
      receiver,
      {
        name: filled,
        personalityType: oneOf('ACTUAL', 'LEGAL'),
        nationalId: optional(filled),
        pervasiveId: optional(filled),
      },
      receiversWrong,
    );
    // One of the two ids is needed, as isCustomer has nothing else to recognise a holder by.
    return person.nationalId || person.pervasiveId ? person : refuse(receiversWrong);
  });
}

const findCheque = (sayadId: string) => registeredCheques.get(sayadId) ?? refuse('SERVER_SAYAD_NOT_REGISTERED');

/**
 * The customer's one code is compared with both ids, so it doesn't matter in which of them the
 * sender put it.
 */
const isCustomer = ({ nationalCode }: Customer, { nationalId, pervasiveId }: Kept<Receiver>) =>
  nationalId === nationalCode || pervasiveId === nationalCode;

/** The cheque that the customer holds, and whether they have accepted it. */
function heldCheque(call: Parameters<typeof customerOf>[0], sayadId: string) {
  const customer = customerOf(call);
  const cheque = findCheque(sayadId);
  // With no steps this is undefined, and the line below refuses: a cheque that is back with its
  // issuer has no holder.
  const own = cheque.steps.at(-1)?.filter((receiver) => isCustomer(customer, receiver));
  if (!own?.length) refuse('SERVER_SAYAD_NOT_HOLDER', 403);
  // Looks at the customer's own entries only, which may be several if they were listed twice.
  // Whether the other holders have accepted is for statusOf.
  return { customer, cheque, hasAccepted: own.every((receiver) => receiver.hasAccepted) };
}

/**
 * The copy is deep, so a receiver in it can be marked without touching the stored record before
 * `put`.
 */
const steps = (cheque: Cheque) => structuredClone(cheque.steps) as Receiver[][];
/** Whoever had the cheque before has it again. */
const takeBack = (cheque: Cheque) => registeredCheques.put(cheque, { steps: steps(cheque).slice(0, -1) });

function statusOf(cheque: Cheque): SayadChequeStatus {
  const holders = cheque.steps.at(-1);
  if (!holders) return 'CHEQUE_WITH_ISSUER';
  // One holder who hasn't accepted keeps the whole cheque waiting.
  return holders.every(({ hasAccepted }) => hasAccepted) ? 'CHEQUE_ACCEPTED' : 'CHEQUE_WAITING';
}

/**
 * Shows only the last step, without who has accepted. The serial and series numbers are cut from
 * the id: 1234567890123456 gives 123456 and 1234.
 */
const toInfo = (cheque: Cheque): SayadChequeInfo => ({
  sayadId: cheque._id,
  amount: cheque.amount,
  dueDate: writeBankDate(cheque.dueDate),
  bankCode: '97',
  branchCode: '110',
  chequeType: 'CHEQUE_TYPE_NORMAL',
  chequeStatus: statusOf(cheque),
  sourceIban: cheque.sourceIban,
  guaranteeStatus: 'CHEQUE_NOT_GUARANTEED',
  locked: cheque.isLocked ?? false,
  serialNumber: cheque._id.slice(-6),
  seriesNumber: cheque._id.slice(0, 4),
  description: cheque.description,
  holders: (cheque.steps.at(-1) ?? []).map(({ hasAccepted: _hasAccepted, ...person }) => ({
    ...person,
    nationality: person.nationalId ? 'PERSIAN' : 'FOREIGN_NATIONALITY',
  })),
});

const inquire = (
  call: Parameters<typeof heldCheque>[0] & Call<'source', object>,
): { data: { result: SayadChequeInfo } } => {
  const { sayadId } = read(call.body, { sayadId: filled });
  // Whatever else stands in the path is treated as an inquiry by the issuer.
  if (call.params.source === 'holder') {
    const { cheque, hasAccepted } = heldCheque(call, sayadId);
    const info = toInfo(cheque);
    // The cheque still waits although this customer has accepted, so somebody else in the same
    // step hasn't.
    const isWaitingForOthers = hasAccepted && info.chequeStatus === 'CHEQUE_WAITING';
    return { data: { result: { ...info, ...(isWaitingForOthers && { chequeStatus: 'CHEQUE_WAITING_FOR_OTHERS' }) } } };
  }
  const { nationalCode } = customerOf(call);
  const cheque = findCheque(sayadId);
  // The issuer may look at the cheque whoever holds it now, even after it was passed on.
  if (cheque.issuer !== nationalCode) refuse('SERVER_SAYAD_NOT_ISSUER', 403);
  return { data: { result: toInfo(cheque) } };
};

export const sayadRoutes: Answers<typeof api> = {
  registerSayad: post('/neobank/sayad/cheque/issue', (call) => {
    const { nationalCode: issuer } = customerOf(call);
    const { sayadId, amount, description, dueDate, ...sent } = read(call.body, {
      sayadId: filled,
      amount: number,
      description: text,
      dueDate: filled,
      receivers: receiverList,
    });
    if (!/^\d{16}$/.test(sayadId)) refuse('SERVER_SAYAD_ID_WRONG');
    if (!isWhole(amount)) refuse('SERVER_AMOUNT_WRONG');
    // The date comes without a zone, and the Z makes it UTC wherever the server runs:
    // 2025-03-05T20:30:00 is then midnight of 6 March in Iran.
    const due = Date.parse(`${dueDate}Z`);
    if (Number.isNaN(due)) refuse('SERVER_INPUT_WRONG');
    const receivers = readReceivers(sent.receivers);
    const known = registeredCheques.get(sayadId);
    // A cheque that has come back to its issuer can be registered anew.
    if (known && (known.steps.length || known.issuer !== issuer)) refuse('SERVER_SAYAD_ALREADY_REGISTERED');
    registeredCheques.put({ _id: sayadId, issuer, amount, description, dueDate: due, steps: [receivers] });
  }),
  inquirySayad: post('/neobank/sayad/cheque/inquiry/:source', inquire),
  acceptRejectSayad: post('/neobank/sayad/cheque/accept/or/reject', (call) => {
    const { sayadId, accept } = read(call.body, { sayadId: filled, accept: flag });
    const { customer, cheque, hasAccepted } = heldCheque(call, sayadId);
    // Acceptance can't be withdrawn or repeated here. Whoever has accepted gets rid of the cheque
    // by a transfer or a return.
    if (hasAccepted) refuse('SERVER_SAYAD_ALREADY_ACCEPTED');
    // Removes the step as a whole, so one rejection takes the cheque from the others in it too.
    if (!accept) takeBack(cheque);
    else {
      const all = steps(cheque);
      // The last step is there, or heldCheque would have refused. Only the customer's own entries
      // are marked.
      for (const receiver of all.at(-1)!) if (isCustomer(customer, receiver)) receiver.hasAccepted = true;
      registeredCheques.put(cheque, { steps: all });
    }
  }),
  transferSayad: post('/neobank/sayad/cheque/transfer', (call) => {
    const { sayadId, receivers } = read(call.body, { sayadId: filled, description: text, receivers: receiverList });
    const { cheque, hasAccepted } = heldCheque(call, sayadId);
    if (!hasAccepted) refuse('SERVER_SAYAD_NOT_ACCEPTED');
    // The earlier steps stay with their acceptances, so if the new holders reject the cheque, the
    // one who passed it on has it as accepted again.
    registeredCheques.put(cheque, { steps: [...steps(cheque), readReceivers(receivers)] });
  }),
  returnSayad: post('/neobank/sayad/cheque/giveback', (call) => {
    const { sayadId } = read(call.body, { sayadId: filled, description: text });
    const { cheque, hasAccepted } = heldCheque(call, sayadId);
    if (!hasAccepted) refuse('SERVER_SAYAD_NOT_ACCEPTED');
    // From two steps the cheque goes to the holder before. From one it goes to the issuer, who may
    // then register it anew.
    takeBack(cheque);
  }),
};
