import type * as api from '@/api/gateway';
import type { IpgRegistrationRequest, IpgRequestType } from '@/api/gatewayRequests';
import { settings } from '@/core/settings';
import type { PayTerminal } from '@/core/stores/types';
import { LONGEST_DESCRIPTION, LONGEST_TITLE } from '@/features/gateway/shared/longestTexts';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';
import { whoConnected } from '@/local-backend/bank/connections';
import { bankDeposits } from '@/local-backend/bank/ledger';
import { ibanOf } from '@/local-backend/bank/numbers';
import { mayIn } from '@/local-backend/server/businesses';
import { tellDeveloper } from '@/local-backend/server/codes';
import { filePath } from '@/local-backend/server/files';
import { isKeptFrom } from '@/local-backend/server/formerAddresses';
import { filled, oneOf, optional, read, text } from '@/local-backend/server/input';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { checkProof } from '@/local-backend/server/proof';
import { refuse } from '@/local-backend/server/refusal';
import type { SignedInCall } from '@/local-backend/server/router';
import { hashPassword, type User } from '@/local-backend/server/users';

/*
 * The terminals through which customers pay. What they have paid is in payments.ts, and what has reached the businesses in
 * settlements.ts.
 */

export interface Terminal {
  _id: string;
  companyId: string;
  /** On the partner bank's gateway, or a terminal that the business has at a payment service provider. */
  type: 'SHARED' | 'DEDICATED';
  /** The last part of its payment page's address. No two terminals share one. */
  identity: string;
  title: string;
  description: string;
  enabled: boolean;
  status?: 'LOCKED';
  lockReason?: string;
  /** A path on this server. */
  logo?: string;
  /** Where the money of a shared terminal goes. */
  depositNumber?: string;
  /** When money was last seen to wait, as it had nowhere to go: it is paid out after that. */
  heldAt?: number;
  /** The login to the provider's panel: in this backend the terminal's number, with its PIN as the password. */
  username?: string;
  passwordHash?: string;
}

export const terminals = collection<Terminal>('payTerminals');

/** What a business has last sent to apply for a gateway of its own. */
type IpgRequest = IpgRegistrationRequest & {
  _id: string;
  companyId: string;
  customerType: IpgRequestType;
  /** A path on this server. */
  contract?: string;
  isConfirmed?: boolean;
};

export const ipgRequests = collection<IpgRequest>('ipgRequests');

/** Rials. What holds for every payment through the shared gateway. */
export const sharedLimits = {
  sharedIPGMinAmount: 150_000,
  sharedIPGMonthlyPaymentAmount: 10_000_000_000,
  sharedIPGDailyPaymentAmount: 500_000_000,
  sharedIPGTransactionMinFee: 2_500,
  sharedIPGTransactionMaxFee: 50_000,
  sharedIPGTransactionFeePercent: 0.5,
} satisfies api.TerminalSettings;

const payPath = new URL(settings.peloraPayLink).pathname;

/** Where customers pay: the terminal's name, and the code of a link. */
export const payAddress = (origin: string, ...parts: string[]) => [origin + payPath, ...parts].join('/');

/** Whether money may go to a deposit. */
const getsMoney = (companyId: string, depositNumber: string) =>
  whoConnected(companyId, depositNumber) === 'manager' && bankDeposits.get(depositNumber)?.status === 'OPEN';

/**
 * Whether a shared terminal's money has nowhere to go. Reckoned anew each time, so that a manager who has left gets no
 * payments, and that a terminal goes on as soon as its deposit is connected again.
 */
export const lacksDeposit = ({ type, companyId, depositNumber = '' }: Kept<Terminal>) =>
  type === 'SHARED' && !getsMoney(companyId, depositNumber);

/** Whether customers can pay by a terminal. */
export const isOn = (terminal: Kept<Terminal>) =>
  terminal.enabled && terminal.status !== 'LOCKED' && !lacksDeposit(terminal);

/** Switches a terminal on or off. */
export function switchTerminal(terminal: Kept<Terminal>, enabled: boolean) {
  if (enabled && lacksDeposit(terminal)) refuse('SERVER_PAY_DEPOSIT_WRONG');
  terminals.put(terminal, { enabled });
}

/** As the app reads it. What only the provider may know stays here. */
export function toReadTerminal(terminal: Kept<Terminal>, origin: string): PayTerminal {
  const { _id, type, title, description, enabled, status, lockReason, logo, depositNumber, identity } = terminal;
  return {
    id: _id,
    type,
    title,
    description,
    enabled: enabled && !lacksDeposit(terminal),
    lacksDeposit: lacksDeposit(terminal),
    status,
    lockReason,
    feeSourceType: 'MERCHANT',
    paymentLink: payAddress(origin, identity),
    settlementIBAN: depositNumber && ibanOf(depositNumber),
    logoImageUrl: logo && origin + logo,
  };
}

/** The terminal that a request names without its business. */
export function terminalFor(
  { inBusiness }: Pick<SignedInCall<''>, 'inBusiness'>,
  id: string | undefined,
): Kept<Terminal> {
  const terminal = terminals.get(id) ?? refuse('SERVER_RECORD_GONE', 404);
  inBusiness(terminal.companyId);
  return terminal;
}

/**
 * A name is taken if a terminal has it, or had it in a business that was deleted, or if a business has applied for it that the
 * user doesn't manage: a seller could else have its customers pay into a business of their own.
 */
export const isTaken = (user: Kept<User>, identity: string) =>
  terminals.some((terminal) => terminal.identity === identity) ||
  isKeptFrom(user, 'pay', identity) ||
  ipgRequests.some(
    ({ companyId, terminalInfo }) =>
      terminalInfo.identity === identity && !mayIn(companyId, user._id, 'UPDATE_COMPANY'),
  );

export const isIdentity = (value: unknown): value is string => text(value) && /^[a-z][a-z0-9-]{3,}$/.test(value);
const isTitle = (value: unknown): value is string => text(value) && value.length >= 3;

/** The deposit for a terminal's money. Only the app's own kinds may get it. */
function checkDeposit(companyId: string, depositNumber: string): string {
  if (!isPeloraDeposit(depositNumber) || !getsMoney(companyId, depositNumber)) refuse('SERVER_PAY_DEPOSIT_WRONG');
  return depositNumber;
}

/** Adds the terminal that was described. */
export function addTerminal({
  user,
  session,
  inBusiness,
  body,
}: SignedInCall<'', api.SharedTerminalBody | api.DedicatedTerminalBody>): Kept<Terminal> {
  const {
    companyId,
    logoImageMediaId,
    type,
    settlementIBAN,
    merchantCode,
    merchantSecret,
    gateway: _gateway,
    feeSourceType: _feeSource,
    ...facts
  } = read(body, {
    type: optional(oneOf('SHARED')),
    settlementIBAN: optional(filled),
    merchantCode: optional(filled),
    merchantSecret: optional(filled),
    companyId: filled,
    gateway: oneOf('TAVEL'),
    identity: isIdentity,
    title: isTitle,
    description: text,
    logoImageMediaId: text,
    feeSourceType: oneOf('MERCHANT'),
  });
  inBusiness(companyId);
  if (isTaken(user, facts.identity)) refuse('THIS_URL_IS_ALREADY_TAKEN');
  checkProof({ user, session });
  const terminal = {
    ...facts,
    _id: newId(),
    companyId,
    enabled: true,
    logo: logoImageMediaId ? filePath(logoImageMediaId) : undefined,
  };
  if (type === 'SHARED') {
    if (!settlementIBAN) refuse('SERVER_INPUT_WRONG');
    if (facts.title.length > LONGEST_TITLE || facts.description.length > LONGEST_DESCRIPTION) {
      refuse('SERVER_TEXT_TOO_LONG');
    }
    return terminals.put({ ...terminal, type: 'SHARED', depositNumber: checkDeposit(companyId, settlementIBAN) });
  }
  if (!merchantCode || !merchantSecret) refuse('SERVER_INPUT_WRONG');
  tellDeveloper(`The panel of “${facts.title}” opens with ${merchantCode} and the PIN that was sent.`);
  return terminals.put({
    ...terminal,
    type: 'DEDICATED',
    username: merchantCode,
    passwordHash: hashPassword(merchantSecret),
  });
}
