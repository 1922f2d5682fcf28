import type { PayTerminal } from '@/core/stores/types';
import type { Screens } from '@/ui/pages/stackOf';
import SettledReportScreen from './provider/SettledReportScreen';
import TodayReportScreen from './provider/TodayReportScreen';

/** What the payment service provider reports of a terminal of the business's own. */
export type GatewayReportRoutes = {
  SettledReportScreen: { selectedTerminal: PayTerminal };
  TodayReportScreen: { selectedTerminal: PayTerminal };
};

export const gatewayReportScreens: Screens<GatewayReportRoutes> = {
  SettledReportScreen,
  TodayReportScreen,
};
