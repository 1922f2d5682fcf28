import type { PayTerminal } from '@/core/stores/types';
import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** What the payment service provider reports of a terminal of the business's own. */
export type GatewayReportRoutes = {
  SettledReportScreen: { selectedTerminal: PayTerminal };
  TodayReportScreen: { selectedTerminal: PayTerminal };
};

export const gatewayReportScreens: Screens<GatewayReportRoutes> = {
  SettledReportScreen: comingSoon,
  TodayReportScreen: comingSoon,
};
