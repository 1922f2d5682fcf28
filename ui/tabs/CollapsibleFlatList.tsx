import { FlatList, type FlatListProps, type ScrollViewProps } from 'react-native';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { CollapsibleScrollView } from './CollapsibleScrollView';

const renderScrollComponent = (props: ScrollViewProps) => <CollapsibleScrollView {...props} />;

/** The list of a tab in a `CollapsibleTabView`. */
export function CollapsibleFlatList<Item>({ onRefresh, refreshing, ...props }: FlatListProps<Item>) {
  return (
    <FlatList
      windowSize={5}
      refreshControl={onRefresh ? <RefreshControl refreshing={Boolean(refreshing)} onRefresh={onRefresh} /> : undefined}
      {...props}
      renderScrollComponent={renderScrollComponent}
    />
  );
}
