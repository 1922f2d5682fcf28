import type { PropsWithChildren } from 'react';
import type { RefreshControlProps } from 'react-native';
import { useHandUpReload } from '@/ui/buttons/reloads';

/** A scroll view hands itself over to be wrapped: it stays as it is, and the page's header has the button. */
export function RefreshControl({ refreshing, onRefresh, children }: PropsWithChildren<RefreshControlProps>) {
  useHandUpReload(refreshing, onRefresh);
  return children;
}
