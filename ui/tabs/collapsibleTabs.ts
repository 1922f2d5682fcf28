import { createContext, useContext, type ReactNode, type RefObject } from 'react';

/** What a tab's list needs to carry the shared header and tab bar above its rows. */
export interface CollapsibleTabContext {
  isActive: boolean;
  header: ReactNode;
  tabBar: ReactNode;
  headerHeight: number;
  /** The height of the whole tab view. */
  viewHeight: number;
  /** How far the list in view has been scrolled. */
  offsetRef: RefObject<number>;
}

export const CollapsibleTabContext = createContext<CollapsibleTabContext | null>(null);

export function useCollapsibleTab(): CollapsibleTabContext {
  const value = useContext(CollapsibleTabContext);
  if (!value) throw new Error('This list belongs inside a CollapsibleTabView');
  return value;
}
