import { businessStore } from '@/core/stores/business';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { stackOf } from '@/ui/pages/stackOf';
import { linkScreens, type LinkRoutes } from './links/linkRoutes';
import { gatewayReportScreens, type GatewayReportRoutes } from './reports/reportRoutes';
import { terminalScreens, type TerminalRoutes } from './terminals/terminalRoutes';

export type PeloraPayRoutes = TerminalRoutes & LinkRoutes & GatewayReportRoutes;

/** The terminals and payment links through which customers pay. */
export default guardedScreen(
  () => businessStore.mayKeepBooks,
  stackOf<PeloraPayRoutes>({ ...terminalScreens, ...linkScreens, ...gatewayReportScreens }),
);
