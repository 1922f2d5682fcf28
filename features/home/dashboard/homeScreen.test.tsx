/*
 * Tests the whole home screen against a local test backend, with real stores, navigation and query
 * client. Each test signs in a named user through one helper, and the users differ in role,
 * business and progress, which decides what the screen shows. Pages outside the home screen are
 * replaced by a stub that prints its route, so arriving somewhere is checked as text.
 */
import { act, cleanup, render, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { NavigationContainer, type RouteProp } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { runInAction } from 'mobx';
import { flagStore } from '@/core/flags';
import { leaveApp, showSystemToast } from '@/core/platform/window/leaveApp';
import { useBackHandler } from '@/core/platform/window/useBackHandler';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import type { Fault } from '@/local-backend/server/faults';
import { testLanguage } from '@/testing/testLanguage';
import { signIn, testBackend } from '@/testing/testSession';
import { covers } from '@/ui/look/covers';
import { createAppStack } from '@/ui/pages/appStack';
import { AppText } from '@/ui/text/AppText';
import HomeScreen from './HomeScreen';

// Both modules are mocked so that leaving the app is merely recorded, and so that the last test
// can take the back handler out of the recorded calls.
jest.mock('@/core/platform/window/leaveApp');
jest.mock('@/core/platform/window/useBackHandler');

const backend = testBackend();

type Params = Record<string, { screen?: string } | undefined>;
const Stack = createAppStack<Params>();

/** Says where the user has come to. */
const Elsewhere = ({ route: { name, params } }: { route: RouteProp<Params, string> }) => (
  <AppText>{`${name}/${params?.screen ?? ''}`}</AppText>
);
/**
 * The places that a test can reach. The stub prints name and inner screen, such as
 * 'AddItemStack/ItemsScreen', or 'BusinessStack/' when no inner screen is given.
 */
const routes = ['AddIncomeStack', 'AddItemStack', 'BookKeepingStack', 'ReportsStack', 'BusinessStack', 'ProfileStack'];

/**
 * Brings the shared stores, the query cache and the backend to a known state before signing in,
 * because they outlive a single test. The flag for the first steps is not among them, so tests
 * that depend on it set it beforehand.
 */
async function open(user: string, fault?: Fault, entries: object[] = []) {
  backend.reset();
  // Set before the sign-in and the rendering, so that it is in place when the screen sends its
  // requests.
  if (fault) backend.failNext(fault);
  appQueryClient.clear();
  userAccountStore.updateDashboardStructue(entries);
  // Null together with an empty list is the state of a first visit, in which the placeholder is
  // shown.
  userAccountStore.updateDashboardTimestamp(null);
  flagStore.updateEnabled([]);
  await signIn(`${user}@pelora.example`);
  render(
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext.Provider value={testLanguage}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="HomeScreen" component={HomeScreen} />
            {routes.map((name) => (
              <Stack.Screen key={name} name={name} component={Elsewhere} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </LanguageContext.Provider>
    </QueryClientProvider>,
  );
}

/**
 * Throws if no button or more than one has the name, so an ambiguous label fails the test.
 */
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

test('the screen can be used before the server has said anything about it', async () => {
  // The delay opens a gap in which the screen has to stand without the settings answer.
  await open('maryam', { path: '/app-setting/app-version', delayMs: 500 });
  expect(screen.getByText(businessStore.selectedBusinessData!.name)).toBeTruthy();
  expect(screen.getByRole('button', { name: t('PEOPLE') })).toBeTruthy();
  // Must come before the wait below: it proves that the campaign was not there during the delay.
  expect(screen.queryByText(/NOROOZ20/)).toBeNull();
  await screen.findByText(/NOROOZ20/);
  await press(`${t('OPEN_SLIDE')} 2`);
  expect(await screen.findByText('AddItemStack/ItemsScreen')).toBeTruthy();
});

test('an entry that can’t be drawn leaves the others and the rest of the screen, and news replace it', async () => {
  // Keeps the errors that the broken entry causes out of the test output; restored at the end so
  // that later tests print theirs.
  const complaints = jest.spyOn(console, 'error').mockImplementation();
  // The first entry holds null where a slide belongs and fails to draw. The second has to appear
  // all the same, until the delayed answer replaces both.
  await open('maryam', { path: '/app-setting/app-version', delayMs: 500 }, [
    { type: 'GENERAL', active: true, data: [null] },
    { type: 'GENERAL', active: true, data: [{ type: 'CAMPAIGN', campaignCode: 'KEPT' }] },
  ]);
  expect(screen.getByText(/KEPT/)).toBeTruthy();
  expect(screen.getByRole('button', { name: t('PEOPLE') })).toBeTruthy();
  await screen.findByText(/NOROOZ20/);
  complaints.mockRestore();
});

test('a prompt waits until nothing lies over the screen', async () => {
  backend.reset();
  // Covers the screen before it is rendered, so the prompt has no moment in which it could slip
  // through.
  act(() => covers.change(1));
  await open('mahsa');
  // An absent dialog proves something only after the profile has been requested again and a little
  // time has passed; checked at once, it would be absent anyway.
  await waitFor(() => expect(backend.requests('/users/profile').length).toBeGreaterThan(1));
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(screen.queryByRole('dialog')).toBeNull();
  act(() => covers.change(-1));
  expect(await screen.findByRole('dialog', { name: t('COMPLETE_PROFILE') })).toBeTruthy();
});

test.each([
  ['maryam', 'INCOME', 'AddIncomeStack/IncomeScreen'],
  ['sara', 'INCOME', 'NO_ACCESS'],
  ['sara', 'CHECK_MANAGEMENT', 'NO_ACCESS'],
  ['sara', 'REPORTS', 'NO_ACCESS'],
  ['sara', 'ITEMS', 'AddItemStack/ItemsScreen'],
  ['negar', 'INCOME', 'AddIncomeStack/IncomeScreen'],
  ['negar', 'REPORTS', 'BUSINESS_CREATION'],
])('%s presses %s and comes to %s', async (user, tile, place) => {
  // One of the first steps is called like the window in which it is taken.
  userAccountStore.updateShowBusinessSteps(false);
  // Sara is refused the bookkeeping tiles but may open the items. Negar reaches income yet is
  // asked to create a business for reports, which shows the difference between the two checks.
  await open(user);
  await press(t(tile));
  expect(await screen.findByText(t(place))).toBeTruthy();
});

test('the role counts as it is when a tile is pressed, and a report leaves no sheet behind', async () => {
  await open('sara');
  // Changes the role after rendering. A handler that had kept the earlier role would show the
  // refusal instead of the reports.
  act(() =>
    businessStore.updateProfileBusinessList([{ companyId: businessStore.selectedBusinessId, role: 'ACCOUNTANT' }]),
  );
  await press(t('REPORTS'));
  await userEvent.click(within(await screen.findByRole('dialog')).getByRole('button', { name: t('SALES_REPORT') }));
  await screen.findByText('ReportsStack/SalesReportScreen');
  // The sheet must have closed itself on the way to the report, or it would lie over the new page.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test.each([
  ['hossein.work', 'CREATE_FIRST_ITEM', 'AddItemStack/ItemsScreen'],
  ['negar', 'CREATE_BUSINESS', 'BusinessStack/'],
] as const)('%s is led to what comes first', async (user, step, place) => {
  userAccountStore.updateShowBusinessSteps(true);
  await open(user);
  await userEvent.click(await screen.findByRole('button', { name: t(step) }));
  expect(await screen.findByText(place)).toBeTruthy();
});

test('the first steps go when they are closed, when nobody knows them, and for good when all are taken', async () => {
  userAccountStore.updateShowBusinessSteps(true);
  const steps = () => screen.queryByText(t('FEW_LAST_STEPS'));
  await open('hossein.work');
  await screen.findByText(t('FEW_LAST_STEPS'));
  await press(t('CLOSE'));
  expect(steps()).toBeNull();

  // Removes the first screen, since the loop renders into the same document and leftovers would
  // confuse the queries.
  cleanup();
  // Undoes the closing above and forgets finished businesses, so that the requests counted below
  // start from nothing.
  runInAction(() => Object.assign(userAccountStore, { showBusinessSteps: true, businessesWithAllSteps: [] }));
  const asked: number[] = [];
  for (const user of ['hossein.work', 'maryam', 'maryam', 'sara', 'reza']) {
    // The failing statistics stand for the case in which nobody knows the steps: they stay hidden
    // although the request was made.
    await open(user, user === 'hossein.work' ? { path: '/company/statistics/:companyId', status: 400 } : undefined);
    await screen.findByText(/NOROOZ20/);
    // Waits until no query is running, so that steps arriving late could not escape the next
    // check.
    await waitFor(() => expect(appQueryClient.isFetching()).toBe(0));
    expect(steps()).toBeNull();
    asked.push(backend.requests().filter(({ path }) => path.startsWith('/company/statistics')).length);
    cleanup();
  }
  // Maryam's statistics are requested on her first visit and not on the second, as the finished
  // state is remembered. Sara and Reza cause no request.
  expect(asked).toEqual([1, 1, 0, 0, 0]);
});

test('going back twice within two seconds leaves the app', async () => {
  await open('maryam');
  // Takes the handler and its active flag from the latest render and calls the handler directly,
  // as no hardware button exists here.
  const [goBack, isActive] = jest.mocked(useBackHandler).mock.lastCall!;
  expect(isActive).toBe(true);
  // Switched on after the screen has opened, which relies on real delays, and before the first
  // call, so that the interval is measured on the fake clock.
  jest.useFakeTimers();
  expect(goBack()).toBe(true);
  jest.advanceTimersByTime(2001);
  // Comes 2001 ms after the first call, just too late, so it counts as a new first press and shows
  // the second message. The next follows after 1900 ms and leaves the app.
  goBack();
  expect(leaveApp).not.toHaveBeenCalled();
  expect(showSystemToast).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(1900);
  goBack();
  expect(leaveApp).toHaveBeenCalledTimes(1);
  // Fake timers would otherwise stay on for whatever runs afterwards in this environment.
  jest.useRealTimers();
});
