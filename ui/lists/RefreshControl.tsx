/*
 * Gives React Native's pull-to-refresh control a background in the preferences' primary colour.
 */
import { observer } from 'mobx-react-lite';
import { RefreshControl as PullToRefresh, type RefreshControlProps } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

/** The `refreshControl` of every list and scroll view. */
export const RefreshControl = observer(function RefreshControl(props: RefreshControlProps) {
  // The spread comes last, so a caller's own `progressBackgroundColor` wins, even one passed as
  // undefined.
  return <PullToRefresh progressBackgroundColor={preferencesStore.NEWCOLORS.primary} {...props} />;
});
