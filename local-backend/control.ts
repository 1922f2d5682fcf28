import { reviewCardRequest } from './bank/cards';
import { endBankSessions } from './bank/sessions';
import { beginWebLogin } from './bank/signInRoutes';
import { customers } from './customers/customers';
import { invoices } from './documents/invoices';
import { items } from './items';
import { reviewOnboarding } from './onboarding';
import { addBusyYear } from './sample/busyYear';
import { seed } from './sample/seed';
import { businesses } from './server/businesses';
import { dayStart, MINUTE, moveClock, now, resetClock } from './server/clock';
import { lastCode } from './server/codes';
import { clearFaults, failNext, type Fault } from './server/faults';
import { openRecords, replaceRecords } from './server/records';
import { clearRequestLog, loggedRequests } from './server/requestLog';
import { expireAccessTokens } from './server/sessions';
import { backendSettings, initialSettings, settingsList, type BackendSettings } from './server/settings';

type Changes = Partial<Omit<BackendSettings, 'flags'>> & { flags?: Partial<BackendSettings['flags']> };

/** The state of a first start; with a busy year in the coffee shop, as `sample/busyYear.ts` tells. Says what there is now. */
function startAnew({ isLarge = false } = {}) {
  forgetPassing();
  // Sample data are reused only for the same day and nearly the same time, as their dates count from now.
  const stamp = [dayStart(), Math.floor(now() / (5 * MINUTE)), isLarge].join();
  replaceRecords(stamp, () => {
    settingsList.put(initialSettings());
    seed();
    if (isLarge) addBusyYear();
  });
  return { businesses: businesses.length, customers: customers.length, items: items.length, invoices: invoices.length };
}

/** Goes on with the records of the file, or with the sample data when it has none that fit. */
export function startAgain(file?: string) {
  if (!openRecords(file)) return startAnew();
  forgetPassing();
  // Adds settings that are newer than the file.
  return settingsList.put({ ...initialSettings(), ...backendSettings() });
}

/** Clears what is never kept in the file. */
function forgetPassing() {
  clearFaults();
  clearRequestLog();
  resetClock();
}

/** What developers and tests do to the running backend, in the same process or over the paths below. */
export const control = {
  /** Back to the sample data: every session ends, every change is gone. */
  reset: startAnew,
  lastCode,
  failNext,
  clearFaults,
  expireAccessTokens,
  /** The bank throws everybody out; with "old", it wants all its tokens renewed. */
  endBankSessions,
  /** The bank issues or rejects the card that was ordered for a deposit. */
  reviewCardRequest,
  /** The bank's staff rejects the newest request to become a customer. */
  reviewOnboarding,
  /** Somebody shows a QR code on the web: what the link in it holds. */
  beginWebLogin,
  moveClock,
  requests: loggedRequests,
  /** Requests whose path no route answers. */
  unknownRequests: () => loggedRequests().filter(({ isUnknown }) => isUnknown),
  clearRequests: clearRequestLog,
  /** Changes what is named, and the named flags among the flags. */
  set(changes: Changes) {
    const settings = backendSettings();
    settingsList.put(settings, { ...changes, flags: { ...settings.flags, ...changes.flags } });
  },
};

type Input = Record<string, unknown>;

/** The same over HTTP: "POST /control/reset" and so on. */
export const controlPaths: Record<string, (input: Input, query: Record<string, string | undefined>) => unknown> = {
  'POST /control/reset': ({ isLarge }) => control.reset({ isLarge: isLarge === true }),
  'GET /control/code': (_input, { target }) => ({ code: control.lastCode(target ?? '') ?? null }),
  'POST /control/fail': (input) => control.failNext(input as unknown as Fault),
  'DELETE /control/fail': () => control.clearFaults(),
  'POST /control/expire-tokens': () => control.expireAccessTokens(),
  'POST /control/end-bank-sessions': ({ how }) => control.endBankSessions(how === 'old' ? 'old' : 'ended'),
  'POST /control/card-request': ({ depositNumber, status }) =>
    control.reviewCardRequest(String(depositNumber), status === 'REJECTED' ? 'REJECTED' : 'ISSUED'),
  'POST /control/onboarding-review': (input) => control.reviewOnboarding(input),
  'POST /control/web-login': () => control.beginWebLogin(),
  'POST /control/clock': ({ seconds }) => control.moveClock(Number(seconds) || 0),
  'GET /control/requests': (_input, { path }) => ({
    requests: control.requests(path),
    unknown: control.unknownRequests().map(({ method, path: unknown }) => `${method} ${unknown}`),
  }),
  'DELETE /control/requests': () => control.clearRequests(),
  'GET /control/settings': () => ({ settings: backendSettings() }),
  'PUT /control/settings': (input) => control.set(input),
  'GET /control': () => ({ paths: Object.keys(controlPaths) }),
};
