import { cloneElement, type PropsWithChildren, type ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';
import { ReloadButton } from '@/ui/buttons/ReloadButton';

/** A scroll view hands itself over to be wrapped: it is given back with a button before its content. */
export function RefreshControl({ refreshing, onRefresh, tintColor, children }: PropsWithChildren<RefreshControlProps>) {
  const scrollView = children as ReactElement<PropsWithChildren>;
  return cloneElement(
    scrollView,
    {},
    <ReloadButton refreshing={refreshing} onRefresh={onRefresh} color={tintColor as string | undefined} />,
    scrollView.props.children,
  );
}
