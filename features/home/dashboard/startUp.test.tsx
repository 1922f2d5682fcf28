/*
 * Runs the start of the home screen against the local backend and checks what it leaves in the
 * stores. Each entry of the first table changes the server's settings, the next answer, the flags
 * or the user, then mounts the hook and compares the outcome with that of a run without news. The
 * texts are tested by calling refreshTexts directly, because the hook looks at them only once
 * while its module is loaded. The stores and the backend are shared by all runs, so each run first
 * puts back what it depends on.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { flagStore } from '@/core/flags';
import { preferencesStore } from '@/core/stores/preferences';
import { translationStore } from '@/core/stores/translations';
import { userAccountStore } from '@/core/stores/userAccount';
import type { Fault } from '@/local-backend/server/faults';
import type { BackendSettings } from '@/local-backend/server/settings';
import { signIn, testBackend } from '@/testing/testSession';
import { refreshTexts } from './refreshTexts';
import { useAppSettings } from './useAppSettings';

jest.mock('@/core/platform/deviceFacts', () => ({
  ...jest.requireActual<object>('@/core/platform/deviceFacts'),
  // Pins the version the hook compares with the server's, so that 1.1.0 counts as an update; the
  // module's other functions stay real.
  getAppVersion: () => '1.0.0',
}));

const backend = testBackend();

/**
 * Both the path that a fault is set on and the one whose requests are counted.
 */
const STRUCTURE = '/app-setting/dashboard-structure-pelora';

interface Run {
  /**
   * Laid over the backend's own settings after the sign-in.
   */
  settings?: Partial<BackendSettings>;
  fault?: Fault;
  flags?: string[];
  /**
   * The name before the @ of the account that signs in; maryam if left out.
   */
  user?: string;
  /** The result of the run, where it differs from a run without news. */
  result?: object;
}

/** The app holds the entries of the stamp 1 and runs in the version 1.0.0. */
const runs: Record<string, Run> = {
  'nothing is new': {},
  'an update is there': { settings: { appVersion: '1.1.0' }, result: { prompt: 'update' } },
  'an update must be taken first': {
    settings: { appVersion: '1.1.0', forceUpdate: true, dashboardStructureTimeStamp: 2 },
    result: { shouldForceUpdate: true },
  },
  'the entries are new': {
    settings: { dashboardStructureTimeStamp: 2 },
    result: { stamp: 2, entries: 3, asked: 1 },
  },
  'the new entries cannot be had': {
    settings: { dashboardStructureTimeStamp: 2 },
    fault: { path: STRUCTURE, status: 500 },
    result: { asked: 1 },
  },
  'the new entries are none': {
    settings: { dashboardStructureTimeStamp: 2 },
    fault: { path: STRUCTURE, body: { success: true } },
    result: { stamp: 2, entries: 0, asked: 1 },
  },
  'the mobile number is not verified': { user: 'mahsa', result: { prompt: 'verifyMobile' } },
  'the mobile number must be verified': {
    user: 'mahsa',
    flags: ['force-mobile-verification'],
    result: { shouldVerifyMobile: true },
  },
  'an update is there and the number is not verified': {
    settings: { appVersion: '1.1.0' },
    user: 'mahsa',
    result: { prompt: 'update' },
  },
  'nobody answers': { fault: { path: '/app-setting/app-version', breaks: 'before' } },
};

test.each(Object.entries(runs))('at the start %s', async (_, { settings = {}, fault, flags = [], user, result }) => {
  backend.reset();
  await signIn(`${user ?? 'maryam'}@pelora.example`);
  userAccountStore.updateDashboardStructue([{ type: 'GENERAL' }]);
  userAccountStore.updateDashboardTimestamp(1);
  // An earlier run may have switched these on, and the hook itself never switches them off.
  preferencesStore.updateShouldForceUpdate(false);
  preferencesStore.updateShouldVerifyMobile(false);
  flagStore.updateEnabled(flags);
  backend.set(settings);
  if (fault) backend.failNext(fault);
  // Drops the requests made so far, so that only those of the hook are counted.
  backend.clearRequests();

  const hook = renderHook(() => useAppSettings());
  // The hook hands out one observable object for its whole life, so this reference sees later
  // changes too.
  const news = hook.result.current;
  // isChecked turns true after all the work has settled, failed or not, so the stores can be
  // compared at once.
  await waitFor(() => expect(news.isChecked).toBe(true));
  // A run lists only its differences: where the new entries cannot be had, one request is expected
  // while stamp 1 and the single old entry stay.
  expect({
    prompt: news.prompt,
    shouldForceUpdate: preferencesStore.shouldForceUpdate,
    shouldVerifyMobile: preferencesStore.shouldVerifyMobile,
    stamp: userAccountStore.dashboardTimestamp,
    entries: userAccountStore.dashboardStructure.length,
    asked: backend.requests(STRUCTURE).length,
  }).toEqual({
    prompt: undefined,
    shouldForceUpdate: false,
    shouldVerifyMobile: false,
    stamp: 1,
    entries: 1,
    asked: 0,
    ...result,
  });
});

// With 7 stored and 8 named the table is fetched and 8 is kept, but if that fetch fails 7 stays
// and a later start can try again.
test.each([
  { stored: '', version: undefined, asks: true, keeps: '' },
  { stored: '', version: 7, asks: true, keeps: '7' },
  { stored: '7', version: 7, asks: false, keeps: '7' },
  { stored: '7', version: undefined, asks: false, keeps: '7' },
  { stored: '7', version: 8, asks: true, keeps: '8' },
  { stored: '7', version: 8, asks: true, keeps: '7', fails: true },
])('texts of version "$stored", the server names $version', async ({ stored, version, asks, keeps, fails }) => {
  backend.reset();
  translationStore.setTranslationVersion(stored);
  if (fails) backend.failNext({ path: '/translation/fa', status: 500 });
  await refreshTexts(version);
  expect(backend.requests('/translation/fa')).toHaveLength(asks ? 1 : 0);
  expect(translationStore.getTranslationVersion()).toBe(keeps);
});

test('only texts are kept of a table', async () => {
  // The answer mixes a text, an object and a null; only the text may reach the store.
  backend.failNext({ path: '/translation/fa', body: { dashboard: 'خانه', BANK: { title: 'بانک' }, POS: null } });
  await userAccountStore.fetchTranslations('fa');
  expect(translationStore.getTranslations('fa')).toEqual({ dashboard: 'خانه' });
  translationStore.clearTranslations();
});
