import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { createFinancialYear, setDefaultFinancialYear } from '@/api/financialYears';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { loadFinancialYears } from '@/features/accounting/shared/yearRecords';
import { button, press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const shop = 'business-toranj';
const backend = ownersBackend();

const told = (text: string) =>
  waitFor(() => expect(toastStore.messages.map(({ message }) => message)).toContain(t(text)));
const requests = (path: string) => backend.requests().filter((request) => request.path.startsWith(path));
/** The years that the business's record names, from which its next selection takes them. */
const recorded = () => businessStore.selectedBusiness?.accountingSetting?.financialYear?.map(({ _id }) => _id);

const emptyYear = {
  title: 'سال آینده',
  fromDate: Date.UTC(2100, 0),
  toDate: Date.UTC(2101, 0),
  default: false,
  selected: false,
  defaultCoa: 'GENERAL',
  copyFromAnotherFinancialYear: '',
};

/** Adds a year in which nothing has been entered. */
async function addEmptyYear() {
  await createFinancialYear(shop, emptyYear);
  await loadFinancialYears(shop);
  return businessStore.financialYears.at(-1)!;
}

test('the business works in the year that the user chooses; one with entries stays, an empty one can go', async () => {
  const [closed, past, current] = businessStore.financialYears;
  const empty = await addEmptyYear();
  openArea('BookKeepingStack', { screen: 'FinancialYearsScreen' });
  // Whether a year is closed is asked again when it couldn't be told.
  backend.failNext({ path: '/voucher/get_closing/:companyId/:yearId', status: 400 });
  await press(`${t('moreActions')}, ${closed.title}`);
  await press(t('SELECT_AS_DEFAULT'));
  await press(t('RETRY'));
  await screen.findByText(t('YEAR_TAKES_NOTHING'));
  await press(t('cancel'));

  await press(`${t('moreActions')}, ${past.title}`);
  await press(t('delete'));
  await press(t('delete'));
  await told('SERVER_YEAR_IN_USE');
  await press(t('cancel'));

  // The app hears of a colleague's change only when the server refuses.
  await setDefaultFinancialYear(shop, empty._id);
  await press(`${t('moreActions')}, ${empty.title}`);
  await press(t('delete'));
  await press(t('delete'));
  await told('SERVER_YEAR_IS_DEFAULT');
  await press(t('cancel'));
  await button(`${t('moreActions')}, ${current.title}`);

  // The list can't be read again after the change.
  backend.failNext({ path: '/company/list-financial-years/:companyId', status: 400 });
  await press(new RegExp(`^${past.title}`));
  // The window first asks the server whether that year is closed.
  const confirm = await button(t('CONFIRM'));
  await waitFor(() => expect(confirm.getAttribute('aria-disabled')).not.toBe('true'));
  await userEvent.dblClick(confirm);
  await waitFor(() => expect(businessStore.financialYears.find((year) => year.default)?._id).toBe(past._id));
  expect(businessStore.selectedFYId).toBe(past._id);
  expect(requests(`/company/set-default-financial-year/${shop}/${past._id}`)).toHaveLength(1);

  await press(`${t('moreActions')}, ${empty.title}`);
  await press(t('delete'));
  backend.failNext({ path: '/company/delete-financial-year/:companyId/:yearId', breaks: 'after' });
  await press(t('delete'));
  await waitFor(() => expect(recorded()).toEqual([closed._id, past._id, current._id]));
  expect(screen.queryByText(empty.title!)).toBeNull();
});

test('a year that a colleague has created shows, so that nobody creates it again, and no older answer hides it', async () => {
  await loadFinancialYears(shop);
  backend.failNext({
    path: '/company/list-financial-years/:companyId',
    delayMs: 500,
    body: { success: true, itemInfo: businessStore.financialYears },
  });
  const older = loadFinancialYears(shop);
  await createFinancialYear(shop, emptyYear);
  openArea('BookKeepingStack', { screen: 'FinancialYearsScreen' });
  await screen.findByText(emptyYear.title);
  await older;
  expect(businessStore.financialYears.at(-1)).toMatchObject({ title: emptyYear.title });
});

test('a new year is created once, also when the answer is lost, and lasts till the end of its last day', async () => {
  openArea('BookKeepingStack', { screen: 'FinancialYearsScreen' });
  await press(t('CREATE_FINANCIAL_YEAR'));
  await userEvent.type(await screen.findByRole('textbox'), 'سال ۱۴۰۶');
  for (const field of ['fromDate', 'toDate'] as const) {
    await press(t(field));
    await press(t('today'));
    await press(t('apply'));
  }
  screen.getByText(t('YEAR_OVERLAPS'), { exact: false });
  backend.failNext({ path: '/company/create-financial-year/:companyId', breaks: 'after' });
  await userEvent.dblClick(await button(t('create')));
  await waitFor(() => expect(currentRoute()).toBe('FinancialYearsScreen'));
  expect(requests('/company/create-financial-year')).toHaveLength(1);
  const { fromDate, toDate, ...year } = businessStore.financialYears.at(-1)!;
  expect(year).toMatchObject({ title: 'سال ۱۴۰۶', default: false });
  expect([new Date(fromDate!), new Date(toDate!)].map((date) => date.toTimeString().slice(0, 8))).toEqual([
    '00:00:00',
    '23:59:59',
  ]);
  expect(recorded()).toContain(year._id);
  expect(businessStore.selectedFYId).not.toBe(year._id);
});

test('all accounts of an empty year are replaced by a ready-made chart; a year with entries keeps its own', async () => {
  const [past, current] = businessStore.financialYears.slice(-2);
  const empty = await addEmptyYear();
  openArea('BookKeepingStack', { screen: 'CoATabNavigator' });
  // Finds tabs, buttons and choices alike.
  const pressText = async (text: string | RegExp) => userEvent.click((await screen.findAllByText(text)).at(-1)!);
  await pressText(new RegExp(current.title!));
  await pressText(empty.title!);
  await pressText(t('COA_TAB_TEMPLATES'));
  const apply = await screen.findByText(t('COA_REPLACE_APPLY'));
  await userEvent.click(apply);
  expect(screen.queryByText(t('COA_REPLACE_CONFIRM_TITLE'))).toBeNull();
  await userEvent.click(screen.getByLabelText(t('FY_COA_INDUSTRY_PICK_PLACEHOLDER')));
  await pressText(/رستوران/);
  await userEvent.click(apply);

  const path = '/coa/replace/:companyId/:yearId';
  backend.failNext({ path, status: 400, body: { success: false, message: 'SERVER_YEAR_IN_USE' } });
  await pressText(t('CONFIRM'));
  await told('SERVER_YEAR_IN_USE');
  await userEvent.dblClick(screen.getByText(t('CONFIRM')));
  await told('SAVED');
  expect(requests(`/coa/replace/${shop}/${empty._id}`).map(({ body }) => body)).toEqual(
    Array(2).fill({ mode: 'industry', generalCategory: expect.any(String), industryTemplateId: expect.any(String) }),
  );

  await pressText(t('COA_TAB_CHART'));
  await pressText(new RegExp(empty.title!));
  await pressText(past.title!);
  await pressText(t('COA_TAB_TEMPLATES'));
  await screen.findByText(t('COA_REPLACE_BLOCKED'));
  expect(screen.queryByText(t('COA_REPLACE_APPLY'))).toBeNull();
});
