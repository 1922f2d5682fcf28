import type { Check } from '@/api/checks';
import type { AccountingBankAccount, CashAccount, CompanyOwner, PettyCashAccount } from '@/api/registers';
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

/* The same for all registers. */
const loadRegister = () => import('./registers/RegisterScreen');
const registerForm = lazyScreen(() => import('./registers/RegisterFormScreen'));
const ownerForm = lazyScreen(() => import('./owners/OwnerFormScreen'));

export const treasuryScreens: Screens<TreasuryRoutes> = {
  BanksScreen: lazyScreen(loadRegister, 'BANKS'),
  CreateBankScreen: registerForm,
  EditBankScreen: registerForm,
  CashScreen: lazyScreen(loadRegister, 'CASH_LIST'),
  CreateCashScreen: registerForm,
  EditCashScreen: registerForm,
  PettyCashScreen: lazyScreen(loadRegister, 'PETTY_CASH_LIST'),
  CreatePettyCashScreen: registerForm,
  EditPettyCashScreen: registerForm,
  OwnersEquityScreen: lazyScreen(() => import('./owners/OwnersEquityScreen'), 'OWNERS_LIST'),
  CreateOwnersEquityScreen: ownerForm,
  EditOwnersEquityScreen: ownerForm,
  BalanceSheetScreen: lazyScreen(() => import('./owners/BalanceSheetScreen')),
  CheckReceived: lazyScreen(() => import('./checks/CheckReceived'), 'CHECKS'),
  CheckIssued: lazyScreen(() => import('./checks/CheckIssued'), 'CHECKS'),
  CreateCheckScreen: lazyScreen(() => import('./checks/CreateCheckScreen'), 'ADD_CHECK'),
  EditCheckScreen: lazyScreen(() => import('./checks/EditCheckScreen'), 'UPDATE_CHECK'),
};
