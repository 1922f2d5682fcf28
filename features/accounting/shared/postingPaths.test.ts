import type { CoaNode, PostingRole } from '@/api/chartOfAccounts';
import { isPathComplete, sortRolesByGroup } from '@/showcase/parked/functions';
import { chartOfTemplate } from '@/local-backend/books/charts';
import { filterPostingHealthForCoaPage } from './postingHealth';
import {
  getJournalReorderAnchors,
  getOpeningOwnerEquityPath,
  getOpeningRetainedEarningsPath,
  voucherPathMatches,
} from './postingPaths';
import { mergeCashEquivalentsDraft, pathDraftFromResolved } from './postingRoles';

const levels = (...slugs: string[]) => ({
  generalType: slugs[0],
  subsidiaryType: slugs[1],
  detailedType: slugs[2],
  accountSlug: slugs[3],
});
const equity = levels('3', '5000', '5100', '5101');

test('built-in accounts serve the roles that lead nowhere', () => {
  const own = levels('9', '8', '7', '6');
  expect(getOpeningOwnerEquityPath(undefined)).toEqual(equity);
  expect(getOpeningRetainedEarningsPath(null)).toEqual({ ...equity, accountSlug: '5103' });
  const resolved = { paths: { OPENING_OWNER_EQUITY: own, INVOICE_OUTPUT_VAT: { ...own, accountSlug2: '5' } } };
  expect(getOpeningRetainedEarningsPath(resolved)).toEqual({ ...own, accountSlug: '5103' });
});

test('VAT and returned goods are known on every account of their kind, wherever the roles lead', () => {
  const own = levels('9', '8', '7', '6');
  const [returned, output, input] = ['6/11000/11100/11103', '2/3000/3300/3301', '1/1000/1600/1601'].map((path) =>
    levels(...path.split('/')),
  );
  const resolved = { paths: { INVOICE_OUTPUT_VAT: own } };
  expect(getJournalReorderAnchors(resolved, chartOfTemplate().generalTypes)).toEqual({
    returnMatch: [returned, returned],
    debitEnd: [own, output],
    creditEnd: [input, input],
  });
  expect(getJournalReorderAnchors(resolved, []).debitEnd).toEqual([own, output]);
});

test('codes match as numbers too, and nothing matches no account', () => {
  const numbers = { generalType: 3, subsidiaryType: 5000, detailedType: 5100, accountSlug: 5101 };
  expect(voucherPathMatches(numbers as never, equity)).toBe(true);
  expect(voucherPathMatches({ ...equity, accountSlug: '5102' }, equity)).toBe(false);
  expect(voucherPathMatches(equity, { ...equity, generalType: '' })).toBe(false);
  expect(voucherPathMatches(null, equity)).toBe(false);
});

test('roles that nobody chooses an account for neither show nor block', () => {
  const entry = (role: PostingRole, ok: boolean) => ({ role, ok });
  const hidden = entry('SETTLEMENT_SHAPARAK_BANK', false);
  const health = (...roles: ReturnType<typeof entry>[]) => ({ postingAllowed: false, roles });
  expect(filterPostingHealthForCoaPage(health(hidden))).toEqual({ postingAllowed: true, roles: [] });
  const broken = entry('PAYMENT_BANK', false);
  expect(filterPostingHealthForCoaPage({ ...health(hidden, broken), postingAllowed: true })).toEqual(health(broken));
  expect(filterPostingHealthForCoaPage({ postingAllowed: false })).toEqual({ postingAllowed: false });
  const sorted = sortRolesByGroup([{ role: 'NEW' as PostingRole }, broken, entry('INVOICE_OUTPUT_VAT', true)]);
  expect(sorted.map(({ role }) => role)).toEqual(['INVOICE_OUTPUT_VAT', 'PAYMENT_BANK', 'NEW']);
});

test('a path is edited as texts, and money is chosen as far as its detailed type', () => {
  const node = (slug: string, more: Partial<CoaNode>): CoaNode => ({
    _id: slug,
    slug,
    name: slug,
    debitCredit: 'DEBIT',
    ...more,
  });
  const accounts = (['BANK', 'ACCOUNT', 'ACCOUNT'] as const).map((accountType, index) =>
    node(String(1101 + index), { accountType }),
  );
  const detailedTypes = [
    node('1100', { accountSlugs: accounts }),
    node('1200', { accountSlugs: accounts.slice(0, 1) }),
  ];
  const chart = [node('1', { subsidiaryTypes: [node('1000', { detailedTypes })] })];

  const draftOf = (slug: string, coaJson?: CoaNode[]) =>
    pathDraftFromResolved({ ...levels('1', '1000', '1100', slug), accountSlug2: 7 }, coaJson).accountSlug2;
  expect([draftOf('1101', chart), draftOf('1102', chart), draftOf('1102')]).toEqual(['7', '', '7']);
  const nothing = pathDraftFromResolved(undefined);
  expect(nothing).toEqual({ ...levels('', '', '', ''), accountSlug2: '' });
  expect([isPathComplete(equity), isPathComplete({ ...equity, accountSlug: '', accountSlug2: '7' })]).toEqual([
    true,
    false,
  ]);

  const money = (detailedType: string) =>
    mergeCashEquivalentsDraft(chart, { ...levels('1', '1000', detailedType, ''), accountSlug2: '7' });
  expect(money('1100')).toEqual({ ...levels('1', '1000', '1100', '1102'), accountSlug2: '' });
  expect([money('1200'), money('')]).toEqual([null, null]);
});
