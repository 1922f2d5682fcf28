import { cloneElement, type PropsWithChildren, type ReactElement } from 'react';
import type { RefreshControlProps, ViewProps } from 'react-native';
import { useHandUpReload } from '@/ui/buttons/reloads';

/** A scroll view hands itself over to be wrapped: it is given back as it is, and the page's header has the button. */
export function RefreshControl({ refreshing, onRefresh, children }: PropsWithChildren<RefreshControlProps>) {
  useHandUpReload(refreshing, onRefresh);
  // Rows that only tell something can be scrolled by keys too.
  return cloneElement(children as ReactElement<ViewProps>, { tabIndex: 0 });
}
