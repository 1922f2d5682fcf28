import { act, cleanup, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { QueryClientProvider } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { Text } from 'react-native';
import { getCompanyList } from '@/api/company';
import { setDefaultFinancialYear } from '@/api/financialYears';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { UNLIMITED_FY_TO_DATE } from '@/features/accounting/shared/financialYears';
import { loadFinancialYears, storeFinancialYears } from '@/features/accounting/shared/yearRecords';
import { testLanguage } from '@/testing/testLanguage';
import { ownersBackend } from '@/testing/testSession';
import { FinancialYearDropdown } from './FinancialYearDropdown';
import { FinancialYearSelectorButton } from './FinancialYearSelectorButton';
import { OutsideYearNote } from './OutsideYearNote';
import { useNewestYears } from './useNewestYears';
import { useScreenYear } from './useScreenYear';

const backend = ownersBackend();
beforeEach(() => appQueryClient.clear());

const saved: string[] = [];
const Screen = observer(function Screen() {
  const { selectedFY, readFYId, yearSelector } = useScreenYear();
  return (
    <>
      <Text>{`works in ${selectedFY?._id}`}</Text>
      {yearSelector}
      <Text onPress={() => void readFYId().then((id) => saved.push(id))}>save</Text>
    </>
  );
});
/** The page of a new record. */
const NewRecord = observer(function NewRecord({ date = Date.now() }: { date?: number }) {
  const { selectedFY, readFYId } = useScreenYear({ followsBusiness: true });
  return (
    <>
      <Text>{`works in ${selectedFY?._id}`}</Text>
      <OutsideYearNote date={date} year={selectedFY} />
      <Text onPress={() => void readFYId(date).then((id) => saved.push(id))}>save</Text>
    </>
  );
});
const open = (page = <Screen />) =>
  render(
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext value={testLanguage}>{page}</LanguageContext>
    </QueryClientProvider>,
  );

test('a screen works in the business’s year until the user chooses another, or that one goes', async () => {
  const years = businessStore.financialYears;
  const usual = years.find((year) => year.default)!;
  const other = years.find((year) => !year.default)!;
  open();
  await screen.findByText(`works in ${usual._id}`);
  await userEvent.click(screen.getByRole('button'));
  await userEvent.click(screen.getByRole('button', { name: other.title }));
  await screen.findByText(`works in ${other._id}`);
  expect(businessStore.selectedFYId).toBe(usual._id);

  act(() => storeFinancialYears('business-toranj', [usual]));
  await screen.findByText(`works in ${usual._id}`);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a new record goes into the year that a colleague has made the default, unless the user has chosen one', async () => {
  const [closed, past, current] = businessStore.financialYears;
  open();
  await screen.findByText(`works in ${current._id}`);
  await setDefaultFinancialYear('business-toranj', past._id);
  // The list of all businesses brings the new default too.
  businessStore.refreshBusinessDataSilently((await getCompanyList())!.items);
  await userEvent.click(screen.getByText('save'));
  await screen.findByText(`works in ${past._id}`);

  await userEvent.click(screen.getByRole('button'));
  await userEvent.click(screen.getByRole('button', { name: closed.title }));
  await userEvent.click(screen.getByText('save'));
  await waitFor(() => expect(saved).toEqual([past._id, closed._id]));
});

test('a year that misses today is complained of only if the business still works in it', async () => {
  const [, past, current] = businessStore.financialYears;
  await setDefaultFinancialYear('business-toranj', past._id);
  await loadFinancialYears('business-toranj');
  const note = () => screen.queryByText(t('SERVER_DATE_OUTSIDE_YEAR'), { exact: false });
  open(<NewRecord />);
  await screen.findByText(`works in ${past._id}`);
  await waitFor(() => expect(note()).not.toBeNull());
  cleanup();

  // A change that the phone hasn't heard of.
  await setDefaultFinancialYear('business-toranj', current._id);
  open(<NewRecord />);
  await screen.findByText(`works in ${current._id}`);
  expect(note()).toBeNull();
});

test('a phone that stays open after the end of a year hears by itself that the business works in the next one', async () => {
  const [, past, current] = businessStore.financialYears;
  await setDefaultFinancialYear('business-toranj', past._id);
  await loadFinancialYears('business-toranj');
  await setDefaultFinancialYear('business-toranj', current._id);
  const every = jest.spyOn(globalThis, 'setInterval');
  const Till = observer(function Till() {
    useNewestYears();
    return null;
  });
  open(<Till />);
  const [ask] = every.mock.calls.find(([, delay]) => delay === 300_000)!;
  every.mockRestore();
  act(ask);
  await waitFor(() => expect(businessStore.selectedFYId).toBe(current._id));
});

test('a record of a year’s last day stays there, though the business works in the next one when it is saved', async () => {
  const [, past, current] = businessStore.financialYears;
  await setDefaultFinancialYear('business-toranj', past._id);
  await loadFinancialYears('business-toranj');
  open(<NewRecord date={past.toDate!} />);
  await screen.findByText(`works in ${past._id}`);
  await setDefaultFinancialYear('business-toranj', current._id);
  await userEvent.click(screen.getByText('save'));
  await waitFor(() => expect(saved.at(-1)).toBe(past._id));
});

test('years that the business’s record lacks are loaded, and can be asked for again', async () => {
  const { length } = businessStore.financialYears;
  businessStore.updateFinancialYears([]);
  backend.failNext({ path: '/company/list-financial-years/:companyId', status: 400 });
  open();
  await userEvent.click(await screen.findByRole('button', { name: t('RETRY') }));
  await waitFor(() => expect(businessStore.financialYears).toHaveLength(length));
  await screen.findByText(`works in ${businessStore.selectedFYId}`);
});

test('a year is called by its name and its end, in the calendar of the language', () => {
  const end = new Date(2025, 2, 20, 23, 59).getTime();
  const faceOf = (toDate?: number) => {
    const year = { _id: 'first', title: 'DEFAULT_FINANCIAL_YEAR', toDate };
    const { unmount } = render(
      <LanguageContext value={testLanguage}>
        <FinancialYearSelectorButton selectedFY={year} />
        <FinancialYearDropdown financialYears={[year]} noDefault={false} />
      </LanguageContext>,
    );
    const texts = screen
      .getAllByRole('button')
      .map(({ textContent }) => textContent.replaceAll(/[\u200E\u200F\u2060\u2066\u2068\u2069]/g, ''));
    unmount();
    return texts;
  };
  businessStore.updateSelectedFYId('first');
  const title = t('DEFAULT_FINANCIAL_YEAR');
  expect(faceOf(end)).toEqual([`${title} - ${t('ENDING_IN')} 30-12-1403`, `${title} - 30-12-1403`]);
  for (const openEnded of [undefined, UNLIMITED_FY_TO_DATE]) {
    expect(faceOf(openEnded)).toEqual([title, `${title} - ${t('UNLIMITED_FY')}`]);
  }
  userAccountStore.updateSelectedLang('en');
  expect(faceOf(end)[0]).toMatch(/ to Mar\u00A020\u00A02025$/);
  userAccountStore.updateSelectedLang('fa');
});
