import { businessStore } from '@/core/stores/business';
import { comingSoon } from '@/ui/pages/comingSoon';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** The estimates' part of the documents' stack. */
export type EstimateRoutes = {
  AddEstimateScreen: { invoiceType?: 'ESTIMATE'; shouldNavigateToItems?: boolean; estimate?: object } | undefined;
  EstimateDetailsScreen: { estimateDetails: object };
  EstimatesScreen: undefined;
};

export const estimateScreens: Screens<EstimateRoutes> = {
  AddEstimateScreen: guardedScreen(() => businessStore.hasAuthority('CREATE_ESTIMATE'), comingSoon),
  EstimateDetailsScreen: comingSoon,
  EstimatesScreen: comingSoon,
};
