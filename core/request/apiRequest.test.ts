import { runInAction } from 'mobx';
import { userAccountStore } from '@/core/stores/userAccount';
import { apiRequest, endRequestSession, path, type ApiRequest } from './apiRequest';

type Answer = { status: number; body?: unknown };

/** Answers each path with its next answer (the last one stays), and keeps what was sent. */
function serve(answers: Record<string, Answer[]>) {
  const calls: { path: string; init: RequestInit & { headers: Record<string, string> } }[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    const sentTo = (address as string).replace(userAccountStore.baseUrl, '');
    calls.push({ path: sentTo, init: init as (typeof calls)[number]['init'] });
    const queue = answers[sentTo];
    const { status, body } = queue.length > 1 ? queue.shift()! : queue[0];
    return new Response(status === 304 ? null : typeof body === 'string' ? body : JSON.stringify(body ?? {}), {
      status,
    });
  });
  return calls;
}

const renewal = { status: 200, body: { success: true, info: { token: 'new', refreshToken: 'newRefresh' } } };

beforeEach(() => {
  runInAction(() => {
    userAccountStore.updateToken('old');
    userAccountStore.updateRefreshToken('oldRefresh');
    userAccountStore.updateHasSessionExpired(false);
    userAccountStore.updateHasNetworkProblems(true);
    userAccountStore.updateNetworkProblemMessage('');
  });
});

afterEach(() => jest.restoreAllMocks());

const ok = { success: true };
const refused = { success: false, message: 'no' };

test.each<
  [string, ApiRequest, Record<string, Answer[]>, unknown, { calls: number; expired?: boolean; message?: string }]
>([
  ['a success', { path: '/x' }, { '/x': [{ status: 200, body: ok }] }, ok, { calls: 1 }],
  ['a refusal reaches the caller', { path: '/x' }, { '/x': [{ status: 400, body: refused }] }, refused, { calls: 1 }],
  ['nothing new', { path: '/x' }, { '/x': [{ status: 304 }] }, undefined, { calls: 1 }],
  ['no JSON', { path: '/x' }, { '/x': [{ status: 200, body: '<html>' }] }, undefined, { calls: 1 }],
  [
    'a server fault',
    { path: '/x' },
    { '/x': [{ status: 502, body: refused }] },
    refused,
    { calls: 1, message: 'getX has status of 502' },
  ],
  [
    '401 without repetition',
    { path: '/x', on401: 'expire' },
    { '/x': [{ status: 401, body: refused }] },
    undefined,
    { calls: 1, expired: true },
  ],
  [
    '401 to a sign-in',
    { path: '/x', on401: 'ignore' },
    { '/x': [{ status: 401, body: refused }] },
    refused,
    { calls: 1, expired: true },
  ],
  [
    '401, then a new token',
    { path: '/x' },
    { '/x': [{ status: 401 }, { status: 200, body: ok }], '/auth/refresh-tokens': [renewal] },
    ok,
    { calls: 3 },
  ],
  [
    'a refused refresh',
    { path: '/x' },
    { '/x': [{ status: 401 }], '/auth/refresh-tokens': [{ status: 401, body: refused }] },
    undefined,
    { calls: 2, expired: true },
  ],
  [
    '401 for ever',
    { path: '/x' },
    { '/x': [{ status: 401, body: refused }], '/auth/refresh-tokens': [renewal] },
    refused,
    { calls: 3, expired: true },
  ],
])('%s', async (_name, request, answers, result, { calls, expired = false, message }) => {
  const sent = serve(answers);
  expect(await apiRequest('getX', request)).toEqual(result);
  expect(sent).toHaveLength(calls);
  expect(userAccountStore.hasSessionExpired).toBe(expired);
  if (message) expect(userAccountStore.networkProblemMessage).toBe(message);
});

test('ten operations that meet an expired token share one refresh', async () => {
  const sent = serve({
    '/x': [...Array<Answer>(10).fill({ status: 401 }), { status: 200, body: ok }],
    '/auth/refresh-tokens': [renewal],
  });
  const replies = await Promise.all(Array.from({ length: 10 }, () => apiRequest('getX', { path: '/x' })));
  expect(replies).toEqual(Array(10).fill(ok));
  expect(sent.filter((call) => call.path === '/auth/refresh-tokens')).toHaveLength(1);
  expect(sent.at(-1)?.init.headers.Authorization).toBe('Bearer new');
});

test('a refresh that ends after the user signed out stores nothing and raises no gate', async () => {
  serve({ '/x': [{ status: 401 }] });
  let answer: (response: Response) => void = () => undefined;
  jest
    .mocked(fetch)
    .mockImplementation((address) =>
      (address as string).endsWith('/auth/refresh-tokens')
        ? new Promise((resolve) => (answer = resolve))
        : Promise.resolve(new Response('{}', { status: 401 })),
    );
  const reply = apiRequest('getX', { path: '/x' });
  await new Promise((resolve) => setTimeout(resolve, 10));
  runInAction(() => {
    userAccountStore.updateToken('');
    userAccountStore.updateRefreshToken('');
  });
  answer(new Response(JSON.stringify(renewal.body)));
  expect(await reply).toBeUndefined();
  expect([userAccountStore.token, userAccountStore.refreshToken, userAccountStore.hasSessionExpired]).toEqual([
    '',
    '',
    false,
  ]);
});

test.each(['repeat', 'expire', 'ignore'] as const)(
  'a refusal that arrives after another user has signed in is not theirs (%s)',
  async (on401) => {
    const sent = serve({ '/x': [{ status: 401 }] });
    const reply = apiRequest('logOut', { path: '/x', on401 });
    endRequestSession();
    userAccountStore.updateToken('of the next user');
    expect(await reply).toBeUndefined();
    expect(sent).toHaveLength(1);
    expect(userAccountStore.hasSessionExpired).toBe(false);
  },
);

test('an address is built of escaped parts, and a form keeps its own content type', async () => {
  const address = `${path`/company/${'a/b?c'}/x`}?name=A%26B&page=0`;
  const sent = serve({ [address]: [{ status: 200, body: ok }] });
  const body = new FormData();
  await apiRequest('send', {
    method: 'POST',
    path: path`/company/${'a/b?c'}/x`,
    query: { name: 'A&B', page: 0, none: undefined },
    body,
  });
  expect(sent[0].init.headers['Content-Type']).toBeUndefined();
  expect(sent[0].init.headers['Cache-Control']).toContain('no-store');
  expect(sent[0].init.body).toBe(body);
});

test('a time-out cancels the request and leaves its text', async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (_address, init) =>
        new Promise((_resolve, reject) => init?.signal?.addEventListener('abort', () => reject(new Error('aborted')))),
    );
  expect(await apiRequest('getX', { path: '/x', timeout: 5, timeoutText: 'getX fetch aborted' })).toBeUndefined();
  expect(userAccountStore.networkProblemMessage).toBe('getX fetch aborted');
});
