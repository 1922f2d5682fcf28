import type { ReactElement } from 'react';
import { View } from 'react-native';
import { ADD_BUTTON_ROOM } from '@/ui/buttons/FloatingAddButton';
import { List, type ListProps } from './List';
import { RecordSkeleton } from './RecordSkeleton';

interface RecordListProps<Row> extends ListProps<Row> {
  /** The filters and the order that lead to these rows. */
  question: readonly unknown[];
  /** A button to add a record lies over the list. */
  hasAddButton?: boolean;
  emptyState: ReactElement;
}

/** Tells records and drafts apart: a draft of changes has the same id as its record, and both are listed. */
export const keyOfRow = ({ _id, uniqueId }: { _id?: string; uniqueId?: string | number }) => String(uniqueId ?? _id);

/** The list that a screen is about: the records that fit its filters, page by page, with drafts above them. */
export function RecordList<Row>({
  question,
  hasAddButton,
  isLoading,
  isLoadingMore,
  emptyState,
  ...props
}: RecordListProps<Row>) {
  return (
    <List
      // With other filters or another order the list starts at its top.
      key={JSON.stringify(question)}
      isLoading={isLoading}
      isLoadingMore={isLoadingMore || (isLoading && Boolean(props.data?.length))}
      // A page fills less than two screens, so the next one is loaded early.
      onEndReachedThreshold={1}
      scrollEventThrottle={16}
      skeleton={<RecordSkeleton />}
      contentContainerStyle={{
        flexGrow: 1,
        gap: 12,
        paddingHorizontal: 16,
        paddingTop: 8,
        paddingBottom: hasAddButton ? ADD_BUTTON_ROOM : 16,
      }}
      emptyState={<View style={{ alignItems: 'center', paddingTop: 8 }}>{emptyState}</View>}
      {...props}
    />
  );
}
