import { useEffect } from 'react';

type TelemetryEvent =
  | { kind: 'event' | 'session-event' | 'attribution'; name: string; params?: Record<string, unknown> }
  | { kind: 'screen' | 'crash-log' | 'opened-link'; name: string };

/**
 * Event analytics, session analytics, crash log and install attribution. No vendor has an account yet, so nothing leaves
 * the device; this is where they will be joined. No call here ever raises or needs to be awaited.
 */
function send({ kind, name }: TelemetryEvent) {
  // Unlike the other kinds of messages, this one isn't repeated in the terminal, where one-time codes appear.
  if (process.env.NODE_ENV === 'development') console.dir(`[telemetry] ${kind} ${name}`);
}

export const logEvent = (name: string, params?: Record<string, unknown>) => send({ kind: 'event', name, params });
export const logSessionEvent = (name: string, params?: Record<string, unknown>) =>
  send({ kind: 'session-event', name, params });
export const logScreen = (name: string) => send({ kind: 'screen', name });
export const logCrashLine = (line: string) => send({ kind: 'crash-log', name: line });
export const sendAttributionEvent = (token: string, params?: Record<string, unknown>) =>
  send({ kind: 'attribution', name: token, params });
export const reportPushToken = (token: string) => send({ kind: 'attribution', name: 'push-token', params: { token } });

/** What may be reported of an error: its message could quote a file's name, a token or somebody's identity record. */
export const errorName = (error: unknown) => (error instanceof Error ? error.name : typeof error);

const SECRET_PARAMETERS = ['code', 'state', 'token', 'sessionId', 'signature'];

/** Hands an opened address to the attribution service, unless it carries a sign-in secret. */
export function reportOpenedLink(link: string): void {
  try {
    const address = new URL(link);
    const isBanking = `${address.host}${address.pathname}`.replace(/^\/+/, '').startsWith('banking');
    if (isBanking || SECRET_PARAMETERS.some((name) => address.searchParams.has(name))) return;
    send({ kind: 'opened-link', name: link });
  } catch {
    // Not an address.
  }
}

/** Reports the screen to the attribution service once, when it is first shown. */
export function useAdTraceScreenTracking(token: string): void {
  useEffect(() => sendAttributionEvent(token), [token]);
}
