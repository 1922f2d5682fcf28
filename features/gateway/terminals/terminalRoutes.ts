import type { PayTerminal } from '@/core/stores/types';
import type { Screens } from '@/ui/pages/stackOf';
import {
  ConnectGatewayStep1Screen,
  ConnectGatewayStep2Screen,
  ConnectGatewayStep3Screen,
  ConnectGatewayStep4Screen,
} from './create/ConnectGatewayScreens';
import {
  RequestSharedGatewayScreen01,
  RequestSharedGatewayScreen02,
  RequestSharedGatewayScreen03,
  RequestSharedGatewayScreen04,
} from './create/SharedGatewayScreens';
import GatewaySettingsScreen from './settings/GatewaySettingsScreen';
import ShareGatewayUrlScreen from './settings/ShareGatewayUrlScreen';

/** How the payment service provider knows a terminal that the business has already. */
export interface MerchantAccount {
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
  ConnectGatewayStep1Screen,
  ConnectGatewayStep2Screen,
  ConnectGatewayStep3Screen,
  ConnectGatewayStep4Screen,
  RequestSharedGatewayScreen01,
  RequestSharedGatewayScreen02,
  RequestSharedGatewayScreen03,
  RequestSharedGatewayScreen04,
  ShareGatewayUrlScreen,
  GatewaySettingsScreen,
};
