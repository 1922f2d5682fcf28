import { createContext, useContext } from 'react';
import type { useScreenYear } from '@/features/accounting/shared/useScreenYear';

/** The financial year that the tabs of the chart of accounts share. */
export const CoaTabFyContext = createContext<ReturnType<typeof useScreenYear> | null>(null);

export function useCoaTabFy() {
  const year = useContext(CoaTabFyContext);
  if (!year) throw new Error('useCoaTabFy must be used within CoATabNavigator');
  return year;
}
