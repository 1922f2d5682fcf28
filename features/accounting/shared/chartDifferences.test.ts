import type { CoaNode } from '@/api/chartOfAccounts';
import { chartDifferences } from './chartDifferences';

const node = (slug: string, facts: Partial<CoaNode> = {}): CoaNode => ({
  ...{ _id: slug, slug, name: slug, debitCredit: 'DEBIT' },
  ...facts,
});

test('the accounts of the next year may be more and have other names, but none may lack or have another side or type', () => {
  const before = [
    node('1', { subsidiaryTypes: [node('10'), node('11', { accountType: 'BANK' }), node('12')] }),
    node('7', { subsidiaryTypes: [node('70')] }),
  ];
  const next = [
    node('1', { subsidiaryTypes: [node('13'), node('11'), node('10', { name: 'x' }), node('12')] }),
    node('2', { debitCredit: 'CREDIT' }),
  ];
  const told = chartDifferences(before, next).map(({ node: { slug }, isMissing = false }) => [slug, isMissing]);
  expect(told).toEqual([
    ['11', false],
    ['7', true],
  ]);
});
