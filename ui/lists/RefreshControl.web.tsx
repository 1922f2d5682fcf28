import { cloneElement, type PropsWithChildren, type ReactElement } from 'react';
import type { RefreshControlProps, ViewProps } from 'react-native';
import { useHandUpReload } from '@/ui/buttons/reloads';

/**
 * React Native wraps the scroll view in this component. Browsers can't pull to refresh: the scroll view comes back as
 * it is, and the page's header has the reload button.
 */
export function RefreshControl({ refreshing, onRefresh, children }: PropsWithChildren<RefreshControlProps>) {
  useHandUpReload(refreshing, onRefresh);
  // Focusable, so that keys can scroll lists without any buttons.
  return cloneElement(children as ReactElement<ViewProps>, { tabIndex: 0 });
}
