import { now } from './clock';

interface LoggedRequest {
  at: number;
  method: string;
  path: string;
  query: Record<string, string | undefined>;
  body: unknown;
  /** 0 when the connection broke before an answer. */
  status: number;
  /** No route answers this path. */
  isUnknown: boolean;
}

const MOST_ENTRIES = 2000;
const SECRETS = ['password', 'confirmPassword', 'refreshToken', 'accessToken', 'secret', 'merchantSecret'];
/** What signs in at the bank, proves who asks, confirms an order, or uses a card. */
const BANK_SECRETS = [...SECRETS, 'digitalSignature', 'code', 'otp', 'pin', 'newPin', 'pan', 'cvv2'];

let entries: LoggedRequest[] = [];

export function logRequest(entry: Omit<LoggedRequest, 'at'>) {
  const secrets = entry.path.startsWith('/neobank/') ? BANK_SECRETS : SECRETS;
  const body =
    entry.body && JSON.parse(JSON.stringify(entry.body, (key, value) => (secrets.includes(key) ? '…' : value)));
  entries = [...entries.slice(1 - MOST_ENTRIES), { ...entry, body, at: now() }];
}

export const loggedRequests = (path?: string) => entries.filter((entry) => !path || entry.path === path);

export function clearRequestLog() {
  entries = [];
}
