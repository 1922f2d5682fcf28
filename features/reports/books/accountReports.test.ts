/*
 * Builds the trial balance and detail account documents from small hand-made data, parses the HTML
 * back and compares the text of its rows, head and red cells. Totals are worked out from the same
 * rows as the document and spread into the builder as its four sums, flow before remainder, so a
 * wrong order there shows up as a wrong total row. The spreadsheets come from the same data but
 * are compared as plain arrays, because they hold raw numbers instead of formatted text.
 */
import type { TafsilBalance, TrialBalanceNode } from '@/api/accountingReports';
import type { AccountSide } from '@/core/stores/types';
import { labelsOf } from '@/features/reports/documents/labels';
import { detailAccountsSheet, TAFSIL_TYPES, totalsOfAccounts } from './detailAccounts';
import { SlugReportFourColHtml, slugReportLabels, SlugReportTwoColHtml } from './SlugReportHtml';
import { TrialBalanceFourColHtml, trialBalanceLabels, TrialBalanceTwoColHtml } from './TrialBalanceHtml';
import { reportLevels, rowsOfLevel, totalsOfRows, trialBalanceSheet, updateNameProperty } from './trialBalanceRows';

/**
 * With no decimal places 1500 reads as "1,500". The detail account test raises them to one, or its
 * 0.1 and 0.7 could not be told apart from whole numbers.
 */
const look = { currencyDecimalPlaces: '0', currencyformat: ',.' };
const business = { name: 'Toranj' };
const english = { lang: 'en', dir: 'ltr' };

/**
 * Line breaks and indents of the templates collapse into single spaces, so expectations don't
 * depend on how the markup is laid out.
 */
const textOf = (element: Element) => element.textContent.replaceAll(/\s+/g, ' ').trim();
/** The table's rows, without its headings, and what is red in it. */
function read(text: string) {
  const document = new DOMParser().parseFromString(text, 'text/html');
  // Cells are joined with a bar, so an empty cell still counts: "||" is a row of three empty
  // cells.
  const rows = [...document.querySelectorAll<HTMLTableRowElement>('.amounts > tbody > tr')];
  return {
    head: textOf(document.querySelector('.head')!),
    rows: rows.map(({ cells }) => [...cells].map(textOf).join('|')),
    red: [...document.querySelectorAll('.negative')].map(textOf),
  };
}

/**
 * The balance is reckoned from the node's own side, so it falls below 0 when the other side
 * outweighs it: a DEBIT node with 0 and 250 has -250, while a DEBIT node with 0 and -100 has 100.
 */
const node = (slug: string, side: AccountSide, debit: number, credit: number, below = {}) =>
  ({
    slug,
    name: `n${slug}`,
    totalDebit: debit,
    totalCredit: credit,
    currentBalance: side === 'DEBIT' ? debit - credit : credit - debit,
    currentBalanceDebitCredit: side,
    ...below,
  }) as TrialBalanceNode;

/** An overdrawn bank account, and a VAT refund on the account of a debt. */
const generalTypes = [
  node('1', 'DEBIT', 1500, 300, {
    subsidiaryTypes: [
      node('10', 'DEBIT', 1500, 300, {
        detailedTypes: [
          node('100', 'DEBIT', 1500, 50, { accountSlugs: [node('1001', 'DEBIT', 1500, 50)] }),
          node('110', 'DEBIT', 0, 250, { accountSlugs: [node('1101', 'DEBIT', 0, 250)] }),
        ],
      }),
    ],
  }),
  node('2', 'CREDIT', 0, 1200, {
    subsidiaryTypes: [
      node('20', 'CREDIT', 0, 1200, {
        detailedTypes: [
          node('200', 'CREDIT', 0, 1200, {
            accountSlugs: [node('2001', 'CREDIT', 0, 1300), node('2002', 'DEBIT', 0, -100)],
          }),
        ],
      }),
    ],
  }),
  node('3', 'CREDIT', 0, 0, { subsidiaryTypes: [] }),
];

test('a trial balance stands at each level, and both sides of it come to the same', () => {
  // The level is used twice, to pick the rows that are summed and to tell the builder which rows
  // to print. The two must agree, or the total row would not fit the rows above it.
  const documentAt = (level: (typeof reportLevels)[number], build = TrialBalanceFourColHtml) =>
    read(
      build(
        generalTypes,
        labelsOf(...trialBalanceLabels),
        ...totalsOfRows(rowsOfLevel(generalTypes, level)),
        look,
        english,
        '',
        level,
        business,
        null,
        null,
        {
          excludeOpenningBalance: false,
          excludeClosingTemporaryBalance: false,
          excludeClosingBalance: true,
        },
      ),
    );
  const { TOTAL, INCLUDE_OPENING_BALANCE, INCLUDE_CLOSING_TEMPORARY_BALANCE, INCLUDE_CLOSING_BALANCE } = labelsOf(
    ...trialBalanceLabels,
  );
  const first = documentAt('GENERAL_TYPE_LEVEL');
  // The third type has no children, so it has a row at this level only and adds none at the levels
  // below.
  expect(first.rows).toEqual([
    '1-n1|1,500|300|1,200|0',
    '2-n2|0|1,200|0|1,200',
    '3-n3|0|0|0|0',
    `${TOTAL}|1,500|1,500|1,200|1,200`,
  ]);
  // The flags say what is excluded but the head names what is included, so the one flag that is
  // true is the one whose label is missing.
  expect(first.head).toContain(`${INCLUDE_OPENING_BALANCE}${INCLUDE_CLOSING_TEMPORARY_BALANCE}`);
  expect(first.head).not.toContain(INCLUDE_CLOSING_BALANCE);
  expect(documentAt('SUBSIDIARY_TYPE_LEVEL').rows.slice(0, 2)).toEqual([
    '10- n10|1,500|300|1,200|0',
    '20- n20|0|1,200|0|1,200',
  ]);
  const last = documentAt('ACCOUNT_SLUG_LEVEL', TrialBalanceTwoColHtml);
  // The debit side comes to 1,450 - 250 + 100 = 1,300, the same as the credit side. It does so
  // only because the overdrawn 1101 is subtracted and 2002 counts as a debit although its parent
  // stands on the credit side.
  expect(last.rows).toEqual([
    '1001- n1001|1,450|0',
    '1101- n1101|(250)|0',
    '2001- n2001|0|1,300',
    '2002- n2002|100|0',
    '||',
    `${TOTAL}|1,300|1,300`,
  ]);
  expect(last.red).toEqual(['(250)']);
  for (const level of reportLevels) {
    // The first two sums are what has moved; only the remainders are compared here. They are 1,200
    // on each side at the upper three levels and 1,300 at the level of accounts.
    const [, , debit, credit] = totalsOfRows(rowsOfLevel(generalTypes, level));
    expect(debit).toBe(credit);
  }
  // The heading row is cut off. An overdrawn balance stays -250 here, where the document prints
  // (250).
  expect(trialBalanceSheet(generalTypes, 'DETAILED_TYPE_LEVEL', false).slice(1)).toEqual([
    ['n100', 1500, 50, 1450, 0],
    ['n110', 0, 250, -250, 0],
    ['n200', 0, 1200, 0, 1200],
  ]);
  expect(trialBalanceSheet(generalTypes, 'GENERAL_TYPE_LEVEL', true)[1]).toEqual(['n1', 1200, 0]);
});

test('names are put into the words of the business without touching what was read', () => {
  // The name is a text key here, so that translating it gives something to compare, and the
  // children stay in place.
  const chart = [{ ...generalTypes[0], name: 'CASH' }];
  const [named] = updateNameProperty(chart);
  expect(named.name).toBe(labelsOf('CASH').CASH);
  // Accounts 1001 and 1101 are still found, so renaming carries the nested lists along.
  expect(rowsOfLevel([named], 'ACCOUNT_SLUG_LEVEL')).toHaveLength(2);
  expect(chart[0].name).toBe('CASH');
});

test('detail accounts are called as their register has them, and show how much is left on either side', () => {
  // The debit balance is negative on purpose: documents show it as 1,500 and total it as 3,000,
  // while the spreadsheet keeps -1500.
  const amounts = { totalDebit: 0.1, totalCredit: 0.7, balanceDebit: -1500, balanceCredit: 0 };
  // The second row lacks a last name, so as a customer it falls back to its display name. That
  // name looks like a tag, and reads back as text only if the document escapes it. Its other names
  // serve the other registers.
  const rows: TafsilBalance[] = [
    { ...amounts, _id: '1001', firstName: 'Ann', lastName: 'Lee', customerDisplayName: 'Ann & Co' },
    { ...amounts, _id: '', firstName: 'Ann', lastName: '', customerDisplayName: '<b>', accountName: 'bank', name: 'x' },
  ];
  // The gap skips the third register, CASH.
  const [people, banks, , pettyCash, cheques] = TAFSIL_TYPES;
  const documentOf = (kind: (typeof TAFSIL_TYPES)[number], build = SlugReportTwoColHtml) =>
    read(
      build(
        rows,
        labelsOf(...slugReportLabels),
        ...totalsOfAccounts(rows),
        { ...look, currencyDecimalPlaces: '1' },
        english,
        '',
        kind,
        business,
        null,
        null,
        'A<',
      ),
    );
  const { TOTAL, TAFSILI_REPORT, PEOPLE } = labelsOf(...slugReportLabels);
  const four = documentOf(people, SlugReportFourColHtml);
  expect(four.rows).toEqual(['1001|Ann Lee|0.1|0.7|1,500|0', '|<b>|0.1|0.7|1,500|0', `${TOTAL}|0.2|1.4|3,000|0`]);
  expect(four.head).toContain(`${TAFSILI_REPORT} - ${PEOPLE}`);
  expect(four.head).toContain('A<');
  expect([banks, pettyCash, cheques].map((kind) => documentOf(kind).rows[1])).toEqual([
    '|bank|1,500|0',
    '|x|1,500|0',
    '||1,500|0',
  ]);
  // An empty code becomes null, which leaves its cell without a value.
  expect(detailAccountsSheet(rows, 'customers', true).slice(1)).toEqual([
    ['1001', 'Ann Lee', -1500, 0],
    [null, '<b>', -1500, 0],
  ]);
  expect(detailAccountsSheet(rows, 'customers', false)[0]).toHaveLength(6);
});
