import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Chart of accounts and financial years, in the stack of the books. */
export type AccountingRoutes = {
  CoATabNavigator: undefined;
  CreateCoAFirstScreen: { selectedFY: object };
  EditCoAFirstScreen: { selectedLevel: object; fyId: string };
  CreateCoASecondScreen: { apiSlug: string; fyId: string };
  EditCoASecondScreen: { selectedLevel: object; fyId: string };
  CreateCoAThirdScreen: { apiSlug: string; fyId: string };
  EditCoAThirdScreen: { selectedLevel: object; fyId: string };
  CreateCoAFourthScreen: { apiSlug: string; fyId: string };
  EditCoAFourthScreen: { selectedLevel: object; fyId: string };
  FinancialYearsScreen: undefined;
  CreateFinancialYearsScreen: undefined;
};

export const accountingScreens: Screens<AccountingRoutes> = {
  CoATabNavigator: comingSoon,
  CreateCoAFirstScreen: comingSoon,
  EditCoAFirstScreen: comingSoon,
  CreateCoASecondScreen: comingSoon,
  EditCoASecondScreen: comingSoon,
  CreateCoAThirdScreen: comingSoon,
  EditCoAThirdScreen: comingSoon,
  CreateCoAFourthScreen: comingSoon,
  EditCoAFourthScreen: comingSoon,
  FinancialYearsScreen: comingSoon,
  CreateFinancialYearsScreen: comingSoon,
};
