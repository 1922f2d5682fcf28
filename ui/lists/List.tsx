import { useCallback, useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import type { QueryKey } from '@tanstack/react-query';
import {
  FlatList,
  InteractionManager,
  Platform,
  StyleSheet,
  View,
  type FlatListProps,
  type ViewStyle,
} from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { Loading } from '@/ui/waiting/Loading';
import { EmptyList } from './EmptyList';
import { ListCell } from './ListCell';
import { LoadFailed } from './LoadFailed';
import { NewRowInSight } from './NewRowInSight';
import { RefreshControl } from './RefreshControl';
import { RetryRow } from './RetryRow';

export interface ListProps<T> extends Omit<FlatListProps<T>, 'refreshing' | 'onRefresh'> {
  ref?: Ref<FlatList<T>>;
  /** The first page is under way and there is nothing to show yet. */
  isLoading?: boolean;
  /** Holds a row's place while the rows are on their way; a sign for waiting when left out. */
  skeleton?: ReactElement;
  skeletonCount?: number;
  /** The load failed: offers `onRetry`, above the rows of an earlier load if there are any. */
  hasFailed?: boolean;
  /** Why, as a text key or a text of the server. */
  failure?: string;
  onRetry?: () => void;
  /** A further page is under way. */
  isLoadingMore?: boolean;
  /** A further page failed: offers `onRetryMore` at the end, and the end of the list doesn't ask again. */
  hasMoreFailed?: boolean;
  onRetryMore?: () => void;
  /** What an empty list says; a ready text when left out. */
  emptyState?: ReactElement;
  /** Reloading, by a pull on the phone and by a button in browsers. */
  refreshing?: boolean;
  onRefresh?: () => void;
  /** The key of the rows, for a list that scrolls to what the user has added: one that isn't simply begun anew. */
  newRowsOf?: QueryKey;
}

const SETTLING_MS = 150;

const underNotice = (notice: ReactElement, Header: FlatListProps<unknown>['ListHeaderComponent']) => (
  <>
    {notice}
    {typeof Header === 'function' ? <Header /> : (Header as ReactElement | undefined)}
  </>
);

// A list draws further rows once nothing else runs. By itself a browser tells so only seconds after a finger or a wheel
// has scrolled, and the list would stay blank that long.
if (Platform.OS === 'web') InteractionManager.setDeadline(16);

/** Rows of the server, however many: only those near the screen exist. */
export function List<T>({
  isLoading,
  skeleton,
  skeletonCount = 5,
  hasFailed,
  failure,
  onRetry,
  isLoadingMore,
  hasMoreFailed,
  onRetryMore,
  emptyState,
  refreshing = false,
  onRefresh,
  onEndReached,
  onViewableItemsChanged,
  contentContainerStyle,
  newRowsOf,
  ref,
  ...props
}: ListProps<T>) {
  const list = useRef<FlatList<T>>(null);
  useImperativeHandle(ref, () => list.current!);
  // A row must hold the gap after it: the list reckons with rows that lie side by side, and jumps otherwise.
  const { gap, ...contentStyle } = (StyleSheet.flatten(contentContainerStyle) ?? {}) as ViewStyle & { gap?: number };
  const Gap = useCallback(() => <View style={{ height: gap }} />, [gap]);
  // The list needs the same function for its whole life, while the handler may change.
  const tellInSight = useLatestCallback((seen: Parameters<NonNullable<typeof onViewableItemsChanged>>[0]) =>
    onViewableItemsChanged?.(seen),
  );
  const placeholder = () => {
    if (isLoading && skeleton) {
      return (
        <View accessibilityRole="progressbar" accessibilityLabel={t('LOADING')} aria-busy style={{ gap: 12 }}>
          {Array.from({ length: skeletonCount }, (_, place) => (
            <View key={place}>{skeleton}</View>
          ))}
        </View>
      );
    }
    if (isLoading) return <Loading />;
    if (hasFailed) {
      const isInset = Boolean(contentStyle.paddingHorizontal ?? contentStyle.padding);
      return <LoadFailed isInset={isInset} failure={failure} onRetry={onRetry} />;
    }
    return emptyState ?? <EmptyList title={t('nothingToShow')} />;
  };
  const footer = () => {
    if (isLoadingMore) return <Loading small />;
    return hasMoreFailed ? <RetryRow text={t('MORE_NOT_LOADED')} onRetry={onRetryMore} /> : null;
  };
  const notice =
    hasFailed && props.data?.length ? <RetryRow text={t('LIST_NOT_RENEWED')} onRetry={onRetry} /> : undefined;
  // Where something else scrolls the rows, it has the place above them.
  const isNoticeInside = notice && props.renderScrollComponent;
  return (
    <>
      {isNoticeInside ? null : notice}
      {newRowsOf && props.data && props.keyExtractor ? (
        <NewRowInSight list={list} queryKey={newRowsOf} rows={props.data} idOf={props.keyExtractor} />
      ) : null}
      <FlatList
        ref={list}
        windowSize={5}
        initialNumToRender={10}
        maxToRenderPerBatch={2}
        updateCellsBatchingPeriod={16}
        removeClippedSubviews={Platform.OS === 'android'}
        onEndReachedThreshold={0.5}
        // A list that waits for its first rows is short, but not at its end.
        onEndReached={hasMoreFailed || isLoading ? undefined : onEndReached}
        onViewableItemsChanged={tellInSight}
        // A row that isn't drawn yet: goes to where it ought to be, and then to itself.
        onScrollToIndexFailed={({ index, averageItemLength }) => {
          list.current?.scrollToOffset({ offset: index * averageItemLength });
          setTimeout(() => list.current?.scrollToIndex({ index, viewOffset: 16 }), SETTLING_MS);
        }}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={placeholder()}
        ListFooterComponent={footer()}
        CellRendererComponent={ListCell}
        ItemSeparatorComponent={gap ? Gap : undefined}
        ListHeaderComponentStyle={{ paddingBottom: gap }}
        contentContainerStyle={contentStyle}
        refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        {...props}
        {...(isNoticeInside && { ListHeaderComponent: underNotice(notice, props.ListHeaderComponent) })}
      />
    </>
  );
}
