/*
 * Joins the kit's list to the collapsible tabs by making `CollapsibleScrollView` its scroller.
 */
import type { ScrollViewProps } from 'react-native';
import { List, type ListProps } from '@/ui/lists/List';
import { CollapsibleScrollView } from './CollapsibleScrollView';

/**
 * Kept outside the component so that its identity stays the same between renders.
 */
const renderScrollComponent = (props: ScrollViewProps) => <CollapsibleScrollView {...props} />;

/** The list of a tab in a `CollapsibleTabView`. */
export function CollapsibleFlatList<Item>(props: ListProps<Item>) {
  // Comes after the spread, so it wins over a caller's own `renderScrollComponent`.
  return <List {...props} renderScrollComponent={renderScrollComponent} />;
}
