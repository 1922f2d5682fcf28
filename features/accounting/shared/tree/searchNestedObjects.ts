import type { CoaNode } from '@/api/chartOfAccounts';
import { t } from '@/core/translations/LanguageProvider';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { childLists } from '@/features/accounting/shared/coaTree';

/** A search for blanks alone looks for them exactly; all others ignore them. */
const isIn = (text: string, term: string) => (term.trim() ? matchesSearch(text, term) : text.includes(term));

/**
 * The branches of a chart that lead to what was typed. A node whose name or code has it in it stays with everything
 * below it.
 */
export function searchNestedObjects<Node extends CoaNode>(nodes: readonly Node[], term: string): readonly Node[] {
  if (!term) return nodes;
  return nodes.flatMap((node) => {
    if (node.slug.includes(term) || isIn(t(node.name), term)) return node;
    const list = childLists.find((name) => node[name]);
    const found = list ? searchNestedObjects(node[list]!, term) : [];
    return found.length > 0 ? { ...node, [list!]: found } : [];
  });
}
