import { render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { QueryClientProvider } from '@tanstack/react-query';
import { deleteCoAItem, updateDefaultAccountMappings } from '@/api/chartOfAccounts';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { CoaTabFyContext } from '@/features/accounting/chart/coaTabFy';
import { button, press } from '@/testing/hand';
import { testLanguage } from '@/testing/testLanguage';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { CoaPostingDefaultsTab } from './CoaPostingDefaultsTab';
import { formatBankLabel, mergeOrphan } from './subLedgerOptions';

const coffee = 'business-toranj';
const rent = { generalType: '5', subsidiaryType: '9000', detailedType: '9100', accountSlug: '9107' };
const backend = testBackend();
let fyId: string;

beforeEach(async () => {
  backend.reset();
  appQueryClient.clear();
  await signIn('maryam@pelora.example', coffee);
  fyId = businessStore.selectedFYId;
});

const openTab = () =>
  render(
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext value={testLanguage}>
        <CoaTabFyContext value={{ selectedFY: undefined, setSelectedFY: jest.fn() }}>
          <CoaPostingDefaultsTab />
        </CoaTabFyContext>
      </LanguageContext>
    </QueryClientProvider>,
  );
const choose = async (level: string, option: string | RegExp) => {
  await press(new RegExp(`^${level}`));
  await userEvent.click(await screen.findByRole('option', { name: option }));
};
const canSave = async () => (await button(t('SAVE'))).getAttribute('aria-disabled') !== 'true';
const told = (text: string) =>
  waitFor(() => expect(toastStore.messages.map(({ message }) => message)).toContain(t(text)));
const lastMapping = () =>
  backend
    .requests()
    .filter(({ method }) => method === 'PUT')
    .at(-1)?.body;

test('an account with records asks for one of them, and what was refused stays to be sent again', async () => {
  openTab();
  await press(t('GL_GROUP_PAYMENTS'));
  await press(`${t('edit')} ${t('GL_ROLE_PAYMENT_BANK')}`);
  expect(await canSave()).toBe(false);
  await choose(t('COA_COL_SUB_LEDGER'), /^حساب پشتیبان/);
  backend.failNext({
    path: `/coa/default-account-mappings/${coffee}/${fyId}`,
    status: 400,
    body: { success: false, message: 'SERVER_FAULT' },
  });
  await press(t('SAVE'));
  await told('SERVER_FAULT');
  await waitFor(async () => expect(await canSave()).toBe(true));
  await press(t('SAVE'));
  await told('COA_POSTING_DEFAULT_SAVED');
  expect(lastMapping()).toEqual({
    PAYMENT_BANK: {
      ...{ generalType: '1', subsidiaryType: '1000', detailedType: '1100', accountSlug: '1102' },
      accountSlug2: expect.stringMatching(/^\d+$/),
    },
  });
  await screen.findByText(/حساب پشتیبان — /);

  // Each document brings its own cheque.
  await press(`${t('edit')} ${t('GL_ROLE_PAYMENT_CHECK')}`);
  expect(screen.queryByText(t('COA_COL_SUB_LEDGER'))).toBeNull();
  expect(await canSave()).toBe(true);
});

test('an account of cheques asks for one of them where no document brings it', async () => {
  openTab();
  await press(t('GL_GROUP_DEFAULTS'));
  await press(`${t('edit')} ${t('GL_ROLE_DEFAULT_INCOME_TO')}`);
  await choose(t('DETAILED_TYPE_LEVEL'), /\(1200\)$/);
  await choose(t('ACCOUNT_SLUG_LEVEL'), /\(1202\)$/);
  await press(new RegExp(`^${t('COA_COL_SUB_LEDGER')}`));
  expect(await canSave()).toBe(false);
  await userEvent.click((await screen.findAllByRole('option'))[0]);
  await press(t('SAVE'));
  await told('COA_POSTING_DEFAULT_SAVED');
  expect(lastMapping()).toMatchObject({ DEFAULT_INCOME_TO: { accountSlug: '1202', accountSlug2: expect.any(String) } });
});

test('money in all its forms is chosen as far as the detailed type', async () => {
  openTab();
  await press(t('GL_GROUP_PAYMENTS'));
  await press(`${t('edit')} ${t('GL_ROLE_CASH_AND_CASH_EQUIVALENTS')}`);
  await choose(t('GENERAL_TYPE_LEVEL'), /\(5\)$/);
  expect(await canSave()).toBe(false);
  await choose(t('SUBSIDIARY_TYPE_LEVEL'), /\(9000\)$/);
  await choose(t('DETAILED_TYPE_LEVEL'), /\(9100\)$/);
  await press(t('SAVE'));
  await told('COA_POSTING_DEFAULT_SAVED');
  expect(lastMapping()).toEqual({ CASH_AND_CASH_EQUIVALENTS: { ...rent, accountSlug: '9101' } });
});

test('a role whose account is gone blocks until it has another one', async () => {
  await updateDefaultAccountMappings(coffee, fyId, { DEFAULT_EXPENSE_TO: rent });
  await deleteCoAItem(coffee, fyId, '5', '9000', '9100', '9107');
  backend.failNext({ path: `/coa/posting-defaults-health/${coffee}/${fyId}`, status: 500, times: 2 });
  openTab();
  await press(t('RETRY'));
  await screen.findByText(t('RED_ACCOUNTS_MISSING'));
  await screen.findByText('1 / 4');
  await press(`${t('edit')} ${t('GL_ROLE_DEFAULT_EXPENSE_TO')}`);
  expect(await canSave()).toBe(false);
  await choose(t('ACCOUNT_SLUG_LEVEL'), /\(9101\)$/);
  await press(t('SAVE'));
  await waitFor(() => expect(screen.queryByText(t('RED_ACCOUNTS_MISSING'))).toBeNull());
});

test('records are told apart by all that is known of them, and a stored one never gets lost', () => {
  const bank = { accountName: 'Main', bankName: 'Central', accountNumber: '0101', accCode: 7 };
  expect(formatBankLabel(bank)).toBe('Main — Central — 0101');
  expect(formatBankLabel({ accCode: 7 })).toBe('7');
  const known = [{ value: '7', label: 'Main' }];
  expect(mergeOrphan(known, ' 9 ')).toEqual([{ value: '9', label: '9' }, ...known]);
  expect([mergeOrphan(known, '7'), mergeOrphan(known, ' ')]).toEqual([known, known]);
});
