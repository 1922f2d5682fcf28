import { randomBytes } from 'node:crypto';
import { MINUTE, now } from '@/local-backend/server/clock';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import type { Call } from '@/local-backend/server/router';
import type { User } from '@/local-backend/server/users';
import { bankCustomers, findBankCustomer, type BankCustomer } from './customers';
import { bankDeposits, type BankDeposit } from './ledger';

const TOKEN_MINUTES = 10;
/** How long the login page waits, and how long its code may take to arrive. */
const LOGIN_MINUTES = 15;
const CODE_MINUTES = 2;

/** A customer who is signed in at the bank, on behalf of one user of the app. */
interface BankSession {
  _id: string;
  userId: string;
  cif: string;
  token: string;
  refreshToken: string;
  expires: number;
  /** The bank has thrown the customer out. */
  isEnded?: boolean;
}

/** A login page that a user has asked for, and the code that it hands back. */
interface BankLogin {
  /** The page's own name. */
  _id: string;
  userId: string;
  cif: string;
  returnTo: string;
  expires: number;
  code?: string;
}

const bankSessions = collection<BankSession>('bankSessions');
export const bankLogins = collection<BankLogin>('bankLogins');

const newToken = () => randomBytes(48).toString('base64url');

/** The page that a customer signs in on, made for one user of the app. */
export function beginLogin(user: Kept<User>, nationalCode: string, returnTo: string): Kept<BankLogin> {
  const customer = findBankCustomer(nationalCode) ?? refuse('SERVER_NOT_A_BANK_CUSTOMER');
  if (!customer.passwordHash) refuse('NOT_REGISTERED_IN_BANK');
  bankLogins.remove(({ expires }) => expires < now());
  return bankLogins.put({
    _id: newToken(),
    userId: user._id,
    cif: customer._id,
    returnTo,
    expires: now() + LOGIN_MINUTES * MINUTE,
  });
}

/**
 * Whose wrong passwords count together: strangers who guess don't keep the customer out, as whoever has signed in for this
 * user of the app before is counted apart.
 */
export const guesserOf = ({ cif, userId }: Kept<BankLogin>) =>
  ['bank', cif, ...(bankSessions.some((one) => one.cif === cif && one.userId === userId) ? [userId] : [])] as const;

/** The code for a customer who has given the right password. */
export function codeOfLogin(login: Kept<BankLogin>): string {
  const code = newToken();
  bankLogins.put(login, { code, expires: now() + CODE_MINUTES * MINUTE });
  return code;
}

type Tokens = { itemInfo: { result: { cif: string; refreshToken: string } } };

/** Hands a session's tokens over: one in the body, one in a header. */
function hand({ replyHeaders }: Call, { cif, token, refreshToken }: Kept<BankSession>): Tokens {
  replyHeaders['bank-token'] = token;
  return { itemInfo: { result: { cif, refreshToken } } };
}

const freshTokens = () => ({ token: newToken(), refreshToken: newToken(), expires: now() + TOKEN_MINUTES * MINUTE });

/** Begins the session whose login page has handed back this code. */
export function startBankSession(call: Call, user: Kept<User>, code: string): Tokens {
  const login = bankLogins.find((one) => one.code === code);
  if (!login || login.userId !== user._id || login.expires < now()) refuse('SERVER_BANK_LOGIN_EXPIRED');
  bankLogins.remove(login);
  return hand(call, bankSessions.put({ _id: newId(), userId: user._id, cif: login.cif, ...freshTokens() }));
}

/** Replaces both tokens of a session; the old ones count no more. */
export function renewBankSession(call: Call, user: Kept<User>, refreshToken: string): Tokens {
  const session = bankSessions.find((one) => one.refreshToken === refreshToken);
  if (!session || session.userId !== user._id || session.isEnded) refuse('SERVER_BANK_LOGIN_EXPIRED');
  return hand(call, bankSessions.put(session, freshTokens()));
}

/** The customer who is signed in at the bank for this request, or a refusal that ends the app's bank session. */
export function customerOf({ headers, user }: Pick<Call, 'headers'> & { user: Kept<User> }): Kept<BankCustomer> {
  const token = headers['bank-token'];
  const session = bankSessions.find((one) => one.token === token);
  if (!session || session.userId !== user._id || session.expires < now()) refuse('SERVER_BANK_SESSION_REFUSED', 422);
  if (session.isEnded) refuse('SERVER_BANK_SESSION_REFUSED', 401);
  return bankCustomers.get(session.cif) ?? refuse('SERVER_BANK_SESSION_REFUSED', 422);
}

/** A deposit of the customer. Only its holder may look into it or draw on it. */
export function ownDeposit(customer: Kept<BankCustomer>, depositNumber: string | undefined): Kept<BankDeposit> {
  const deposit = bankDeposits.get(depositNumber);
  return deposit?.cif === customer._id ? deposit : refuse('SERVER_NOT_YOUR_DEPOSIT', 403);
}

/** After a new password: whoever knew the old one could renew their session for good. */
export function endSessionsOf({ _id }: Kept<BankCustomer>) {
  bankLogins.remove(({ cif, code }) => cif === _id && code !== undefined);
  for (const session of bankSessions.filter(({ cif }) => cif === _id)) bankSessions.put(session, { isEnded: true });
}

/** For developers and tests: the bank throws everybody out, or lets all tokens grow old. */
export function endBankSessions(how: 'ended' | 'old' = 'ended') {
  for (const session of [...bankSessions]) {
    bankSessions.put(session, how === 'ended' ? { isEnded: true } : { expires: 0 });
  }
}
