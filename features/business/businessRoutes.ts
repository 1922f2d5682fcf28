import type { CompanyCreateBody } from '@/api/company';
import { AUTHORITIES } from '@/core/stores/authorities';
import { businessStore } from '@/core/stores/business';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import { BusinessListScreen } from './list/BusinessListScreen';

/** The pages about the user's businesses. */
export type BusinessRoutes = {
  BusinessListScreen: { shouldRefreshList?: boolean; selectedTabIndex?: number } | undefined;
  /** `isFromModal`: the way out leads to the tabs, not to the business list. */
  BusinessListAddBusinessFirstScreen: { isFromModal?: boolean } | undefined;
  BusinessListAddBusinessSecondScreen: { businessName?: string; industry?: string; isFromModal?: boolean } | undefined;
  BusinessListAddBusinessThirdScreen: { businessDetails?: CompanyCreateBody; isFromModal?: boolean } | undefined;
  /** `isOwner`: what the list knows at that moment. */
  BusinessSettingsScreen: { isOwner?: boolean } | undefined;
  BusinessInformationScreen: undefined;
  BusinessPaymentGatewaysScreen: undefined;
  BusinessActivitiesScreen: undefined;
  StaffManagementScreen: undefined;
  AddStaffScreen: undefined;
};

/** All but the ways to be paid, which another area shows. */
export const businessScreens: Screens<Omit<BusinessRoutes, 'BusinessPaymentGatewaysScreen'>> = {
  BusinessListScreen,
  BusinessListAddBusinessFirstScreen: lazyScreen(() => import('./create/BusinessListAddBusinessFirstScreen')),
  BusinessListAddBusinessSecondScreen: lazyScreen(() => import('./create/BusinessListAddBusinessSecondScreen')),
  BusinessListAddBusinessThirdScreen: lazyScreen(() => import('./create/BusinessListAddBusinessThirdScreen')),
  BusinessSettingsScreen: lazyScreen(() => import('./settings/BusinessSettingsScreen')),
  BusinessInformationScreen: lazyScreen(() => import('./information/BusinessInformationScreen')),
  BusinessActivitiesScreen: lazyScreen(() => import('./activities/BusinessActivitiesScreen')),
  StaffManagementScreen: guardedScreen(
    () => businessStore.hasAuthority(AUTHORITIES.GET_COMPANY_USER),
    lazyScreen(() => import('./team/StaffManagementScreen')),
  ),
  AddStaffScreen: guardedScreen(
    () => businessStore.hasAuthority(AUTHORITIES.CREATE_COMPANY_USER),
    lazyScreen(() => import('./team/AddStaffScreen')),
  ),
};
