import type { AccountLevels, CoaNode } from '@/api/chartOfAccounts';

/** A node of the chart with the path that leads to it, such as "1/1000". */
export type SelectedLevel = CoaNode & { apiSlug: string };

/** What finds a new node, whose code only the server knows. */
export interface AddedNode {
  /** Empty for a general type. */
  parentSlug: string;
  name: string;
}

/** The lists in which the nodes of the first three levels hold the next one. */
export const childLists = ['subsidiaryTypes', 'detailedTypes', 'accountSlugs'] as const;

export const childrenOf = (node: CoaNode): CoaNode[] =>
  node.subsidiaryTypes ?? node.detailedTypes ?? node.accountSlugs ?? [];

/** The codes that lead to an account, from the general type down. Lines from elsewhere may hold them as numbers. */
export const slugsOf = ({ generalType, subsidiaryType, detailedType, accountSlug }: AccountLevels): string[] =>
  [generalType, subsidiaryType, detailedType, accountSlug].map(String);

/** All accounts, each with the codes that lead to it. */
export const accountsIn = (nodes: readonly CoaNode[], above: readonly string[] = []): [CoaNode, string[]][] =>
  nodes.flatMap((node): [CoaNode, string[]][] => {
    const slugs = [...above, node.slug];
    return slugs.length === 4 ? [[node, slugs]] : accountsIn(childrenOf(node), slugs);
  });

/** The node to which these codes lead, at whichever level they end. */
export function findNode(nodes: readonly CoaNode[], slugs: readonly string[]): CoaNode | undefined {
  const [slug, ...below] = slugs;
  const node = nodes.find((one) => one.slug === slug);
  return node && below.length > 0 ? findNode(childrenOf(node), below) : node;
}
