/*
 * Keeps the bank's cards and the orders for them, and answers the customer's requests about both.
 * A card comes from issueCard: for a deposit directly, in place of a closed card, or once
 * reviewCardRequest approves an order. Requests about one card go through ownCard, which ties it
 * to the signed-in customer, and the two PIN changes then ask checkCard for proof before they
 * write. The card's status decides what may still happen to it, and CLOSED is final, as each route
 * that changes a card refuses it.
 */
import { createHash, randomInt } from 'node:crypto';
import type * as api from '@/api/bankCards';
import type { CardOrderState, CardStatus } from '@/api/bankCards';
import { toDepositForm } from '@/features/banking/shared/numbers/bankNumbers';
import { DAY, now } from '@/local-backend/server/clock';
import { tellDeveloper } from '@/local-backend/server/codes';
import { checkGuess } from '@/local-backend/server/guesses';
import { filled, ignored, read } from '@/local-backend/server/input';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, get, type Answers, type Call } from '@/local-backend/server/router';
import type { User } from '@/local-backend/server/users';
import { formatDate } from '@/ui/dates/dates';
import { ibanOf, panOf, toCardForm, writeBankDate } from './numbers';
import { customerOf, ownDeposit } from './sessions';

const { post } = atBank;

interface BankCard {
  /** Its number. */
  _id: string;
  /**
   * Replies rewrite it with toCardForm, and requestCard turns what it is sent back with
   * toDepositForm.
   */
  depositNumber: string;
  /**
   * The _id of the customer who holds the card, which ownCard compares.
   */
  cif: string;
  /**
   * BLOCKED at first, unless issueCard is told otherwise. The first PIN makes it OK, disableCard
   * DISABLE, blockCard HOT and replicateCard CLOSED. From HOT these routes lead only to CLOSED.
   */
  status: CardStatus;
  issuedAt: number;
  expiresAt: number;
  /** Never in the clear. */
  cvv2Hash: string;
  firstPinHash?: string;
  secondPinHash?: string;
}

/** An order of a card. */
interface CardProcess {
  _id: string;
  /**
   * Comes with the request. Sent again for the same deposit, it finds the order that is already
   * there.
   */
  requestId: string;
  cif: string;
  depositNumber: string;
  address: string;
  postalCode: string;
  /**
   * Starts as IN_PROGRESS, and reviewCardRequest moves it once, to ISSUED or REJECTED.
   */
  status: CardOrderState;
}

export const bankCards = collection<BankCard>('bankCards');
export const cardProcesses = collection<CardProcess>('bankCardProcesses');

/**
 * The card number goes into the hash, so the same PIN on two cards is stored as two different
 * values, and a hash can only be compared for its own card.
 */
const hash = (pan: string, secret: string) => createHash('sha256').update(`${pan}:${secret}`).digest('hex');

/** The two-digit Jalali year and the month, as a card shows them and requests carry them. */
export const expDateOf = ({ expiresAt }: { expiresAt: number }) =>
  formatDate(expiresAt, 'jYYYY jMM', { language: 'en', utcOffset: 210 }).replace(' ', '').slice(2);

/** A new card, which waits for its first PIN unless it is given some. */
export function issueCard(
  depositNumber: string,
  cif: string,
  secrets: { cvv2?: string; firstPin?: string; secondPin?: string; status?: BankCard['status'] } = {},
): Kept<BankCard> {
  // Counts on cards never being removed: with 7 cards the next one gets panOf(8), and after a
  // removal a count that was used before would come up again.
  const pan = panOf(bankCards.length + 1);
  // Padded, as randomInt gives 0 to 999: 7 becomes "007". It is needed in the clear until the end
  // of this function, since only its hash is stored.
  const cvv2 = secrets.cvv2 ?? String(randomInt(1000)).padStart(3, '0');
  // The card lasts 1460 days, which is a day short of four calendar years when a leap day falls
  // between. A PIN that wasn't given leaves no field at all.
  const card = bankCards.put({
    _id: pan,
    depositNumber,
    cif,
    status: secrets.status ?? 'BLOCKED',
    issuedAt: now(),
    expiresAt: now() + 4 * 365 * DAY,
    cvv2Hash: hash(pan, cvv2),
    ...(secrets.firstPin && { firstPinHash: hash(pan, secrets.firstPin) }),
    ...(secrets.secondPin && { secondPinHash: hash(pan, secrets.secondPin) }),
  });
  // Those of the sample have one that `npm start -- --accounts` names.
  if (!secrets.cvv2) tellDeveloper(`Card ${pan} of ${depositNumber}: CVV2 ${cvv2}, expires ${expDateOf(card)}`);
  return card;
}

/** A card of the customer, which is still good for something. */
function ownCard(call: Call & { user: Kept<User> }, pan: string): Kept<BankCard> {
  const customer = customerOf(call);
  const card = bankCards.get(pan);
  // A number that doesn't exist and a card of somebody else get the same refusal, so the reply
  // doesn't tell them apart. The status isn't looked at here: callers that change the card test it
  // themselves.
  return card?.cif === customer._id ? card : refuse('SERVER_CARD_NOT_USABLE', 403);
}

/**
 * The card data and the second PIN share these two refusals, so the reply doesn't tell which of
 * them was wrong.
 */
const checkSecret = (whose: Parameters<typeof checkGuess>[0], isRight: () => boolean) =>
  checkGuess(whose, isRight, { isWrong: 'SERVER_CARD_DATA_WRONG', mustWait: 'SERVER_CARD_DATA_WAIT' });

/**
 * Refuses the request unless whoever sent it has the card at hand. Strangers who guess, as anybody may pay with a card,
 * don't slow down its holder.
 */
export function checkCard(
  card: Kept<BankCard>,
  { cvv2, expDate }: { cvv2: string; expDate: string },
  sender: 'holder' | 'anybody',
) {
  // The date is compared as text, year before month: a card that expires in the third month of
  // 1408 needs "0803", and "0308" fails.
  const isRight = () => card.cvv2Hash === hash(card._id, cvv2) && expDateOf(card) === expDate;
  checkSecret(['card', card._id, sender], isRight);
}

/** For developers and tests: the bank decides on the order of a card for this deposit. */
export function reviewCardRequest(depositNumber: string, status: 'ISSUED' | 'REJECTED') {
  // requestCard allows one open order for a deposit at a time, so only the latest can still be
  // waiting.
  const process = cardProcesses.findLast((one) => one.depositNumber === depositNumber);
  // Also returns when the deposit has no order. An order that was decided stays so, and a second
  // call can't issue a second card.
  if (process?.status !== 'IN_PROGRESS') return;
  cardProcesses.put(process, { status });
  // The card goes to the customer who ordered it, and waits as BLOCKED for its first PIN.
  if (status === 'ISSUED') issueCard(depositNumber, process.cif);
}

/**
 * Asks only that the fields are filled. The digits of a new PIN are tested later, after the proof.
 */
const pinFields = { pan: filled, pin: filled, cvv2: filled, expDate: filled };

export const bankCardRoutes: Answers<typeof api, 'changeCardStatus'> = {
  getUserCards: get('/neobank/cards', (call) => {
    const { _id, firstName, lastName } = customerOf(call);
    const cardBeans = bankCards
      .filter(({ cif }) => cif === _id)
      .map((card) => ({
        pan: card._id,
        depositNumber: toCardForm(card.depositNumber),
        cardStatus: card.status,
        issueDate: writeBankDate(card.issuedAt),
        expireDate: writeBankDate(card.expiresAt),
        customerFirstName: firstName,
        customerLastName: lastName,
      }));
    return { data: { result: { cardBeans } } };
  }),
  getCardSummary: post('/neobank/card/summary', (call) => {
    const { cif, depositNumber, status } = ownCard(
      call,
      read(call.body, { cardPan: filled, showIban: ignored }).cardPan,
    );
    // The IBAN is in the reply whatever showIban says.
    return {
      data: {
        result: { cif, depositNumber: toCardForm(depositNumber), iban: ibanOf(depositNumber), cardState: status },
      },
    };
  }),
  changeFirstPin: post('/neobank/card/changepin/first', (call) => {
    // What remains as proof is cvv2 and expDate, just what checkCard takes.
    const { pan, pin, ...proof } = read(call.body, pinFields);
    const card = ownCard(call, pan);
    checkCard(card, proof, 'holder');
    // BLOCKED and DISABLE pass, so setting a first PIN is also the way back for a disabled card.
    if (card.status === 'HOT' || card.status === 'CLOSED') refuse('SERVER_CARD_NOT_USABLE');
    if (!/^\d{4}$/.test(pin)) refuse('SERVER_CARD_PIN_FORM');
    bankCards.put(card, { status: 'OK', firstPinHash: hash(pan, pin) });
  }),
  changeSecondPin: post('/neobank/card/changepass/second', (call) => {
    const { pan, pin, newPin, ...proof } = read(call.body, { ...pinFields, newPin: filled });
    const card = ownCard(call, pan);
    checkCard(card, proof, 'holder');
    // Stricter than for the first PIN: a card that is BLOCKED or DISABLE has to get its first PIN
    // before this.
    if (card.status !== 'OK') refuse('SERVER_CARD_NOT_USABLE');
    // Counted apart, or the right data would let whoever has them guess on.
    checkSecret(['second PIN', pan], () => card.secondPinHash === hash(pan, pin));
    if (!/^\d{5,12}$/.test(newPin)) refuse('SERVER_CARD_PIN_FORM');
    bankCards.put(card, { secondPinHash: hash(pan, newPin) });
  }),
  disableCard: post('/neobank/card/disable', (call) => {
    const card = ownCard(call, read(call.body, { pan: filled, cause: ignored, comment: ignored }).pan);
    if (card.status === 'HOT' || card.status === 'CLOSED') refuse('SERVER_CARD_NOT_USABLE');
    bankCards.put(card, { status: 'DISABLE' });
  }),
  blockCard: post('/neobank/card/close', (call) => {
    const card = ownCard(call, read(call.body, { pan: filled }).pan);
    // A card that is HOT already passes and stays as it is.
    if (card.status === 'CLOSED') refuse('SERVER_CARD_NOT_USABLE');
    bankCards.put(card, { status: 'HOT' });
  }),
  replicateCard: post('/neobank/card/replicate', (call) => {
    const card = ownCard(call, read(call.body, { previousPan: filled, cif: ignored }).previousPan);
    // HOT passes here, so a card that was stopped for good can still be replaced.
    if (card.status === 'CLOSED') refuse('SERVER_CARD_NOT_USABLE');
    bankCards.put(card, { status: 'CLOSED' });
    // The new card has a number, CVV2 and expiry of its own. No PIN is carried over, so it starts
    // as BLOCKED.
    issueCard(card.depositNumber, card.cif);
  }),
  requestCard: post('/neobank/process/start', (call) => {
    const customer = customerOf(call);
    const { requestId, ...order } = read(call.body, {
      requestId: filled,
      depositNumber: filled,
      address: filled,
      postalCode: filled,
      // The deposit tells it.
      holderCustomer: ignored,
    });
    const deposit = ownDeposit(customer, toDepositForm(order.depositNumber));
    const ofDeposit = cardProcesses.filter(({ depositNumber }) => depositNumber === deposit._id);
    const repeated = ofDeposit.find((process) => process.requestId === requestId);
    // A repeated request skips both tests: it gets its order back even if that was decided or the
    // deposit has closed since. A new one needs an open deposit with no order in progress.
    if (!repeated && (deposit.status !== 'OPEN' || ofDeposit.some(({ status }) => status === 'IN_PROGRESS'))) {
      refuse(deposit.status === 'OPEN' ? 'SERVER_CARD_ALREADY_REQUESTED' : 'SERVER_SOURCE_NOT_OPEN');
    }
    // The order still carries the deposit number as it was sent, so deposit._id has to come after
    // the spread to replace it.
    const process =
      repeated ??
      cardProcesses.put({
        _id: newId(),
        requestId,
        cif: customer._id,
        ...order,
        depositNumber: deposit._id,
        status: 'IN_PROGRESS',
      });
    return { data: { result: { process: { id: process._id } } } };
  }),
  getCardStatus: post('/neobank/process/detail', (call) => {
    const customer = customerOf(call);
    const process = cardProcesses.get(read(call.body, { processInstanceId: filled }).processInstanceId);
    // An unknown id and an order of somebody else are refused alike.
    if (process?.cif !== customer._id) refuse('SERVER_RECORD_GONE', 404);
    return { data: { result: { processDetails: [{ title: 'status', value: process.status }] } } };
  }),
};
