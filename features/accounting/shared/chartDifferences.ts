import type { CoaNode } from '@/api/chartOfAccounts';
import { childrenOf } from './coaTree';

export interface ChartDifference {
  node: CoaNode;
  /** The chart that alone has it; without one, both have it, with another side or type. */
  isOnlyIn?: 'one' | 'other';
}

/** In what two charts differ. What lies below a node that one of them lacks is not told by itself. */
export function chartDifferences(one: readonly CoaNode[], other: readonly CoaNode[]): ChartDifference[] {
  const slugs = new Set([...one, ...other].map(({ slug }) => slug));
  return [...slugs].flatMap((slug): ChartDifference[] => {
    const [first, second] = [one, other].map((nodes) => nodes.find((node) => node.slug === slug));
    if (!first || !second) return [{ node: (first ?? second)!, isOnlyIn: first ? 'one' : 'other' }];
    const isSame = first.debitCredit === second.debitCredit && first.accountType === second.accountType;
    return [...(isSame ? [] : [{ node: second }]), ...chartDifferences(childrenOf(first), childrenOf(second))];
  });
}
