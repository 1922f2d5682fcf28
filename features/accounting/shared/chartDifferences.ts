import type { CoaNode } from '@/api/chartOfAccounts';
import { childrenOf } from './coaTree';

export interface ChartDifference {
  node: CoaNode;
  /** The only chart that has the node. Left out when both have it, with another side or type. */
  isOnlyIn?: 'one' | 'other';
}

/** The differences between two charts. Below a node that only one of them has, nothing further is listed. */
export function chartDifferences(one: readonly CoaNode[], other: readonly CoaNode[]): ChartDifference[] {
  const slugs = new Set([...one, ...other].map(({ slug }) => slug));
  return [...slugs].flatMap((slug): ChartDifference[] => {
    const [first, second] = [one, other].map((nodes) => nodes.find((node) => node.slug === slug));
    if (!first || !second) return [{ node: (first ?? second)!, isOnlyIn: first ? 'one' : 'other' }];
    const isSame = first.debitCredit === second.debitCredit && first.accountType === second.accountType;
    return [...(isSame ? [] : [{ node: second }]), ...chartDifferences(childrenOf(first), childrenOf(second))];
  });
}
