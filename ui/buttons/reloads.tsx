import { createContext, useContext, useLayoutEffect, useState, type ReactNode } from 'react';
import { observable, runInAction, type ObservableSet } from 'mobx';
import { useLatestCallback } from '@/core/useLatestCallback';

/** What can be loaded again on a page: lists, as a rule one. */
interface Reload {
  refreshing: boolean;
  onRefresh: () => void;
}

const Reloads = createContext<ObservableSet<Reload> | undefined>(undefined);

/**
 * Around a page or a sheet with its header. In browsers, where nothing can be pulled down, the header has the button
 * that loads again what the lists in it hand up.
 */
export function ReloadScope({ children }: { children: ReactNode }) {
  const [reloads] = useState(() => observable.set<Reload>([], { deep: false }));
  return <Reloads value={reloads}>{children}</Reloads>;
}

/** Around a tab. The header's button reloads only the tab in view. */
export function ReloadsOfTab({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const reloads = useContext(Reloads);
  return <Reloads value={isActive ? reloads : undefined}>{children}</Reloads>;
}

export function useHandUpReload(refreshing: boolean, onRefresh?: () => void): void {
  const reloads = useContext(Reloads);
  const refresh = useLatestCallback(() => onRefresh?.());
  useLayoutEffect(() => {
    const reload = { refreshing, onRefresh: refresh };
    runInAction(() => reloads?.add(reload));
    return () => {
      runInAction(() => reloads?.delete(reload));
    };
  }, [reloads, refreshing, refresh]);
}

/** For the header, an observer; nothing where there is nothing to reload. */
export function useReloads(): Reload | undefined {
  const reloads = [...(useContext(Reloads) ?? [])];
  if (reloads.length === 0) return undefined;
  return {
    refreshing: reloads.some(({ refreshing }) => refreshing),
    onRefresh: () => reloads.forEach(({ onRefresh }) => onRefresh()),
  };
}
