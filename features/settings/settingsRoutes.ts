import { comingSoon } from '@/ui/pages/comingSoon';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** Settings and the pages beside them, in the main stack. */
export type SettingsRoutes = {
  PreferencesScreen: undefined;
  ActiveSessionsScreen: undefined;
  SafetyNPrivacyScreen: undefined;
  PrivacyPolicyWebScreen: undefined;
  PeloraPayRulesWebScreen: undefined;
  OpenAccountRulesWebScreen: undefined;
  IntegrationScreen: undefined;
  MervaScreen: undefined;
};

export const settingsScreens: Screens<SettingsRoutes> = {
  PreferencesScreen: comingSoon,
  ActiveSessionsScreen: comingSoon,
  SafetyNPrivacyScreen: comingSoon,
  PrivacyPolicyWebScreen: comingSoon,
  PeloraPayRulesWebScreen: comingSoon,
  OpenAccountRulesWebScreen: comingSoon,
  IntegrationScreen: lazyScreen(() => import('./integrations/IntegrationScreen')),
  MervaScreen: lazyScreen(() => import('./taxHub/MervaScreen'), 'TAX_PAYER_SYSTEM'),
};
