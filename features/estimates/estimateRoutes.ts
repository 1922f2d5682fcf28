import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** The estimates' part of the documents' stack. */
export type EstimateRoutes = {
  AddEstimateScreen: { invoiceType?: 'ESTIMATE'; shouldNavigateToItems?: boolean; estimate?: object } | undefined;
  EstimateDetailsScreen: { estimateDetails: object };
  EstimatesScreen: undefined;
};

export const estimateScreens: Screens<EstimateRoutes> = {
  AddEstimateScreen: comingSoon,
  EstimateDetailsScreen: comingSoon,
  EstimatesScreen: comingSoon,
};
