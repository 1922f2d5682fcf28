import { useEffect, type RefObject } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { hashKey, partialMatchKey, useQueryClient, type QueryKey } from '@tanstack/react-query';
import type { FlatList } from 'react-native';
import { useLatestCallback } from '@/core/useLatestCallback';

const SETTLING_MS = 150;

/** All rows that the user has had before them of each list, and how new the last of them were. */
const shown = new Map<string, { ids: Set<string>; at: number }>();

interface NewRowInSightProps<T> {
  list: RefObject<FlatList<T> | null>;
  queryKey: QueryKey;
  rows: ArrayLike<T>;
  idOf: (row: T, index: number) => string;
}

/**
 * Scrolls a list to the row that the user has added since they last saw it: it may be the last one. Pickers are closed
 * meanwhile, so this is remembered outside of the list.
 */
export function NewRowInSight<T>({ list, queryKey, rows, idOf }: NewRowInSightProps<T>) {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const findNew = useLatestCallback((present: ArrayLike<T>) => {
    const name = hashKey(queryKey);
    const ids = Array.from(present, idOf);
    const before = shown.get(name);
    const hasChanged = client
      .getMutationCache()
      .getAll()
      .some(({ options: { mutationKey }, state: { submittedAt } }) => {
        const isOfList = mutationKey && partialMatchKey(queryKey, mutationKey);
        return isOfList && before && submittedAt > before.at;
      });
    const remember = () =>
      shown.set(name, {
        ids: new Set([...(before?.ids ?? []), ...ids]),
        at: client.getQueryState(queryKey)?.dataUpdatedAt ?? 0,
      });
    return { index: hasChanged ? ids.findIndex((id) => !before?.ids.has(id)) : -1, remember };
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    const { index, remember } = findNew(rows);
    if (index < 0) {
      remember();
      return undefined;
    }
    const timer = setTimeout(() => {
      list.current?.scrollToIndex({ index, viewPosition: 0.5 });
      remember();
    }, SETTLING_MS);
    return () => clearTimeout(timer);
  }, [findNew, isFocused, list, rows]);
  return null;
}
