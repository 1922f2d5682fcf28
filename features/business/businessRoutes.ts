import type { CompanyCreateBody } from '@/api/company';

/** The routes of the business stack and their parameters. */
export type BusinessStackParams = {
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
