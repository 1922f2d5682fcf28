import { useEffect, useRef } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { usePagedList } from './usePagedList';

/**
 * What `List` needs to show only the rows of a paged list that pass a test which the server can't make. A list asks for
 * its next page only after it has grown, so this loads further pages until one has a fitting row. `question` names the
 * test.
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
  // Only after the last page is it certain that no row fits.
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
