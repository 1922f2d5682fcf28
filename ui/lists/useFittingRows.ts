import { useEffect, useRef } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { usePagedList } from './usePagedList';

/**
 * What `List` needs to show only those rows of a paged list that pass a test which the server can't make. A list that
 * doesn't grow asks for no further page, though there may be fitting rows on it: it is loaded on as long as pages bring
 * none. `question` tells one test from the next.
 */
export function useFittingRows<Row>(
  { rows, hasNextPage, listProps }: Pick<ReturnType<typeof usePagedList<Row>>, 'rows' | 'hasNextPage' | 'listProps'>,
  fits: (row: Row) => boolean,
  question = '',
) {
  const data = rows.filter(fits);
  const shown = useRef({ question, count: 0 });
  const loadOn = useLatestCallback(() => {
    const before = shown.current.question === question ? shown.current.count : 0;
    if (rows.length > 0 && data.length <= before) listProps.onEndReached();
    shown.current = { question, count: data.length };
  });
  useEffect(loadOn, [loadOn, rows.length, question]);

  const isEmpty = data.length === 0;
  const { isLoading, hasFailed, hasMoreFailed, onRetry, onRetryMore } = listProps;
  // Nobody knows whether nothing fits before all pages are there.
  const isCutOff = isEmpty && hasMoreFailed;
  const isLookingOn = isEmpty && hasNextPage && !hasFailed && !hasMoreFailed;
  return {
    ...listProps,
    data,
    isLoading: isLoading || isLookingOn,
    hasFailed: hasFailed || isCutOff,
    onRetry: isCutOff ? onRetryMore : onRetry,
    hasMoreFailed: hasMoreFailed && !isEmpty,
  };
}
