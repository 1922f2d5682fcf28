import type { CardBean } from '@/api/bankCards';
import type { DepositBean, StatementBean } from '@/api/bankDeposits';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** Deposits, cards and connected accounts, in the banking stack. */
export type BankingRoutes = {
  EditAccountScreen: undefined;
  DepositTransactionScreen: { depositData: DepositBean };
  DepositStatementDetailsScreen: { statementData: StatementBean; depositNumber: string };
  DepositDetailsScreen: { depositData: DepositBean };
  CardDetailsScreen: { cardData: CardBean; shouldActivateSecondPin?: boolean };
  CardRequestScreen: { depositData: DepositBean };
  CardFirstPinScreen: { cardData: CardBean };
  CardRequestTypeScreen: { cardData: CardBean };
  AccountAccessManagementScreen: undefined;
};

export const bankingScreens: Screens<BankingRoutes> = {
  EditAccountScreen: lazyScreen(() => import('./connect/EditAccountScreen')),
  DepositTransactionScreen: lazyScreen(() => import('./statements/DepositTransactionScreen'), 'DEPOSIT_STATEMENT'),
  DepositStatementDetailsScreen: lazyScreen(
    () => import('./statements/DepositStatementDetailsScreen'),
    'STATEMENT_DETAILS',
  ),
  DepositDetailsScreen: lazyScreen(() => import('./statements/DepositDetailsScreen'), 'DEPOSIT_DETAILS'),
  CardDetailsScreen: lazyScreen(() => import('./cards/CardDetailsScreen'), 'CARD_DETAILS'),
  CardRequestScreen: lazyScreen(() => import('./cards/CardRequestScreen'), 'REQUEST_CARD'),
  CardFirstPinScreen: lazyScreen(() => import('./cards/CardFirstPinScreen')),
  CardRequestTypeScreen: lazyScreen(() => import('./cards/CardRequestTypeScreen'), 'REQUEST_CARD'),
  AccountAccessManagementScreen: lazyScreen(
    () => import('./access/AccountAccessManagementScreen'),
    'ACCESS_MANAGEMENT',
  ),
};
