/*
 * Tests the home widget and the calendar together, through a real navigator and the app's own
 * query client, against a test backend. Tests make the backend's answers late or failing, then
 * look at the texts on the screen and at the number of requests per path. The backend, the query
 * cache and the session are shared by the whole file, so they are set up anew before each test.
 * Time zone, clock and focus are global too, and a test that changes one has to mind the tests
 * after it.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { focusManager, QueryClientProvider } from '@tanstack/react-query';
import { getDateDues } from '@/api/home';
import { voidInvoice } from '@/api/invoices';
import { appQueryClient, recordsChanged } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { signIn, testBackend } from '@/testing/testSession';
import { addDays, startOfDay, wholeDay } from '@/ui/dates/dates';
import { createAppStack } from '@/ui/pages/appStack';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import CalendarScreen from './CalendarScreen';
import { TodayDuesWidget } from './TodayDuesWidget';

/**
 * Only declared here, so the test setup has to supply it as a global at run time.
 */
declare const setTimeZone: (zone: string) => void;

const shop = 'business-toranj';
const today = startOfDay(Date.now());
/**
 * The path ends in the midnight of the day as a number. The day is rounded again after the shift,
 * so that pathOf(1) names the start of tomorrow.
 */
const pathOf = (daysAhead: number, business = shop) =>
  `/reports/due-dates/${business}/${startOfDay(addDays(today, daysAhead))}`;

/** Home loads only the counts. */
const countsOf = (daysAhead: number) => `${pathOf(daysAhead)}/counts`;

const backend = testBackend();
// Failed queries are tried again without a wait, which keeps the tests of failures short. The
// spread keeps the client's other query defaults as the app sets them.
beforeAll(() =>
  appQueryClient.setDefaultOptions({ queries: { ...appQueryClient.getDefaultOptions().queries, retryDelay: 0 } }),
);
// Signing in comes after the reset and the emptied cache, and the list of requests is cleared
// last, so that the counts in the tests don't include those of the sign-in.
beforeEach(async () => {
  backend.reset();
  appQueryClient.clear();
  await signIn('maryam@pelora.example', shop);
  backend.clearRequests();
});

const Stack = createAppStack();
/**
 * The navigation is taken from the hook within a screen of the stack, as the widget expects it as
 * a prop.
 */
const Home = () => <TodayDuesWidget navigation={useNavigation<AppNavigation>()} />;

const openHome = () =>
  render(
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext.Provider value={testLanguage}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="HomeScreen" component={Home} />
            <Stack.Screen name="CalendarScreen" component={CalendarScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </LanguageContext.Provider>
    </QueryClientProvider>,
  );
/**
 * Lets real time go by inside act, so that state changes from answers arriving meanwhile are
 * applied before the next check.
 */
const pass = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));
const asked = (path: string) => backend.requests(path).length;

describe('the dues of today', () => {
  test('follow the selected business, and a late answer stays with its own', async () => {
    openHome();
    await screen.findByText(`${t('INVOICES')}: 2`);
    expect(screen.getByText(`${t('APPOINTMENTS')}: 1`)).toBeTruthy();

    // The first shop's counts are held back for 200 ms, while the business changes at once. The
    // wait of 300 ms outlasts them, so the last lookup would throw if they replaced the empty day
    // of the other business.
    backend.failNext({ path: countsOf(0), delayMs: 200 });
    act(recordsChanged);
    act(() => businessStore.updateSelectedBusinessId('business-export'));
    await screen.findByText(t('NO_DUE_TODAY'), { exact: false });
    await pass(300);
    screen.getByText(t('NO_DUE_TODAY'), { exact: false });
  });

  test('that could not be had are no empty day, and are asked for again when the app comes back', async () => {
    // Two failures use up the first request and its repeat, so the message appears and the request
    // made on return succeeds.
    backend.failNext({ path: countsOf(0), status: 500, times: 2 });
    openHome();
    await screen.findByText(t('problem'));
    expect(screen.queryByText(t('NO_DUE_TODAY'), { exact: false })).toBeNull();
    // Focus is taken away first because the manager reports changes, and an earlier test may have
    // left it set to true.
    act(() => focusManager.setFocused(false));
    act(() => focusManager.setFocused(true));
    await screen.findByText(`${t('INVOICES')}: 2`);
  });

  test('are those of the new day after a night', async () => {
    openHome();
    await screen.findByText(`${t('INVOICES')}: 2`);
    // Worked out before the clock is replaced, as a mock that called Date.now itself would never
    // end.
    const nextDay = addDays(Date.now(), 1);
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => nextDay);
    act(() => focusManager.setFocused(false));
    act(() => focusManager.setFocused(true));
    // The backend shares this clock, and the session must not expire.
    clock.mockRestore();
    // Another one was voided.
    await screen.findByText(`${t('INVOICES')}: 1`);
    // The count is of requests for tomorrow's path, which shows that the return asked for the new
    // day and did so once.
    expect(asked(countsOf(1))).toBe(1);
  });
});

describe('the calendar', () => {
  const openCalendar = async () => {
    openHome();
    await userEvent.click(screen.getByText(t('VIEW_CALENDAR')));
    await screen.findByText(t('DUES_CALENDAR'));
  };
  /** Picks one of the dialog's quick days, as the strip may end before that day. */
  const pick = async (name: string) => {
    // The label is matched in part, as it holds more than this text. The day is awaited because
    // the dialog has to open first, and nothing is picked until the button to apply is pressed.
    await userEvent.click(screen.getByLabelText(t('SELECT_DATE'), { exact: false }));
    await userEvent.click(await screen.findByText(name));
    await userEvent.click(screen.getByText(t('apply')));
  };

  test('shows a late answer on no other day, and nothing of the day before when one fails', async () => {
    // Today's answer takes 400 ms, and tomorrow is picked before it comes. The wait of 500 ms lets
    // it arrive, after which tomorrow's invoice must still be there and today's must not.
    backend.failNext({ path: pathOf(0), delayMs: 400 });
    await openCalendar();
    await pick(t('tomorrow'));
    await screen.findByText('INV1006');
    await pass(500);
    screen.getByText('INV1006');
    expect(screen.queryByText('INV1001')).toBeNull();

    backend.failNext({ path: pathOf(7), breaks: 'before', times: 2 });
    await pick(t('nextWeek'));
    await screen.findByText(t('problem'));
    // The day before is a placeholder while the new day loads, and a failed query drops it, so its
    // invoice may not stand under the new date.
    expect(screen.queryByText('INV1006')).toBeNull();
    await userEvent.click(screen.getByText(t('RETRY')));
    await waitFor(() => expect(screen.queryByText(t('problem'))).toBeNull());
  });

  test('keeps a voided invoice, which is due no more', async () => {
    const { invoices = [] } = (await getDateDues(shop, today))!.data!;
    // An invoice without payments is picked from the backend's own answer, so the test names no
    // fixed number.
    const { _id, invoiceNumber } = invoices.find(({ payments }) => !payments)!;
    expect(await voidInvoice(shop, _id)).toMatchObject({ success: true });
    await openCalendar();
    // The number is only a text inside the card, so the nearest button around it is taken to read
    // the card as a whole.
    const card = (await screen.findByText(invoiceNumber)).closest('[role="button"]')!;
    expect(card.textContent).toContain(t('VOIDED'));
    expect(card.textContent).not.toContain(t('remaining'));
    await userEvent.click(screen.getByRole('button', { name: t('BACK') }));
    // The count on the home screen falls from 2 to 1, although the calendar went on listing the
    // voided invoice.
    await screen.findByText(`${t('INVOICES')}: 1`);
  });

  test('shows the times of the picked day only, and asks for the labels once', async () => {
    await openCalendar();
    await screen.findByText('INV1001');
    // The details of the day's appointments come in one request for all their ids.
    await waitFor(() => expect(asked(`/appointment/detail-by-ids/${shop}`)).toBe(1));
    await pick(t('tomorrow'));
    await screen.findByText('INV1006');
    await waitFor(() => expect(screen.getAllByText('کارگاه طعم‌شناسی قهوه')).toHaveLength(2));
    // Two days have been opened by now. Labels that were found once don't go stale while the
    // screen stays, so the second day asks for none.
    expect(asked(`/tasks-labels/list/${shop}`)).toBe(1);
  });
});

test('whoever looks from America finds an appointment on its own day', async () => {
  // The instant is fixed before the zone changes, while its midnight is worked out in New York.
  // Tehran is set again before the expectation, so that a failed one doesn't leave the other zone
  // to later code.
  const tomorrow = wholeDay(addDays(today, 1));
  setTimeZone('America/New_York');
  const { data } = (await getDateDues(shop, startOfDay(tomorrow)))!;
  setTimeZone('Asia/Tehran');
  expect(data?.appointments).toHaveLength(1);
});
