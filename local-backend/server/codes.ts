import { randomInt } from 'node:crypto';
import type { OtpChallenge } from '@/api/account';
import { MINUTE, now, SECOND } from './clock';
import { collection, newId, removeWhere } from './records';
import { refuse } from './router';
import { backendSettings } from './settings';

/** One sent code. */
interface Code {
  verificationId: string;
  purpose: 'sign-in' | 'change-mobile' | 'change-email';
  /** The address or number that the code proves. */
  target: string;
  /** Where it was sent: the target itself, or the mobile number of an e-mail address. */
  sentTo: string;
  code: string;
  sentAt: number;
  expires: number;
  wrongTries: number;
  isUsed?: boolean;
}

const MOST_WRONG_TRIES = 5;

let isPrinting = false;

/** Shows each code in the backend's own output: a developer has no other way to receive one. */
export function printCodes() {
  isPrinting = true;
}

const codes = collection<Code>('codes');

/** Sends a code, which here means to keep it where only a developer or a test can read it. */
export function sendCode(purpose: Code['purpose'], target: string, sentTo = target): { data: OtpChallenge } {
  const earlier = codes.find((code) => code.purpose === purpose && code.target === target && code.sentTo === sentTo);
  const wait = earlier && !earlier.isUsed ? earlier.sentAt + backendSettings.codeWaitSeconds * SECOND - now() : 0;
  if (wait > 0) refuse(`WAIT_NEW_OTP_${Math.ceil(wait / SECOND)}`);
  removeWhere(codes, (code) => code === earlier || code.expires < now() - MINUTE * 60);
  const code: Code = {
    verificationId: newId(),
    purpose,
    target,
    sentTo,
    code: String(randomInt(1_000_000)).padStart(6, '0'),
    sentAt: now(),
    expires: now() + backendSettings.codeMinutes * MINUTE,
    wrongTries: 0,
  };
  codes.push(code);
  if (isPrinting) process.stdout.write(`Code for ${sentTo}: ${code.code}\n`);
  return { data: { verificationId: code.verificationId, validInMinute: backendSettings.codeMinutes } };
}

/** Uses up a code, or refuses the request. */
export function redeemCode(purpose: Code['purpose'], target: string, verificationId: string, typed: string) {
  const code = codes.find((one) => one.verificationId === verificationId);
  if (code?.purpose !== purpose || code.target !== target || code.expires < now()) refuse('SERVER_CODE_EXPIRED');
  if (code.isUsed) refuse('SERVER_CODE_ALREADY_USED');
  if (code.wrongTries >= MOST_WRONG_TRIES) refuse('SERVER_TOO_MANY_WRONG_CODES');
  if (code.code !== typed) {
    code.wrongTries += 1;
    refuse('SERVER_CODE_WRONG');
  }
  code.isUsed = true;
}

/** The last code that was sent to an address or number, for developers and tests. */
export const lastCode = (sentTo: string) => codes.findLast((code) => code.sentTo === sentTo)?.code;
