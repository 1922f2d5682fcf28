import { parseFetchJson } from '@/core/reply';
import { readServerClock } from '@/core/serverClock';
import { userAccountStore } from '@/core/stores/userAccount';
import type { ApiEnvelope, ApiRequest } from './apiRequest';
import { refreshToken } from './refreshToken';
import { tellRefusal } from './refusals';

/** How long an operation waits for its reply. */
export const requestTimeoutMs = 30_000;

class NotAuthorized extends Error {
  constructor() {
    super('Not Authorized');
  }
}

/** Sends the request, and once more with a new token if the server wants one. Nothing when there was no readable reply. */
export async function send<P>(
  name: string,
  request: ApiRequest,
  isOver: () => boolean,
  mayRefresh = true,
): Promise<ApiEnvelope<P> | undefined> {
  const { on401 = 'repeat' } = request;
  const sentToken = userAccountStore.token;
  try {
    const response = await fetchReply(request, sentToken, isOver);
    if (isOver()) return undefined;
    if (response.status === 401) {
      if (on401 === 'repeat' && mayRefresh) {
        await renewToken(sentToken);
        if (isOver()) return undefined;
        const repeated = await send<P>(name, request, isOver, false);
        // Without an answer nobody knows whether the repeated request worked, unless it was refused as well.
        if (repeated || !userAccountStore.hasSessionExpired) return repeated;
      } else if (on401 !== 'quiet') {
        userAccountStore.updateHasSessionExpired(true);
        if (on401 !== 'ignore') throw new NotAuthorized();
      }
    } else if (response.status >= 500) {
      userAccountStore.updateNetworkProblemMessage(`${name} has status of ${response.status}`);
    } else {
      lowerGates();
      if (response.status === 403) tellRefusal();
    }
    // Whoever asks for what isn't there learns it, whatever the server says of that.
    if (response.status === 404) {
      const reply = await readEnvelope<P>(response).catch(() => undefined);
      return { success: false, ...reply, statusCode: 404 } as ApiEnvelope<P>;
    }
    const reply = await readEnvelope<P>(response);
    return reply && response.status >= 500 ? { ...reply, status: response.status } : reply;
  } catch {
    return undefined;
  }
}

/**
 * Only the words of a message are for users, who would read "[object Object]" in place of anything else. One that names its
 * reason by a code is for the operation's own caller.
 */
export async function readEnvelope<P>(response: Response): Promise<ApiEnvelope<P> | undefined> {
  const reply = await parseFetchJson<ApiEnvelope<P>>(response);
  const message: unknown = reply?.message;
  const isCode = typeof message === 'object' && message !== null && 'code' in message;
  if (!reply || !message || typeof message === 'string' || isCode) return reply ?? undefined;
  const words = [message].flat().filter((one) => typeof one === 'string');
  return { ...reply, message: words.join(' ') };
}

/** Sends the request once, as it is. Raises when no reply comes in time. */
export async function fetchReply(
  request: ApiRequest,
  token: string,
  isOver: () => boolean,
  moreHeaders?: Record<string, string>,
): Promise<Response> {
  const { timeout = requestTimeoutMs, timeoutText } = request;
  const cancellation = new AbortController();
  const timer = timeout
    ? setTimeout(() => {
        cancellation.abort();
        if (timeoutText && !isOver()) userAccountStore.updateNetworkProblemMessage(timeoutText);
      }, timeout)
    : undefined;
  try {
    const response = await fetch(addressOf(request), {
      method: request.method ?? 'GET',
      headers: { ...headersOf(request, token), ...moreHeaders },
      body: bodyOf(request),
      redirect: 'follow',
      signal: cancellation.signal,
    });
    readServerClock(response);
    return response;
  } finally {
    clearTimeout(timer);
  }
}

/** Makes sure that the store holds a newer token than the refused one, or raises. */
export async function renewToken(refusedToken: string): Promise<void> {
  // Another operation's refresh came first: its token serves this one too.
  if (userAccountStore.token && userAccountStore.token !== refusedToken) return;
  const result = await refreshToken();
  if (result === 'signed-out') throw new NotAuthorized();
  if (result === 'refused') {
    userAccountStore.updateHasSessionExpired(true);
    throw new NotAuthorized();
  }
}

export function lowerGates() {
  if (userAccountStore.hasSessionExpired) userAccountStore.updateHasSessionExpired(false);
  if (userAccountStore.hasNetworkProblems) userAccountStore.updateHasNetworkProblems(false);
}

/** A change's key goes with its address: browsers send no header that a server doesn't know. */
function addressOf({ version, path: rest, query, key }: ApiRequest): string {
  const base = version === 'v2' ? userAccountStore.baseUrlv2 : userAccountStore.baseUrl;
  const pairs = Object.entries({ ...query, changeKey: key })
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`);
  return base + rest + (pairs.length ? (rest.includes('?') ? '&' : '?') + pairs.join('&') : '');
}

function headersOf({ isPublic, body, without }: ApiRequest, token: string): Record<string, string> {
  return {
    // Whoever signs up gets the language in which they do. The backend knows that of its users.
    ...(isPublic ? { 'Accept-Language': userAccountStore.language } : { Authorization: `Bearer ${token}` }),
    // The platform writes the type of a form itself, with the boundary between its parts.
    ...(!(body instanceof FormData) && { 'Content-Type': 'application/json' }),
    ...(without !== 'accept' && without !== 'both' && { Accept: '*/*' }),
    ...(without !== 'noCache' &&
      without !== 'both' && {
        'Cache-Control': 'no-cache, no-store, must-revalidate',
        Pragma: 'no-cache',
        Expires: '0',
      }),
  };
}

function bodyOf({ body }: ApiRequest): BodyInit | undefined {
  if (!body) return undefined;
  return body instanceof FormData ? body : JSON.stringify(body);
}
