import type { PersonPathBalance } from '@/api/balances';
import type { Customer } from '@/api/customers';
import type { PersonBalance } from '@/api/payments';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** Opening and closing balances, and people's, in the stack of the books. */
export type BalanceRoutes = {
  DebtorsStack: undefined;
  CreditorsStack: undefined;
  TransferMoneyScreen: undefined;
  OpeningBalanceScreen: undefined;
  ClosingBalanceScreen: undefined;
  PeopleAccountFlowList: undefined;
  PeopleAccountFlowSlugList: { clientData: Customer };
  PeopleAccountFlowDetails: {
    clientData: Customer;
    balanceData: PersonPathBalance;
    title: string;
    fyId: string;
    createDateFrom: number | null;
    createDateTo: number | null;
  };
  DebitorCreditorDetailsScreen: { customerData: PersonBalance; variant?: 'receivable' | 'payable' };
};

/* The same for both sides. */
const loadDebts = () => import('./debts/DebtsScreen');

export const balanceScreens: Screens<BalanceRoutes> = {
  DebtorsStack: lazyScreen(loadDebts, 'ACCOUNTS_RECEIVABLE'),
  CreditorsStack: lazyScreen(loadDebts, 'ACCOUNTS_PAYABLE'),
  TransferMoneyScreen: lazyScreen(() => import('./transfer/TransferMoneyScreen'), 'TRANSFER_MONEY'),
  OpeningBalanceScreen: lazyScreen(() => import('./opening/OpeningBalanceScreen'), 'OPENING_BALANCE'),
  ClosingBalanceScreen: lazyScreen(() => import('./closing/ClosingBalanceScreen'), 'CLOSING_BALANCE'),
  PeopleAccountFlowList: lazyScreen(() => import('./people/PeopleAccountFlowList'), 'PEOPLE_ACCOUNT_LIST'),
  PeopleAccountFlowSlugList: lazyScreen(() => import('./people/PeopleAccountFlowSlugList')),
  PeopleAccountFlowDetails: lazyScreen(() => import('./people/PeopleAccountFlowDetails')),
  DebitorCreditorDetailsScreen: lazyScreen(() => import('./people/DebitorCreditorDetailsScreen'), 'PEOPLE_DETAILS'),
};
