import { randomBytes } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import { DAY, MINUTE, now, SECOND } from './clock';
import { filled, optional, record, text } from './input';
import { collection, newId, noteAfterwards, type Kept } from './records';
import { backendSettings } from './settings';

/** One device that is signed in. */
export interface Session {
  _id: string;
  userId: string;
  deviceId: string;
  deviceBrand: string;
  deviceModel: string;
  /** Where the device was when it signed in; the backend's own without it. */
  timeZone?: string;
  signedInAt: number;
  lastActiveTime: number;
  refreshToken: string;
  /** The tokens it had before. Each is taken until then, or as long as nobody has used the one that came in its place. */
  replaced: { refreshToken: string; until?: number }[];
  /** When it ends, as its user has signed in on the device again. */
  until?: number;
}

interface AccessToken {
  /** The token itself. */
  _id: string;
  sessionId: string;
  /** What came with it. */
  refreshToken: string;
  expires: number;
}

/** After so long without a request a device has to sign in again. */
const LONGEST_IDLE = 30 * DAY;

interface TokenPair {
  token: string;
  refreshToken: string;
}

export const sessions = collection<Session>('sessions');
const accessTokens = collection<AccessToken>('accessTokens');

const newToken = () => randomBytes(24).toString('base64url');

function newPair({ _id: sessionId, refreshToken }: Kept<Session>): TokenPair {
  accessTokens.remove(({ expires }) => expires < now());
  const token = newToken();
  const expires = now() + backendSettings().accessTokenSeconds * SECOND;
  accessTokens.put({ _id: token, sessionId, refreshToken, expires });
  return { token, refreshToken };
}

/** What the backend keeps of the device facts that come with a sign-in. */
interface Device {
  deviceId: string;
  deviceBrand?: string;
  deviceModel?: string;
  deviceTimezone?: string;
}

function isTimeZone(name: string): boolean {
  try {
    return Boolean(Intl.DateTimeFormat('en', { timeZone: name }));
  } catch {
    return false;
  }
}

export const device = (value: unknown): value is Device =>
  record(value) &&
  filled(value.deviceId) &&
  [value.deviceBrand, value.deviceModel, value.deviceTimezone].every(optional(text));

/** Of a session or a token. */
const isTaken = ({ until }: { until?: number }) => until === undefined || until > now();

/** The sessions of one user on one device. */
export const areOf =
  ({ userId, deviceId }: Pick<Session, 'userId' | 'deviceId'>) =>
  (session: Session) =>
    session.userId === userId && session.deviceId === deviceId;

const isOver = (session: Session) => session.lastActiveTime < now() - LONGEST_IDLE || !isTaken(session);

/** Once the newest token is used, those before it are taken only a little longer, for a window that still has them. */
const soonOver = ({ replaced }: Session): Session['replaced'] => {
  const until = now() + backendSettings().refreshGraceSeconds * SECOND;
  return replaced.filter(isTaken).map((old) => ({ until, ...old }));
};

/**
 * Signs the user in on the device. An earlier session there can still be renewed until this one is used, as the answer may
 * get lost, but leads to nothing else: whoever has copied it doesn't come into the new one, which shows that its user is
 * there. Those of other users go on: a former colleague knows the shop's computer by its id, and could else sign its user out
 * again and again.
 */
export function startSession(
  userId: string,
  { deviceId, deviceBrand, deviceModel, deviceTimezone }: Device,
): TokenPair {
  endSessions(isOver);
  for (const earlier of sessions.filter(areOf({ userId, deviceId }))) {
    accessTokens.remove(({ sessionId }) => sessionId === earlier._id);
  }
  const session = sessions.put({
    _id: newId(),
    userId,
    deviceId,
    deviceBrand: deviceBrand ?? '',
    deviceModel: deviceModel ?? '',
    timeZone: deviceTimezone && isTimeZone(deviceTimezone) ? deviceTimezone : undefined,
    signedInAt: now(),
    lastActiveTime: now(),
    refreshToken: newToken(),
    replaced: [],
  });
  return newPair(session);
}

/** Ends the matching sessions and gives how many there were. */
export function endSessions(matches: (session: Kept<Session>) => boolean): number {
  const ended = sessions.remove(matches).map(({ _id }) => _id);
  accessTokens.remove(({ sessionId }) => ended.includes(sessionId));
  return ended.length;
}

/** The access token that came with a request. */
export const tokenIn = ({ authorization }: IncomingHttpHeaders) => authorization?.replace(/^Bearer /, '') ?? '';

export function findSession(token: string): Kept<Session> | undefined {
  const found = accessTokens.get(token);
  const session = found && found.expires > now() ? sessions.get(found.sessionId) : undefined;
  return session && !isOver(session) ? session : undefined;
}

/**
 * Whoever uses a session has got the answer to their sign-in: an earlier one on the same device is soon needed no more, and
 * whoever has copied it would go on renewing it for good. Whoever uses the newest tokens has got those too.
 */
export function noteActivity(session: Kept<Session>, token: string) {
  const isOfSame = areOf(session);
  const isReplaced = (one: Session) => isOfSame(one) && one.signedInAt < session.signedInAt && one.until === undefined;
  // Other windows may still have its tokens.
  const until = session.signedInAt + MINUTE;
  if (sessions.some(isReplaced))
    noteAfterwards(() => sessions.filter(isReplaced).forEach((earlier) => sessions.put(earlier, { until })));
  const hasNewest = accessTokens.get(token)?.refreshToken === session.refreshToken;
  if (hasNewest && session.replaced.some((old) => old.until === undefined))
    noteAfterwards(() => sessions.put(session, { replaced: soonOver(session) }));
  // Once a minute is enough, also after the clock was set back.
  if (Math.abs(now() - session.lastActiveTime) >= MINUTE)
    noteAfterwards(() => sessions.put(session, { lastActiveTime: now() }));
}

export function expireAccessTokens() {
  accessTokens.remove(() => true);
}

/** Ends all that the user has open but this one device, and whatever was copied from it: only the new token renews. */
export function keepOnly(session: Kept<Session>, token: string): string {
  endSessions(({ _id, userId }) => userId === session.userId && _id !== session._id);
  accessTokens.remove(({ _id, sessionId }) => sessionId === session._id && _id !== token);
  return sessions.put(session, { replaced: [], refreshToken: newToken() }).refreshToken;
}

/** The next pair of tokens, or nothing when the refresh token is not the session's or comes from another device. */
export function renewTokens(refreshToken: string, deviceId: string): TokenPair | undefined {
  const has = ({ replaced }: Session) => replaced.some((old) => old.refreshToken === refreshToken && isTaken(old));
  const session = sessions.find((one) => one.refreshToken === refreshToken || has(one));
  if (!session || session.deviceId !== deviceId || isOver(session)) return undefined;
  // Calls that come with the same old token all get the same new one.
  const isNewest = session.refreshToken === refreshToken;
  const next = isNewest && { replaced: [...soonOver(session), { refreshToken }], refreshToken: newToken() };
  return newPair(sessions.put(session, { lastActiveTime: now(), ...next }));
}
