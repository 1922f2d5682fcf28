import { firstHubScript, hubSyncScript } from './hubScripts';

const LINK = 'https://Hub.example:443/app';
const session = { companyId: 'coffee', token: `o'"</script>\n` };
const known = { peloraCompanyId: session.companyId, peloraToken: session.token, mervaToken: 'own' };

/** Loads a page once, as the web view does, and tells what became of it. */
function load(origin: string, stored: Record<string, string>) {
  localStorage.clear();
  Object.entries(stored).forEach(([name, value]) => localStorage.setItem(name, value));
  const reload = jest.fn();
  const postMessage = jest.fn<void, [string]>();
  const page = { ReactNativeWebView: { postMessage } };
  const run = (script: string) => {
    // oxlint-disable-next-line typescript/no-implied-eval
    new Function('window', 'location', script)(page, { origin, reload });
  };
  run(firstHubScript(LINK, session));
  const early = localStorage.getItem('mervaToken');
  run(hubSyncScript(LINK, session));
  const { ReactNativeWebView: _app, ...globals } = page as Record<string, unknown>;
  return {
    early,
    globals,
    stored: Object.fromEntries(Object.entries(localStorage)),
    reloads: reload.mock.calls.length,
    posts: postMessage.mock.calls.map(([message]) => JSON.parse(message) as unknown),
  };
}

const { mervaToken: _own, ...handedOver } = known;

test.each([
  ['nothing', {}],
  ['another business', { ...known, peloraCompanyId: 'export' }],
  ['another user', { ...known, peloraToken: 'reza' }],
])('a hub that knows %s drops its session before it shows anything, and starts again once', (_what, stored) => {
  expect(load('https://hub.example', stored)).toMatchObject({
    early: null,
    globals: handedOver,
    stored: handedOver,
    reloads: 1,
    posts: [{ storedMervaToken: null, newCompanyId: session.companyId, newToken: session.token }],
  });
});

test('a hub that knows the session keeps its own, and a page of another origin learns nothing', () => {
  const same = load('https://hub.example', known);
  expect(same).toMatchObject({ early: 'own', stored: known, reloads: 0 });
  expect(same.posts[1]).toEqual(handedOver);
  const stored = { mervaToken: 'foreign' };
  expect(load('https://hub.example.evil.example', stored)).toEqual({
    early: 'foreign',
    globals: {},
    stored,
    reloads: 0,
    posts: [],
  });
});
