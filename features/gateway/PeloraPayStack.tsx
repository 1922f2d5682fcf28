import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type PeloraPayRoutes = {
  ConnectGatewayStep1Screen: undefined;
  ConnectGatewayStep2Screen: object | undefined;
  ConnectGatewayStep3Screen: object | undefined;
  ConnectGatewayStep4Screen: object | undefined;
  RequestSharedGatewayScreen01: undefined;
  RequestSharedGatewayScreen02: object | undefined;
  RequestSharedGatewayScreen03: object | undefined;
  RequestSharedGatewayScreen04: object | undefined;
  ShareGatewayUrlScreen: { selectedTerminal: object };
  GeneratePaymentLinkScreen01: object | undefined;
  GeneratePaymentLinkScreen02: object | undefined;
  GeneratePaymentLinkScreen03: object | undefined;
  GeneratePaymentLinkScreen04: object | undefined;
  PaymentLinkScreen01: object | undefined;
  PaymentLinkScreen02: object | undefined;
  PaymentLinkScreen03: object | undefined;
  EditPaymentLinkScreen: { linkData: object };
  LinkDetailsScreen: { linkData: object };
  SharePaymentUrlScreen: { linkData: object };
  GatewaySettingsScreen: object | undefined;
  DisabledPaymentLinksScreen: object | undefined;
  SettledReportScreen: object | undefined;
  TodayReportScreen: object | undefined;
};

/** The terminals and payment links through which customers pay. */
export default stackOf<PeloraPayRoutes>({
  ConnectGatewayStep1Screen: comingSoon,
  ConnectGatewayStep2Screen: comingSoon,
  ConnectGatewayStep3Screen: comingSoon,
  ConnectGatewayStep4Screen: comingSoon,
  RequestSharedGatewayScreen01: comingSoon,
  RequestSharedGatewayScreen02: comingSoon,
  RequestSharedGatewayScreen03: comingSoon,
  RequestSharedGatewayScreen04: comingSoon,
  ShareGatewayUrlScreen: comingSoon,
  GeneratePaymentLinkScreen01: comingSoon,
  GeneratePaymentLinkScreen02: comingSoon,
  GeneratePaymentLinkScreen03: comingSoon,
  GeneratePaymentLinkScreen04: comingSoon,
  PaymentLinkScreen01: comingSoon,
  PaymentLinkScreen02: comingSoon,
  PaymentLinkScreen03: comingSoon,
  EditPaymentLinkScreen: comingSoon,
  LinkDetailsScreen: comingSoon,
  SharePaymentUrlScreen: comingSoon,
  GatewaySettingsScreen: comingSoon,
  DisabledPaymentLinksScreen: comingSoon,
  SettledReportScreen: comingSoon,
  TodayReportScreen: comingSoon,
});
