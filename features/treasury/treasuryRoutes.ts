import type { Check } from '@/api/checks';
import type { AccountingBankAccount, CashAccount, CompanyOwner, PettyCashAccount } from '@/api/registers';
import { comingSoon } from '@/ui/pages/comingSoon';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** Bank accounts, cash, owners and cheques, in the stack of the books. */
export type TreasuryRoutes = {
  BanksScreen: undefined;
  CreateBankScreen: undefined;
  EditBankScreen: { selectedBank: AccountingBankAccount };
  CashScreen: undefined;
  CreateCashScreen: undefined;
  EditCashScreen: { selectedCash: CashAccount };
  PettyCashScreen: undefined;
  CreatePettyCashScreen: undefined;
  EditPettyCashScreen: { selectedPettyCash: PettyCashAccount };
  OwnersEquityScreen: undefined;
  CreateOwnersEquityScreen: { ownersList?: CompanyOwner[] } | undefined;
  EditOwnersEquityScreen: { ownerData: CompanyOwner; ownersList: CompanyOwner[] };
  BalanceSheetScreen: undefined;
  CheckReceived: undefined;
  CheckIssued: undefined;
  CreateCheckScreen: { type?: Check['type'] } | undefined;
  EditCheckScreen: { checkData: Check };
};

export const treasuryScreens: Screens<TreasuryRoutes> = {
  BanksScreen: comingSoon,
  CreateBankScreen: comingSoon,
  EditBankScreen: comingSoon,
  CashScreen: comingSoon,
  CreateCashScreen: comingSoon,
  EditCashScreen: comingSoon,
  PettyCashScreen: comingSoon,
  CreatePettyCashScreen: comingSoon,
  EditPettyCashScreen: comingSoon,
  OwnersEquityScreen: comingSoon,
  CreateOwnersEquityScreen: comingSoon,
  EditOwnersEquityScreen: comingSoon,
  BalanceSheetScreen: comingSoon,
  CheckReceived: lazyScreen(() => import('./checks/CheckReceived'), 'CHECKS'),
  CheckIssued: lazyScreen(() => import('./checks/CheckIssued'), 'CHECKS'),
  CreateCheckScreen: lazyScreen(() => import('./checks/CreateCheckScreen'), 'ADD_CHECK'),
  EditCheckScreen: lazyScreen(() => import('./checks/EditCheckScreen'), 'UPDATE_CHECK'),
};
