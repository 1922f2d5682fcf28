import type { CoaNode } from '@/api/chartOfAccounts';
import { chartDifferences } from './chartDifferences';

const node = (slug: string, facts: Partial<CoaNode> = {}): CoaNode => ({
  ...{ _id: slug, slug, name: slug, debitCredit: 'DEBIT' },
  ...facts,
});

test('two charts differ in what one of them lacks, in sides and in types, and not in names', () => {
  const one = [
    node('1', { subsidiaryTypes: [node('10'), node('11', { accountType: 'BANK' }), node('12')] }),
    node('7', { subsidiaryTypes: [node('70')] }),
  ];
  const other = [
    node('1', { subsidiaryTypes: [node('13'), node('11'), node('10', { name: 'x' }), node('12')] }),
    node('2', { debitCredit: 'CREDIT' }),
  ];
  const told = chartDifferences(one, other).map(({ node: { slug }, isOnlyIn = 'both' }) => `${slug} ${isOnlyIn}`);
  expect(told).toEqual(['11 both', '13 other', '7 one', '2 other']);
  expect(chartDifferences(one, one)).toEqual([]);
});
