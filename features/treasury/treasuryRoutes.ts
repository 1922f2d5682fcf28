import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Bank accounts, cash, owners and cheques, in the stack of the books. */
export type TreasuryRoutes = {
  BanksScreen: undefined;
  CreateBankScreen: undefined;
  EditBankScreen: { selectedBank: object };
  CashScreen: undefined;
  CreateCashScreen: undefined;
  EditCashScreen: { selectedCash: object };
  PettyCashScreen: undefined;
  CreatePettyCashScreen: undefined;
  EditPettyCashScreen: { selectedPettyCash: object };
  OwnersEquityScreen: undefined;
  CreateOwnersEquityScreen: { ownersList?: object[] } | undefined;
  EditOwnersEquityScreen: { ownerData: object; ownersList: object[] };
  BalanceSheetScreen: undefined;
  CheckReceived: undefined;
  CheckIssued: undefined;
  CreateCheckScreen: { type: 'RECEIVED' | 'ISSUED' };
  EditCheckScreen: { checkData: object };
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
  CheckReceived: comingSoon,
  CheckIssued: comingSoon,
  CreateCheckScreen: comingSoon,
  EditCheckScreen: comingSoon,
};
