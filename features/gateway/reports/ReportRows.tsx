import { View } from 'react-native';
import { EmptyList } from '@/ui/lists/EmptyList';
import type { ListProps } from '@/ui/lists/List';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { CollapsibleFlatList } from '@/ui/tabs/CollapsibleFlatList';
import { LoadingItem } from './payments/LoadingItem';

/** The rows of a tab of the terminal's page that reports what has come in. */
export const ReportRows = <Row,>({ emptyText, ...list }: ListProps<Row> & { emptyText: string }) => (
  <CollapsibleFlatList
    onEndReachedThreshold={0.1}
    skeleton={<LoadingItem />}
    skeletonCount={2}
    contentContainerStyle={{ gap: 12, padding: 16 }}
    emptyState={
      <View style={{ alignItems: 'center' }}>
        <EmptyList imageSource={noItemsPicture()} title={emptyText} />
      </View>
    }
    {...list}
  />
);
