import { createContext, useContext } from 'react';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';

interface CoaTabFy {
  selectedFY: FinancialYear | undefined;
  setSelectedFY: (year: FinancialYear) => void;
}

/** The year that all tabs of the chart of accounts show. It is theirs alone: the app goes on in its own. */
export const CoaTabFyContext = createContext<CoaTabFy | null>(null);

export function useCoaTabFy(): CoaTabFy {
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
