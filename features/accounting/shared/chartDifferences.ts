import type { CoaNode } from '@/api/chartOfAccounts';
import { childrenOf } from './coaTree';

export interface ChartDifference {
  node: CoaNode;
  /** The next year doesn't have it at all. */
  isMissing?: true;
}

/**
 * What keeps the balances of a year from going on in the next one: accounts that this lacks, or has with another side or
 * type. Those that only the next year has do no harm. Below a missing node, nothing further is listed.
 */
export function chartDifferences(before: readonly CoaNode[], next: readonly CoaNode[]): ChartDifference[] {
  return before.flatMap((node): ChartDifference[] => {
    const there = next.find(({ slug }) => slug === node.slug);
    if (!there) return [{ node, isMissing: true }];
    const isSame = node.debitCredit === there.debitCredit && node.accountType === there.accountType;
    return [...(isSame ? [] : [{ node: there }]), ...chartDifferences(childrenOf(node), childrenOf(there))];
  });
}
