import { stackOf } from '@/ui/pages/stackOf';
import { linkScreens, type LinkRoutes } from './links/linkRoutes';
import { gatewayReportScreens, type GatewayReportRoutes } from './reports/reportRoutes';
import { terminalScreens, type TerminalRoutes } from './terminals/terminalRoutes';

export type PeloraPayRoutes = TerminalRoutes & LinkRoutes & GatewayReportRoutes;

/** The terminals and payment links through which customers pay. */
export default stackOf<PeloraPayRoutes>({ ...terminalScreens, ...linkScreens, ...gatewayReportScreens });
