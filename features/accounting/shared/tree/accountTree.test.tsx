/*
 * Checks the account tree from its search up to the window that chooses an account. The search
 * function is tested directly on a small chart; the tree and the window are rendered and used by
 * clicks and typing. What is in sight is read from the accessible labels of the rows, which begin
 * with the code and " - ", so a change to that label in the row breaks these tests.
 */
import { useState } from 'react';
import { render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { QueryClientProvider } from '@tanstack/react-query';
import type { CoaNode } from '@/api/chartOfAccounts';
import { appQueryClient } from '@/core/queryClient';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { AccountSearchInput } from './AccountSearchInput';
import { AccountTree } from './AccountTree';
import { searchNestedObjects } from './searchNestedObjects';
import { SelectAccountModal } from './SelectAccountModal';

/**
 * `children` is spread last, so it can replace a default such as `debitCredit` as well as add a
 * list of children.
 */
const node = (slug: string, name: string, children?: Partial<CoaNode>): CoaNode => ({
  _id: `id-${slug}`,
  slug,
  name,
  debitCredit: 'DEBIT',
  ...children,
});
/**
 * Has one branch down to the accounts, a detailed type without accounts (1200) and a general type
 * without children (2), so that full and empty lists are both met.
 */
const chart = [
  node('1', 'COA_ASSETS', {
    subsidiaryTypes: [
      node('1000', 'جاری', {
        detailedTypes: [
          node('1100', 'نقد', { accountSlugs: [node('1101', 'صندوق ۲'), node('1102', 'Bank Mellat')] }),
          node('1200', 'خالی', { accountSlugs: [] }),
        ],
      }),
    ],
  }),
  node('2', 'بدهی', { subsidiaryTypes: [] }),
];

/** The rows in sight, by their codes. */
const rows = () =>
  screen
    .queryAllByRole('button')
    .flatMap((button) => /^(\d+) - /.exec(button.getAttribute('aria-label') ?? '')?.[1] ?? []);

// A hit on a branch keeps all below it, while a hit on an account keeps just its parents: "1101"
// drops its neighbour 1102. The names also match across Persian and Latin digits and across upper
// and lower case.
test.each<[term: string, found: string[]]>([
  ['', ['1', '1000', '1100', '1101', '1102', '1200', '2']],
  ['دارایی', ['1', '1000', '1100', '1101', '1102', '1200']],
  ['1101', ['1', '1000', '1100', '1101']],
  ['صندوق 2', ['1', '1000', '1100', '1101']],
  ['MELLAT', ['1', '1000', '1100', '1102']],
  ['كدام', []],
])('a search for "%s" keeps what has it and the way there', (term, found) => {
  // Lists each parent before its children, the order in which the tree shows them.
  const codesOf = (nodes: readonly CoaNode[]): string[] =>
    nodes.flatMap((one) => [one.slug, ...codesOf(one.subsidiaryTypes ?? one.detailedTypes ?? one.accountSlugs ?? [])]);
  expect(codesOf(searchNestedObjects(chart, term))).toEqual(found);
});

test('branches open and close, and go back to the usual when they come back into sight', async () => {
  const handleSelect = jest.fn();
  const onPressActions = jest.fn();
  function Tree() {
    const [searchTerm, setSearchTerm] = useState('');
    return (
      <LanguageContext value={testLanguage}>
        <AccountSearchInput searchTerm={searchTerm} setSearchTerm={setSearchTerm} />
        <AccountTree
          generalTypes={chart}
          searchTerm={searchTerm}
          handleSelect={handleSelect}
          onPressActions={onPressActions}
        />
      </LanguageContext>
    );
  }
  render(<Tree />);
  // The anchor and the " - " keep code 1 from matching 1000, and leave out the menu buttons, whose
  // labels start with other words.
  const press = (code: string) => userEvent.click(screen.getByRole('button', { name: new RegExp(`^${code} - `) }));
  const search = screen.getByRole('textbox');
  const closed = ['1', '1000', '1100', '1200', '2'];
  expect(rows()).toEqual(closed);

  await press('1200');
  expect(screen.getByText(`- ${t('EMPTY')}`)).toBeTruthy();
  await press('1100');
  // Closing the top branch takes 1100 and 1200 out of sight, and the tree then forgets that they
  // were opened. Opened again, the branch shows both closed.
  await press('1');
  expect(rows()).toEqual(['1', '2']);
  await press('1');
  expect(rows()).toEqual(closed);

  // The Persian digit reaches the search as "1". That is in the code of the first general type,
  // which stays whole, and a term opens the detailed types.
  await userEvent.type(search, '۱');
  expect(search).toHaveProperty('value', '1');
  expect(rows()).toEqual(['1', '1000', '1100', '1101', '1102', '1200']);
  await press('1100');
  expect(rows()).toEqual(['1', '1000', '1100', '1200']);
  // The term is now "11", so the closing of 1100, remembered for "1", no longer counts. 1200 goes,
  // as "11" is in neither its code nor its name.
  await userEvent.type(search, '۱');
  expect(rows()).toEqual(['1', '1000', '1100', '1101', '1102']);
  await press('1101');
  expect(handleSelect.mock.calls).toEqual([['1/1000/1100/1101', expect.objectContaining({ name: 'صندوق ۲' })]]);
  await userEvent.clear(search);
  expect(rows()).toEqual(closed);

  await userEvent.click(screen.getByRole('button', { name: `${t('moreActions')}, 1200 - خالی` }));
  expect(onPressActions.mock.calls).toEqual([[expect.objectContaining({ _id: 'id-1200', apiSlug: '1/1000/1200' })]]);
});

describe('choosing what an expense was spent on', () => {
  const backend = testBackend();

  test('a chart that can’t be had is asked for again, and shows the expenses alone', async () => {
    await signIn('maryam@pelora.example', 'business-toranj');
    const handleAccountSelect = jest.fn();
    // The first request for the chart fails, which must give one toast and a button to try again.
    backend.failNext({ path: '/coa/json/:companyId/:yearId', status: 400 });
    render(
      <QueryClientProvider client={appQueryClient}>
        <LanguageContext value={testLanguage}>
          <SelectAccountModal onModalClose={jest.fn()} handleAccountSelect={handleAccountSelect} />
        </LanguageContext>
      </QueryClientProvider>,
    );
    const retry = await screen.findByRole('button', { name: t('RETRY') });
    expect(toastStore.messages).toHaveLength(1);
    await userEvent.click(retry);
    // The accounts are in sight without a press, because a window for one general type starts
    // open. Four rows are enough to show that 5 comes first and is open down to its accounts.
    await waitFor(() => expect(rows().slice(0, 4)).toEqual(['5', '9000', '9100', '9101']));
    await userEvent.type(screen.getByRole('textbox'), 'اجاره');
    await userEvent.click(screen.getByRole('button', { name: /^9103 - / }));
    expect(handleAccountSelect.mock.calls).toEqual([
      ['5/9000/9100/9103', expect.objectContaining({ accountType: 'ACCOUNT', debitCredit: 'DEBIT' })],
    ]);
  });
});
