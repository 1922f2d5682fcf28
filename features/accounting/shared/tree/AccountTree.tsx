import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type FlatList } from 'react-native';
import type { TrialBalanceNode } from '@/api/accountingReports';
import type { CoaNode } from '@/api/chartOfAccounts';
import { useLatestCallback } from '@/core/useLatestCallback';
import { List } from '@/ui/lists/List';
import { AccountTreeRow } from './AccountTreeRow';
import { childrenOf, type AddedNode, type SelectedLevel } from '@/features/accounting/shared/coaTree';
import { searchNestedObjects } from './searchNestedObjects';

/** With a balance, the row shows it. */
type ShownNode = CoaNode & Partial<Pick<TrialBalanceNode, 'currentBalance'>>;

interface AccountTreeProps {
  /** The general types to show, before the search. */
  generalTypes: readonly ShownNode[];
  searchTerm: string;
  /** Shows the accounts from the start; without it they wait for a press or a search. */
  startsOpen?: boolean;
  /** Says on which side each account stands. */
  showsSide?: boolean;
  /** The node that the user has just added: its branch opens, and the tree scrolls to it. */
  added?: AddedNode;
  /** Called for an account, the only thing in a chart that can be chosen. */
  handleSelect?: (apiSlug: string, account: CoaNode) => void;
  /** Opens the menu of a node of any level; without it the rows have none. */
  onPressActions?: (node: SelectedLevel) => void;
}

export interface TreeRow {
  node: ShownNode;
  apiSlug: string;
  /** From 0, the general types, to 3, the accounts. */
  level: number;
  isOpen: boolean;
  isLast: boolean;
  /** Identifies the row in `turned`. */
  state: string;
}

const detailedTypes = 2;
const SETTLING_MS = 150;

/**
 * The visible rows of a chart, each below its parent. `turned` names the rows that the user has opened or closed
 * against the default, `grownSlug` leads to the node that has got a new one.
 */
function rowsOf(
  nodes: readonly CoaNode[],
  searchTerm: string,
  turned: readonly string[],
  startsOpen: boolean,
  grownSlug?: string,
  parentSlug = '',
  level = 0,
): TreeRow[] {
  return nodes.flatMap((node, place) => {
    // With another search term the detailed types start from their default again.
    const state = level === detailedTypes && !startsOpen ? `${node._id} ${searchTerm}` : node._id;
    const apiSlug = `${parentSlug}${node.slug}`;
    const isUsuallyOpen = level < detailedTypes || startsOpen || searchTerm !== '' || apiSlug === grownSlug;
    const isOpen = level <= detailedTypes && isUsuallyOpen !== turned.includes(state);
    const row = { node, apiSlug, level, isOpen, isLast: place === nodes.length - 1, state };
    if (!isOpen) return row;
    return [row, ...rowsOf(childrenOf(node), searchTerm, turned, startsOpen, grownSlug, `${apiSlug}/`, level + 1)];
  });
}

/** A chart of accounts of which branches can be opened and closed. */
export function AccountTree({
  generalTypes,
  searchTerm,
  startsOpen = false,
  showsSide = true,
  added,
  handleSelect,
  onPressActions,
}: AccountTreeProps) {
  const select = useLatestCallback((apiSlug: string, account: CoaNode) => handleSelect?.(apiSlug, account));
  const openActions = useLatestCallback((node: SelectedLevel) => onPressActions?.(node));
  return (
    <Rows
      generalTypes={generalTypes}
      // Deferred, so that typing stays quick in a large chart.
      searchTerm={useDeferredValue(searchTerm)}
      startsOpen={startsOpen}
      showsSide={showsSide}
      added={added}
      onSelect={handleSelect && select}
      onPressActions={onPressActions && openActions}
    />
  );
}

interface RowsProps {
  generalTypes: readonly ShownNode[];
  searchTerm: string;
  startsOpen: boolean;
  showsSide: boolean;
  added?: AddedNode;
  onSelect?: (apiSlug: string, account: CoaNode) => void;
  onPressActions?: (node: SelectedLevel) => void;
}

const Rows = observer(function Rows({ generalTypes, searchTerm, startsOpen, added, ...actions }: RowsProps) {
  const [turned, setTurned] = useState<readonly string[]>([]);
  const [lastAdded, setLastAdded] = useState(added);
  if (added !== lastAdded) {
    setLastAdded(added);
    // The branch may have been closed.
    setTurned([]);
  }
  const rows = rowsOf(searchNestedObjects(generalTypes, searchTerm), searchTerm, turned, startsOpen, added?.parentSlug);
  // Rows that disappear lose what the user has changed, and come back in their default state.
  const stillTurned = turned.filter((state) => rows.some((row) => row.state === state));
  if (stillTurned.length < turned.length) setTurned(stillTurned);

  const turn = useLatestCallback((state: string) =>
    setTurned(turned.includes(state) ? turned.filter((other) => other !== state) : [...turned, state]),
  );

  const list = useRef<FlatList<TreeRow>>(null);
  const scrolledTo = useRef<AddedNode>(undefined);
  const newPlace = rows.findIndex(
    ({ node, apiSlug }) =>
      node.name === added?.name && apiSlug === [added.parentSlug, node.slug].filter(Boolean).join('/'),
  );
  useEffect(() => {
    if (newPlace < 0 || scrolledTo.current === added) return undefined;
    const timer = setTimeout(() => {
      scrolledTo.current = added;
      list.current?.scrollToIndex({ index: newPlace, viewPosition: 0.5 });
    }, SETTLING_MS);
    return () => clearTimeout(timer);
  }, [added, newPlace]);
  return (
    <List
      ref={list}
      data={rows}
      keyExtractor={({ node }) => node._id}
      renderItem={({ item }) => <AccountTreeRow {...item} {...actions} onTurn={turn} />}
      emptyState={<View />}
      style={{ flex: 1 }}
      contentContainerStyle={{ paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 }}
    />
  );
});
