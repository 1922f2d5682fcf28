import { randomBytes } from 'node:crypto';
import { now, SECOND } from './clock';
import { filled, optional, record, text } from './input';
import { collection, newId, removeWhere } from './records';
import { backendSettings } from './settings';

/** One device that is signed in. */
export interface Session {
  _id: string;
  userId: string;
  deviceId: string;
  deviceBrand: string;
  deviceModel: string;
  lastActiveTime: number;
  refreshToken: string;
  /** The tokens it had before, each with the time until which it is still taken. */
  replaced: { refreshToken: string; until: number }[];
}

interface AccessToken {
  token: string;
  sessionId: string;
  expires: number;
}

export interface TokenPair {
  token: string;
  refreshToken: string;
}

export const sessions = collection<Session>('sessions');
const accessTokens = collection<AccessToken>('accessTokens');

const newToken = () => randomBytes(24).toString('base64url');

function newAccessToken(sessionId: string): string {
  removeWhere(accessTokens, ({ expires }) => expires < now());
  const token = newToken();
  accessTokens.push({ token, sessionId, expires: now() + backendSettings.accessTokenSeconds * SECOND });
  return token;
}

/** What the backend keeps of the device facts that come with a sign-in. */
interface Device {
  deviceId: string;
  deviceBrand?: string;
  deviceModel?: string;
}

export const device = (value: unknown): value is Device =>
  record(value) && filled(value.deviceId) && [value.deviceBrand, value.deviceModel].every(optional(text));

/** Signs the user in on the device; an earlier session there ends. */
export function startSession(userId: string, { deviceId, deviceBrand, deviceModel }: Device): TokenPair {
  endSessions((session) => session.deviceId === deviceId);
  const session: Session = {
    _id: newId(),
    userId,
    deviceId,
    deviceBrand: deviceBrand ?? '',
    deviceModel: deviceModel ?? '',
    lastActiveTime: now(),
    refreshToken: newToken(),
    replaced: [],
  };
  sessions.push(session);
  return { token: newAccessToken(session._id), refreshToken: session.refreshToken };
}

/** Ends the matching sessions and gives how many there were. */
export function endSessions(matches: (session: Session) => boolean): number {
  const ended = removeWhere(sessions, matches).map(({ _id }) => _id);
  removeWhere(accessTokens, ({ sessionId }) => ended.includes(sessionId));
  return ended.length;
}

export function findSession(token: string): Session | undefined {
  const found = accessTokens.find((access) => access.token === token && access.expires > now());
  return found && sessions.find(({ _id }) => _id === found.sessionId);
}

export function expireAccessTokens() {
  accessTokens.length = 0;
}

/** A new refresh token for a session. The old one is taken for a little longer. */
export function replaceRefreshToken(session: Session): string {
  session.replaced = [
    ...session.replaced.filter(({ until }) => until > now()),
    { refreshToken: session.refreshToken, until: now() + backendSettings.refreshGraceSeconds * SECOND },
  ];
  session.refreshToken = newToken();
  return session.refreshToken;
}

/** The next pair of tokens, or nothing when the refresh token is not the session's or comes from another device. */
export function renewTokens(refreshToken: string, deviceId: string): TokenPair | undefined {
  const isStillTaken = ({ replaced }: Session) =>
    replaced.some((old) => old.refreshToken === refreshToken && old.until > now());
  const session = sessions.find((one) => one.refreshToken === refreshToken || isStillTaken(one));
  if (!session || session.deviceId !== deviceId) return undefined;
  session.lastActiveTime = now();
  // Calls that come with the same old token all get the same new one.
  if (session.refreshToken === refreshToken) replaceRefreshToken(session);
  return { token: newAccessToken(session._id), refreshToken: session.refreshToken };
}
