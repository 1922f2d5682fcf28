import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Opening and closing balances, and people's, in the stack of the books. */
export type BalanceRoutes = {
  DebtorsStack: undefined;
  CreditorsStack: undefined;
  TransferMoneyScreen: undefined;
  OpeningBalanceScreen: undefined;
  ClosingBalanceScreen: undefined;
  PeopleAccountFlowList: undefined;
  PeopleAccountFlowSlugList: { clientData: object };
  PeopleAccountFlowDetails: {
    clientData: object;
    balanceData: object;
    title: string;
    fyId: string;
    createDateFrom?: number;
    createDateTo?: number;
  };
  DebitorCreditorDetailsScreen: { customerData: object; variant: 'receivable' | 'payable' };
};

export const balanceScreens: Screens<BalanceRoutes> = {
  DebtorsStack: comingSoon,
  CreditorsStack: comingSoon,
  TransferMoneyScreen: comingSoon,
  OpeningBalanceScreen: comingSoon,
  ClosingBalanceScreen: comingSoon,
  PeopleAccountFlowList: comingSoon,
  PeopleAccountFlowSlugList: comingSoon,
  PeopleAccountFlowDetails: comingSoon,
  DebitorCreditorDetailsScreen: comingSoon,
};
