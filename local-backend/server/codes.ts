import { randomInt } from 'node:crypto';
import type { OtpChallenge } from '@/api/account';
import { MINUTE, now, SECOND } from './clock';
import { sumOf } from '@/features/figures/documentFigures';
import { collection, newId, type Kept } from './records';
import { refuse, refuseButKeep } from './refusal';
import { backendSettings } from './settings';

/** One sent code. */
interface Code {
  _id: string;
  purpose: 'sign-in' | 'change-mobile' | 'change-email' | 'onboarding' | 'bank-order';
  /** The address or number that the code proves. */
  target: string;
  /** Where it was sent: the target itself, or the mobile number of an e-mail address. */
  sentTo: string;
  /** The user who asked for it, or the device before anybody has signed in. Nobody else gets to know its id. */
  askedBy: string;
  code: string;
  sentAt: number;
  expires: number;
  wrongTries: number;
  isUsed?: boolean;
}

const MOST_WRONG_TRIES = 5;

/** After so many wrong tries within an hour, the time between two codes doubles each time, up to the longest wait. */
const LONGEST_WAIT = 15 * MINUTE;

let isPrinting = false;

/** Shows each code in the backend's own output: a developer has no other way to receive one. */
export function printCodes() {
  isPrinting = true;
}

/** Tells a developer what would come by message or by post. */
export function tellDeveloper(line: string) {
  if (isPrinting) process.stdout.write(`${line}\n`);
}

/** Sends a message to an address or number. */
export const sendNotice = (to: string, what: string) => tellDeveloper(`Message for ${to}: ${what}`);

const codes = collection<Code>('codes');

/** However an address is written, it is the same: else each way to write it would have tries of its own. */
const asOne = (target: string) => target.trim().toLowerCase();

/**
 * Sends a code, which here means to keep it where only a developer or a test can read it. Whoever asks again while theirs
 * still holds gets the same one, as the first answer may have got lost; it is sent once more only after the wait.
 */
export function sendCode(
  purpose: Code['purpose'],
  typed: string,
  askedBy: string,
  sentTo = asOne(typed),
): { data: OtpChallenge } {
  const target = asOne(typed);
  // What was sent before the clock was set back would otherwise let nobody have another one for as long.
  codes.remove(({ sentAt }) => sentAt > now());
  const earlier = codes.filter((code) => code.purpose === purpose && code.target === target && code.sentTo === sentTo);
  const sentAt = Math.max(0, ...earlier.filter(({ isUsed }) => !isUsed).map((code) => code.sentAt));
  const wait = sentAt + waitAfter(earlier) - now();
  const own = earlier.filter((code) => code.askedBy === askedBy);
  const held = own.find(isHeld);
  if (wait > 0 && !held) refuse(`WAIT_NEW_OTP_${Math.ceil(wait / SECOND)}`);
  codes.remove(
    (code) => (code !== held && own.includes(code) && !code.wrongTries) || code.expires < now() - MINUTE * 60,
  );
  const { _id, expires } = held && wait > 0 ? held : deliver(held ?? { ...newCode(purpose, target), askedBy, sentTo });
  return { data: { verificationId: _id, validInMinute: (expires - now()) / MINUTE } };
}

const doublingsAfter = (earlier: readonly Kept<Code>[]) =>
  Math.max(0, Math.floor(sumOf(earlier.map(({ wrongTries }) => wrongTries)) / MOST_WRONG_TRIES) - 1);

const waitAfter = (earlier: readonly Kept<Code>[]) =>
  Math.min(backendSettings().codeWaitSeconds * SECOND * 2 ** doublingsAfter(earlier), LONGEST_WAIT);

const isHeld = ({ isUsed, expires, wrongTries }: Code) => !isUsed && expires > now() && wrongTries < MOST_WRONG_TRIES;

const newCode = (purpose: Code['purpose'], target: string) => ({
  _id: newId(),
  purpose,
  target,
  code: String(randomInt(1_000_000)).padStart(6, '0'),
  wrongTries: 0,
});

function deliver(code: Omit<Code, 'sentAt' | 'expires'>) {
  tellDeveloper(`Code for ${code.sentTo}: ${code.code}`);
  return codes.put({ ...code, sentAt: now(), expires: now() + backendSettings().codeMinutes * MINUTE });
}

/**
 * Sends a code that confirms one order at the bank, in place of an earlier one for the same. It waits only for whoever has
 * guessed, for whatever orders.
 */
export function sendOrderCode(order: string, sentTo: string) {
  codes.remove(({ sentAt, expires }) => sentAt > now() || expires < now() - MINUTE * 60);
  const earlier = codes.filter((code) => code.purpose === 'bank-order' && code.sentTo === sentTo);
  const sentAt = earlier.at(-1)?.sentAt ?? 0;
  if (doublingsAfter(earlier) && sentAt + waitAfter(earlier) > now()) refuse('SERVER_WAIT_FOR_CODE');
  codes.remove(({ purpose, target, wrongTries }) => purpose === 'bank-order' && target === order && !wrongTries);
  deliver({ ...newCode('bank-order', order), askedBy: '', sentTo });
}

/**
 * Uses up the code of an order, or refuses the request. After some guesses the customer's newest code alone counts: else
 * somebody could have thousands of them sent first, for as many orders, and then try each a few times.
 */
export function redeemOrderCode(order: string, typed: string) {
  const code = codes.findLast(({ purpose, target }) => purpose === 'bank-order' && target === order);
  const sent = codes.filter(({ purpose, sentTo }) => purpose === 'bank-order' && sentTo === code?.sentTo);
  if (doublingsAfter(sent) && sent.at(-1) !== code) refuse('SERVER_TOO_MANY_WRONG_CODES');
  redeemCode('bank-order', order, code?._id ?? '', typed);
}

/** Uses up a code, or refuses the request. */
export function redeemCode(purpose: Code['purpose'], target: string, verificationId: string, typed: string) {
  const code = codes.get(verificationId);
  if (code?.purpose !== purpose || asOne(code.target) !== asOne(target) || code.expires < now())
    refuse('SERVER_CODE_EXPIRED');
  if (code.isUsed) refuse('SERVER_CODE_ALREADY_USED');
  if (code.wrongTries >= MOST_WRONG_TRIES) refuse('SERVER_TOO_MANY_WRONG_CODES');
  if (code.code !== typed) {
    codes.put(code, { wrongTries: code.wrongTries + 1 });
    refuseButKeep('SERVER_CODE_WRONG');
  }
  codes.put(code, { isUsed: true });
}

/** Ends the codes that would sign somebody in as a user: whoever has the old phone may have asked for one just before. */
export function endSignInCodes(...targets: string[]) {
  const isOver = ({ purpose, target }: Code) => purpose === 'sign-in' && targets.map(asOne).includes(target);
  for (const code of codes.filter(isOver)) codes.put(code, { isUsed: true });
}

/** The last code that was sent to an address or number, for developers and tests. */
export const lastCode = (sentTo: string) => codes.findLast((code) => code.sentTo === asOne(sentTo))?.code;
