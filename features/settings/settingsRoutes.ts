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

const RulesWebScreen = lazyScreen(() => import('./safety/RulesWebScreen'));

export const settingsScreens: Screens<SettingsRoutes> = {
  PreferencesScreen: lazyScreen(() => import('./preferences/PreferencesScreen'), 'preferences'),
  ActiveSessionsScreen: lazyScreen(() => import('./safety/ActiveSessionsScreen'), 'DEVICES'),
  SafetyNPrivacyScreen: lazyScreen(() => import('./safety/SafetyNPrivacyScreen'), 'safetyNPrivacy'),
  PrivacyPolicyWebScreen: RulesWebScreen,
  PeloraPayRulesWebScreen: RulesWebScreen,
  OpenAccountRulesWebScreen: RulesWebScreen,
  IntegrationScreen: lazyScreen(() => import('./integrations/IntegrationScreen')),
  MervaScreen: lazyScreen(() => import('./taxHub/MervaScreen'), 'TAX_PAYER_SYSTEM'),
};
