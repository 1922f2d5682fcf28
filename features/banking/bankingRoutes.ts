import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Deposits, cards and connected accounts, in the banking stack. */
export type BankingRoutes = {
  EditAccountScreen: undefined;
  DepositTransactionScreen: { depositData: object };
  DepositStatementDetailsScreen: { statementData: object; depositNumber: string };
  DepositDetailsScreen: { depositData: object };
  CardDetailsScreen: { cardData: object; shouldActivateSecondPin?: boolean };
  CardRequestScreen: { depositData: object };
  CardFirstPinScreen: { cardData: object };
  CardRequestTypeScreen: { cardData: object };
  AccountAccessManagementScreen: undefined;
};

export const bankingScreens: Screens<BankingRoutes> = {
  EditAccountScreen: comingSoon,
  DepositTransactionScreen: comingSoon,
  DepositStatementDetailsScreen: comingSoon,
  DepositDetailsScreen: comingSoon,
  CardDetailsScreen: comingSoon,
  CardRequestScreen: comingSoon,
  CardFirstPinScreen: comingSoon,
  CardRequestTypeScreen: comingSoon,
  AccountAccessManagementScreen: comingSoon,
};
