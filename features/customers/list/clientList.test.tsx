/*
 * Plays a user of the customer list: the tests open screens of AddClientStack, press tabs, buttons
 * and dialogs, and then mostly compare two things, the names on the visible cards and the last
 * query that the test backend received. The backend and the stores serve the whole file, so a test
 * that needs the groups fetched again resets their flag before it opens a screen. Answers come
 * after the press, which is why most expectations wait for their result.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { createCRMGroup, deleteCRMGroup } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { addDraft } from '@/core/stores/drafts';
import { t } from '@/core/translations/LanguageProvider';
import { reloadCrmGroups } from '@/features/customers/shared/crmGroups';
import { press } from '@/testing/hand';
import { container, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';

const shop = 'business-toranj';
const list = '/c/:companyId/customers';

const backend = ownersBackend();
// Counts and last queries must belong to the test at hand, as one backend collects the requests of
// all of them.
beforeEach(() => backend.clearRequests());

const openList = () => openArea('AddClientStack', { screen: 'ClientsScreen' });
const pressTab = async (name: string) =>
  userEvent.click(await screen.findByRole('tab', { name: new RegExp(`^${name}`) }));
/** The people in sight, by the first line of their cards. */
const names = () =>
  screen
    .queryAllByRole('button')
    .filter((button) => /0912555/.test(button.textContent))
    .map((button) => button.querySelector('[data-testid]')!.textContent);
/** What the server was last asked for, without the page. */
const lastQuestion = () => {
  // Page and page size are taken out so that a comparison with toEqual speaks of filters and order
  // alone, however far the list has loaded.
  const { page: _page, pageSize: _size, ...query } = backend.requests(`/c/${shop}/customers`).at(-1)!.query;
  return query;
};
/**
 * The order that a query carries as long as the user has chosen no other; tests spread it and add
 * or override what they changed.
 */
const newest = { sortBy: 'createDate', order: 'desc' };

test('a name is searched as it was typed, and a tap on a group starts a new search', async () => {
  openList();
  await press(t('SEARCH'));
  // The first letter is typed as the Arabic kaf, while the expected name has the Persian one. The
  // ampersand would end the parameter if it went into the query unescaped.
  await userEvent.type(await screen.findByRole('textbox'), 'كافه & ن');
  await waitFor(() => expect(names()).toEqual(['کافه & نان']));
  // One request for the opened list and one for the term: a request for each key would make it
  // more.
  expect(backend.requests(`/c/${shop}/customers`)).toHaveLength(2);
  await userEvent.type(screen.getByRole('textbox'), ' و شیر');
  await screen.findByText(t('nothingFound'));

  await pressTab('مشتری‌های ثابت');
  await waitFor(() => expect(names()).toEqual(['هتل پارسه', 'نسرین رستگار', 'کافه لمیز ونک']));
  // toEqual also proves that no fullName is left from the search. The id is made by the backend,
  // so any string will do.
  expect(lastQuestion()).toEqual({ ...newest, crmGroupId: expect.any(String) });
  expect(screen.queryByRole('textbox')).toBeNull();

  await press(t('CUSTOMER_TYPE'));
  await press(t('BUSINESS'));
  await waitFor(() => expect(names()).toEqual(['هتل پارسه', 'کافه لمیز ونک']));
  await press(t('REMOVE_ALL_FILTERS'));
  // The group goes along with the customer type: with the group still set, no more than the three
  // names above could come back.
  await waitFor(() => expect(names()).toHaveLength(10));
});

test('the business’s own people have categories in place of groups', async () => {
  openList();
  await pressTab(t('INTERNAL_CONTACTS'));
  await waitFor(() => expect(names()).toEqual(['ترانه فلاح', 'یوسف کاظمی']));
  expect(screen.queryByRole('tab', { name: 'مشتری‌های ثابت' })).toBeNull();
  await pressTab(t('EMPLOYEE'));
  await waitFor(() => expect(names()).toEqual(['یوسف کاظمی']));
  expect(lastQuestion()).toEqual({ ...newest, isEmployee: 'true', customerCategory: 'EMPLOYEE' });
  // Customers have no category, so the filter is dropped.
  await pressTab(t('EXTERNAL_CONTACTS'));
  await waitFor(() => expect(lastQuestion()).toEqual({ ...newest, isEmployee: 'false' }));
});

test('a group that was deleted meanwhile hides nobody', async () => {
  await createCRMGroup(shop, 'موقت');
  // The group was created past the store, so the store has to take its list for unfetched, or
  // there would be no tab to press.
  businessStore.updateHasFetchedCrmGroupList(false);
  openList();
  await pressTab('موقت');
  // Nobody is in the new group yet. Waiting for the empty list proves that the filter was at work
  // before the group goes.
  await screen.findByText(t('nothingToShow'));
  await deleteCRMGroup(shop, businessStore.crmGroupList.at(-1)!._id);
  // Once the store's list lacks the group, its id in the chosen filters counts as empty and
  // everybody is back, without a press by the user.
  await act(reloadCrmGroups);
  await waitFor(() => expect(names()).toHaveLength(10));
});

test('the two ways to choose an order agree', async () => {
  const dropdown = (title: string) =>
    within(screen.getByRole('dialog')).getByRole('button', { name: new RegExp(`^${title}`) });
  const choose = async (title: string, option: string) => {
    await userEvent.click(dropdown(title));
    // The same words can stand in more than one place, such as the button that shows the current
    // value; the last match in the document is the one pressed.
    await userEvent.click((await screen.findAllByText(option)).at(-1)!);
  };
  openList();
  await press(new RegExp(`^${t('SORT_ORDER')}`));
  await press(t('OLDEST'));
  await waitFor(() => expect(lastQuestion()).toEqual({ ...newest, order: 'asc' }));

  await press(t('filter'));
  // The order chosen outside the dialog has to show up inside it: oldest first is the date in
  // ascending order.
  expect(dropdown(t('SORT_ORDER')).textContent).toContain(t('asc'));
  await choose(t('sortBy'), t('clientName'));
  await choose(t('SORT_ORDER'), t('desc'));
  await press(t('apply'));
  // Of a repeated parameter the last one counts.
  await waitFor(() => expect(lastQuestion()).toMatchObject({ sortBy: 'fullName', order: 'desc' }));

  // The list is ordered by name at this point, so choosing the oldest has to bring back the date
  // as well as turn the direction.
  await press(new RegExp(`^${t('SORT_ORDER')}`));
  await press(t('OLDEST'));
  await waitFor(() => expect(names()[0]).toBe('کافه لمیز ونک'));
});

test('drafts stand above everybody, but in no search', async () => {
  await addDraft('client', shop, { customerDisplayName: 'پیش‌نویس من', type: 'INDIVIDUAL' });
  openList();
  await screen.findByText(t('DRAFTED_CLIENT'));
  await userEvent.click(screen.getByText('پیش‌نویس من'));
  expect(container.getCurrentRoute()?.params).toMatchObject({ clientData: { isDraft: true } });
  act(() => container.goBack());
  // A category is a filter, and a draft known only to this device can't be judged by the server's
  // filters, so it has to disappear.
  await pressTab(t('PARTNER'));
  await waitFor(() => expect(names()).toEqual(['ترانه فلاح']));
  expect(screen.queryByText(t('DRAFTED_CLIENT'))).toBeNull();
});

test('a list that cannot be loaded is not taken for an empty one', async () => {
  backend.failNext({ path: list, breaks: 'before' });
  openList();
  // The button is there only if the failure is shown as one; the next request isn't told to fail
  // and brings the people.
  await press(t('RETRY'));
  await waitFor(() => expect(names()[0]).toBe('ترانه فلاح'));
});

test('the export holds what the dialog asks for; an answer after closing it opens nothing', async () => {
  openList();
  await pressTab(t('EXTERNAL_CONTACTS'));
  await press(t('filter'));
  // The number is never applied to the list, so the export has to take it from the open dialog.
  // Its Persian digits are expected as 0912 in the query.
  fireEvent.change(screen.getByRole('textbox', { name: t('mobile') }), { target: { value: '۰۹۱۲' } });
  backend.failNext({ path: '/customer/exportToCsv/', delayMs: 300 });
  await press(t('exportCsv'));
  await press(t('CLOSE'));
  // Outlasts the 300 ms by which the answer is held back, so it has arrived when the dialog is
  // looked for. In useClientExport the request has number 1 and closing raises the counter to 2,
  // so the answer is dropped.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(screen.queryByRole('dialog')).toBeNull();
  const [{ query }] = backend.requests('/customer/exportToCsv/');
  expect(query).toEqual({ companyId: shop, mobile: '0912', isEmployee: 'false' });

  await press(t('filter'));
  await press(t('exportCsv'));
  await screen.findByRole('button', { name: t('download') });
});

test('the page for a new client opens by itself when it is asked for', async () => {
  openArea('AddClientStack', { screen: 'ClientsScreen', params: { createIsVisible: true } });
  await press(new RegExp(`^${t('BUSINESS')}`));
  await waitFor(() =>
    expect(container.getCurrentRoute()).toMatchObject({ name: 'AddClientScreen', params: { type: 'BUSINESS' } }),
  );
});

test('each return to the groups begins with the first; a failed load shows nobody', async () => {
  businessStore.updateHasFetchedCrmGroupList(false);
  // A function, as the tab has to be looked up anew after the return and on each try of waitFor.
  const suppliers = () => screen.findByRole('tab', { name: /^تأمین‌کننده‌ها/ });
  backend.failNext({ path: '/crmgroup/list/:companyId/', status: 500 });
  openArea('AddClientStack', { screen: 'PeopleGroupsScreen' });
  await screen.findByRole('button', { name: t('RETRY') });
  // Without groups there is no id to ask for, and a request without one could show people of no
  // group in particular.
  expect(backend.requests(`/c/${shop}/customers`)).toEqual([]);
  await press(t('refresh'));
  await userEvent.click(await suppliers());
  await userEvent.click(await screen.findByText('شرکت نوآوران پویا'));
  act(() => container.goBack());
  await waitFor(async () => expect((await suppliers()).getAttribute('aria-selected')).toBe('false'));
  await screen.findByText('کافه لمیز ونک');
});
