import { runInAction } from 'mobx';
import { userAccountStore } from '@/core/stores/userAccount';
import { apiRequest, path, type ApiRequest } from './apiRequest';
import { endRequestSession } from './session';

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
  [
    'a refusal whose message isn’t text alone',
    { path: '/x' },
    { '/x': [{ status: 400, body: { ...refused, message: [{ field: 'name' }, 'no'] } }] },
    refused,
    { calls: 1 },
  ],
  ['nothing new', { path: '/x' }, { '/x': [{ status: 304 }] }, undefined, { calls: 1 }],
  ['no JSON', { path: '/x' }, { '/x': [{ status: 200, body: '<html>' }] }, undefined, { calls: 1 }],
  [
    'a server fault',
    { path: '/x' },
    { '/x': [{ status: 502, body: refused }] },
    { ...refused, status: 502 },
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
    '401, then a new token and no readable answer',
    { path: '/x' },
    {
      '/x': [
        { status: 401, body: refused },
        { status: 200, body: '<html>' },
      ],
      '/auth/refresh-tokens': [renewal],
    },
    undefined,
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

const pause = () => new Promise((resolve) => setTimeout(resolve, 10));

/** What the caller got within a moment; "nothing yet" while it still waits. */
const soon = (reply: Promise<unknown>) => Promise.race([reply, pause().then(() => 'nothing yet')]);

/** The user signs out on this device, and another one signs in. */
function changeUser() {
  endRequestSession();
  runInAction(() => {
    userAccountStore.updateToken('of the next user');
    userAccountStore.updateRefreshToken('also theirs');
  });
}

const stateOfNextUser = { token: 'of the next user', refreshToken: 'also theirs', hasSessionExpired: false };

test.each([
  ['an answer', { status: 200, body: ok }, 'repeat'],
  ['a server fault', { status: 500, body: refused }, 'repeat'],
  ['a refusal to repeat', { status: 401 }, 'repeat'],
  ['a refusal', { status: 401 }, 'expire'],
  ['a refusal of a sign-in', { status: 401 }, 'ignore'],
] as const)('%s for a user who has left reaches nobody', async (_name, answer, on401) => {
  const sent = serve({ '/x': [answer] });
  const reply = apiRequest('getX', { path: '/x', on401 });
  const open = apiRequest('getOpen', { path: '/x', isPublic: true, on401: 'quiet' });
  changeUser();
  expect(await soon(reply)).toBe('nothing yet');
  expect(await soon(open)).not.toBe('nothing yet');
  expect(sent).toHaveLength(2);
  expect(userAccountStore).toMatchObject(stateOfNextUser);
});

test('a renewal for a user who has left stores nothing and repeats nothing in the next name', async () => {
  let answer: (response: Response) => void = () => undefined;
  const fetching = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation((address) =>
      (address as string).endsWith('/auth/refresh-tokens')
        ? new Promise((resolve) => (answer = resolve))
        : Promise.resolve(new Response('{}', { status: 401 })),
    );
  const reply = apiRequest('getX', { path: '/x' });
  await pause();
  changeUser();
  answer(new Response(JSON.stringify(renewal.body)));
  expect(await soon(reply)).toBe('nothing yet');
  expect(fetching).toHaveBeenCalledTimes(2);
  expect(userAccountStore).toMatchObject(stateOfNextUser);
});

test('a token that another window has renewed meanwhile is taken instead of the late answer', async () => {
  const answers = new Map<string, (response: Response) => void>();
  const refreshes: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation((address, init) => {
    if (!(address as string).endsWith('/auth/refresh-tokens')) {
      const isNew = (init!.headers as Record<string, string>).Authorization === 'Bearer new';
      return Promise.resolve(new Response(JSON.stringify(ok), { status: isNew ? 200 : 401 }));
    }
    const { refreshToken } = JSON.parse(init!.body as string) as { refreshToken: string };
    refreshes.push(refreshToken);
    return new Promise((resolve) => answers.set(refreshToken, resolve));
  });
  const reply = apiRequest('getX', { path: '/x' });
  await pause();
  userAccountStore.updateRefreshToken('ofOtherWindow');
  answers.get('oldRefresh')!(new Response(JSON.stringify(refused), { status: 401 }));
  await pause();
  answers.get('ofOtherWindow')!(new Response(JSON.stringify(renewal.body)));
  expect(await reply).toEqual(ok);
  expect(refreshes).toEqual(['oldRefresh', 'ofOtherWindow']);
  expect(userAccountStore).toMatchObject({ refreshToken: 'newRefresh', hasSessionExpired: false });
});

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
