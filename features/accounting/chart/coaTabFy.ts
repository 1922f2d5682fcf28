import { createContext, useContext } from 'react';
import { businessStore } from '@/core/stores/business';
import type { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';

/** The financial year that the tabs of the chart of accounts share. It is theirs alone: the app goes on in its own. */
type CoaTabFy = Pick<ReturnType<typeof useScreenYear>, 'selectedFY' | 'setSelectedFY'> &
  Partial<ReturnType<typeof useScreenYear>>;

export const CoaTabFyContext = createContext<CoaTabFy | null>(null);

export function useCoaTabFy() {
  const year = useContext(CoaTabFyContext);
  if (!year) throw new Error('useCoaTabFy must be used within CoATabNavigator');
  return year;
}

/** The id of the tabs' year, empty without any. Call it inside an observer. */
export function useTabYearId(): string {
  const { selectedFY } = useCoaTabFy();
  const { selectedFYId, financialYears } = businessStore;
  return selectedFY?._id || selectedFYId || (financialYears.find((year) => year.default)?._id ?? '');
}
