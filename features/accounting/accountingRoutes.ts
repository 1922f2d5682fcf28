import type { FinancialYear } from '@/core/stores/types';
import { comingSoon } from '@/ui/pages/comingSoon';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import type { SelectedLevel } from './shared/coaTree';

/** Chart of accounts and financial years, in the stack of the books. */
export type AccountingRoutes = {
  CoATabNavigator: undefined;
  CreateCoAFirstScreen: { selectedFY: Pick<FinancialYear, '_id'> };
  EditCoAFirstScreen: { selectedLevel: SelectedLevel; fyId: string };
  CreateCoASecondScreen: { apiSlug: string; fyId: string };
  EditCoASecondScreen: { selectedLevel: SelectedLevel; fyId: string };
  CreateCoAThirdScreen: { apiSlug: string; fyId: string };
  EditCoAThirdScreen: { selectedLevel: SelectedLevel; fyId: string };
  CreateCoAFourthScreen: { apiSlug: string; fyId: string };
  EditCoAFourthScreen: { selectedLevel: SelectedLevel; fyId: string };
  FinancialYearsScreen: undefined;
  CreateFinancialYearsScreen: undefined;
};

export const accountingScreens: Screens<AccountingRoutes> = {
  CoATabNavigator: lazyScreen(() => import('./chart/CoATabNavigator'), 'CHART_OF_ACCOUNTS'),
  CreateCoAFirstScreen: comingSoon,
  EditCoAFirstScreen: comingSoon,
  CreateCoASecondScreen: comingSoon,
  EditCoASecondScreen: comingSoon,
  CreateCoAThirdScreen: comingSoon,
  EditCoAThirdScreen: comingSoon,
  CreateCoAFourthScreen: comingSoon,
  EditCoAFourthScreen: comingSoon,
  FinancialYearsScreen: lazyScreen(() => import('./years/FinancialYearsScreen'), 'FINANCIAL_YEARS'),
  CreateFinancialYearsScreen: lazyScreen(() => import('./years/CreateFinancialYearsScreen'), 'CREATE_FINANCIAL_YEAR'),
};
