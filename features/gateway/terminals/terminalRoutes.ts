import type { PayTerminal } from '@/core/stores/types';
import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';
import GatewaySettingsScreen from './settings/GatewaySettingsScreen';
import ShareGatewayUrlScreen from './settings/ShareGatewayUrlScreen';

/** How the payment service provider knows a terminal that the business has already. */
interface MerchantAccount {
  merchantCode: string;
  /** Exists in these parameters alone, and goes with them. */
  merchantSecret: string;
}

interface PaymentPage {
  identity: string;
  title: string;
  description: string;
}

/** Terminals and their settings. Each step of the two wizards hands on what it was given, and its own fields. */
export type TerminalRoutes = {
  ConnectGatewayStep1Screen: undefined;
  ConnectGatewayStep2Screen: MerchantAccount;
  ConnectGatewayStep3Screen: MerchantAccount & Pick<PaymentPage, 'identity'>;
  ConnectGatewayStep4Screen: MerchantAccount & PaymentPage;
  /** In spite of its name, the number of the deposit that gets the money. */
  RequestSharedGatewayScreen01: { settlementIBAN: string };
  RequestSharedGatewayScreen02: TerminalRoutes['RequestSharedGatewayScreen01'];
  RequestSharedGatewayScreen03: TerminalRoutes['RequestSharedGatewayScreen01'] & Pick<PaymentPage, 'identity'>;
  RequestSharedGatewayScreen04: TerminalRoutes['RequestSharedGatewayScreen01'] & PaymentPage;
  ShareGatewayUrlScreen: { selectedTerminal: PayTerminal };
  GatewaySettingsScreen: undefined;
};

export const terminalScreens: Screens<TerminalRoutes> = {
  ConnectGatewayStep1Screen: comingSoon,
  ConnectGatewayStep2Screen: comingSoon,
  ConnectGatewayStep3Screen: comingSoon,
  ConnectGatewayStep4Screen: comingSoon,
  RequestSharedGatewayScreen01: comingSoon,
  RequestSharedGatewayScreen02: comingSoon,
  RequestSharedGatewayScreen03: comingSoon,
  RequestSharedGatewayScreen04: comingSoon,
  ShareGatewayUrlScreen,
  GatewaySettingsScreen,
};
