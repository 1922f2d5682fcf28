import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type BankRoutes = {
  SingleBankingStartScreen: undefined;
  SingleBankingScreen: undefined;
  SingleBankingLoginScreen: undefined;
  DisconnectAccountsScreen: undefined;
  EmptyBankScreen: undefined;
};

/** The bank tab. */
export default stackOf<BankRoutes>({
  SingleBankingStartScreen: comingSoon,
  SingleBankingScreen: comingSoon,
  SingleBankingLoginScreen: comingSoon,
  DisconnectAccountsScreen: comingSoon,
  EmptyBankScreen: comingSoon,
});
