import type { ReactElement, Ref } from 'react';
import { FlatList, Platform, View, type FlatListProps } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Loading } from '@/ui/waiting/Loading';
import { EmptyList } from './EmptyList';

interface Props<T> extends FlatListProps<T> {
  ref?: Ref<FlatList<T>>;
  /** The first page is under way and there is nothing to show yet. */
  isLoading?: boolean;
  /** The load failed and there is nothing to show: offers `onRetry`. */
  hasFailed?: boolean;
  onRetry?: () => void;
  /** A further page is under way. */
  isLoadingMore?: boolean;
  /** What an empty list says; a ready text when left out. */
  emptyState?: ReactElement;
}

/** Rows of the server, however many: only those near the screen exist. */
export function List<T>({ isLoading, hasFailed, onRetry, isLoadingMore, emptyState, ...props }: Props<T>) {
  const { t } = useTranslation();
  const placeholder = () => {
    if (hasFailed) {
      return (
        // A view, as the list gives its placeholder further properties.
        <View style={{ padding: 16, gap: 16 }}>
          <EmptyList title={t('problem')} />
          {onRetry && <SecondaryButton title={t('RETRY')} onPress={onRetry} />}
        </View>
      );
    }
    return isLoading ? <Loading /> : (emptyState ?? <EmptyList title={t('nothingToShow')} />);
  };
  return (
    <FlatList
      windowSize={5}
      initialNumToRender={10}
      maxToRenderPerBatch={4}
      updateCellsBatchingPeriod={16}
      removeClippedSubviews={Platform.OS === 'android'}
      onEndReachedThreshold={0.5}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={placeholder()}
      ListFooterComponent={isLoadingMore ? <Loading small /> : null}
      {...props}
    />
  );
}
