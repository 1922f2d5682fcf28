/*
 * Maps the route names of the accounting stack to the params they take and to the components that
 * show them. The chart's screens read their params back by these types, so a changed shape here
 * has to be followed there. The components come in through dynamic imports, and the create and
 * edit routes of the chart share one component each.
 */
import type { FinancialYear } from '@/core/stores/types';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens, StackParams } from '@/ui/pages/stackOf';
import type { AddedNode, SelectedLevel } from './shared/coaTree';

export type ChartTabs = {
  /** Brings into sight what was just added. */
  CoAChartTab: { added: AddedNode } | undefined;
  CoADefaultsTab: undefined;
  CoATemplatesTab: undefined;
};

/** Chart of accounts and financial years, in the stack of the books. */
export type AccountingRoutes = {
  CoATabNavigator: StackParams<ChartTabs>;
  /**
   * A general type has no parent, so this route carries a year where the other create routes carry
   * an apiSlug. CreateNodeScreen tells the two shapes apart by whether apiSlug is present.
   */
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

/* The same for all four levels of the chart. */
const createNode = lazyScreen(() => import('./chart/CreateNodeScreen'));
const editNode = lazyScreen(() => import('./chart/EditNodeScreen'));

/**
 * The shared components get the level from the slug in their params, not from the route name.
 */
export const accountingScreens: Screens<AccountingRoutes> = {
  CoATabNavigator: lazyScreen(() => import('./chart/CoATabNavigator'), 'CHART_OF_ACCOUNTS'),
  CreateCoAFirstScreen: createNode,
  EditCoAFirstScreen: editNode,
  CreateCoASecondScreen: createNode,
  EditCoASecondScreen: editNode,
  CreateCoAThirdScreen: createNode,
  EditCoAThirdScreen: editNode,
  CreateCoAFourthScreen: createNode,
  EditCoAFourthScreen: editNode,
  FinancialYearsScreen: lazyScreen(() => import('./years/FinancialYearsScreen'), 'FINANCIAL_YEARS'),
  CreateFinancialYearsScreen: lazyScreen(() => import('./years/CreateFinancialYearsScreen'), 'CREATE_FINANCIAL_YEAR'),
};
