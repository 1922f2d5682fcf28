import { execFileSync } from 'node:child_process';
import { touchedTests } from './touchedTests';

const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard'], { encoding: 'utf8' }).trim().split('\n');
const choose = (file: string, diff = '') => touchedTests(files, [file], () => diff);

const people = 'features/customers/form/clientForm.test.tsx';
const invoices = 'features/invoices/editor/invoiceEditor.test.tsx';
const tasks = 'features/tasks/shared/useTask.test.tsx';
const ledger = 'local-backend/documents/invoices.test.ts';

test.each([
  // The invoice editor can add people too, but the form has tests of its own.
  [
    'features/customers/form/toCustomerBody.ts',
    [people, 'e2e/customers.journey.ts'],
    [invoices, 'e2e/invoices.journey.ts'],
  ],
  [
    'local-backend/customers/customerRoutes.ts',
    [people, 'e2e/customers.journey.ts'],
    [tasks, 'e2e/invoices.journey.ts'],
  ],
  ['features/documents/editor/DocumentEditor.tsx', [invoices, 'e2e/invoices.journey.ts'], [people, ledger]],
  ['features/figures/documentFigures.ts', [invoices, ledger], [tasks, 'e2e/invoices.journey.ts']],
  // No file imports these.
  ['testing/jestSetup.ts', [people, invoices, ledger, 'e2e/customers.journey.ts'], []],
  ['local-backend/sample/customers.ts', [people, invoices, ledger, 'e2e/customers.journey.ts'], []],
])('a change in %s', (file, noticing, others) => {
  const chosen = choose(file);
  expect(chosen).toEqual(expect.arrayContaining(noticing));
  expect(chosen.filter((test) => others.includes(test))).toEqual([]);
});

test('a changed text is noticed where its old or new words are looked for, and code beside the texts by everybody', () => {
  const keys = 'core/translations/keyOfText.test.ts';
  const [before, after] = [
    "-  OFFLINE: { en: 'On site', fa: 'حضوری' },\n",
    "+  OFFLINE: { en: 'On site', fa: 'در محل' },\n",
  ];
  expect(choose('core/texts/items.ts', before + after)).toContain(keys);
  expect(choose('core/texts/items.ts', before + after)).not.toContain(people);
  expect(choose('core/texts/items.ts', `${after}+export const itemsTexts = {`)).toContain(people);
});
