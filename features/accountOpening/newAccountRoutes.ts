import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Opening an account at the bank, in the stack of account opening. */
export type NewAccountRoutes = {
  OpeningNewAccountSteps: undefined;
  OpeningNewAccountStepsIos: undefined;
  NewAccountBranchSelectScreen: { selectedCurrency: object; selectedDepositToOpen: object; userInfo: object };
  NewAccountBirthPlaceScreen: NewAccountRoutes['NewAccountBranchSelectScreen'] & { selectedBranch: object };
  NewAccountBirthIssueScreen: NewAccountRoutes['NewAccountBirthPlaceScreen'] & { customerInfo: object };
  NewAccountJobTitleScreen: NewAccountRoutes['NewAccountBirthIssueScreen'];
  NewAccountReligionScreen: NewAccountRoutes['NewAccountBirthIssueScreen'];
  NewAccountInterestSettingsScreen: NewAccountRoutes['NewAccountBirthIssueScreen'];
  NewAccountCardRequestScreen: NewAccountRoutes['NewAccountBirthIssueScreen'];
  NewAccountVerificationScreen: NewAccountRoutes['NewAccountBirthIssueScreen'];
  NewAccountPaymentScreen: object | undefined;
  NewAccountSignUpScreen: object | undefined;
  ResetInternetBankPasswordScreen: undefined;
  ResetPasswordInstructionScreen: undefined;
};

export const newAccountScreens: Screens<NewAccountRoutes> = {
  OpeningNewAccountSteps: comingSoon,
  OpeningNewAccountStepsIos: comingSoon,
  NewAccountBranchSelectScreen: comingSoon,
  NewAccountBirthPlaceScreen: comingSoon,
  NewAccountBirthIssueScreen: comingSoon,
  NewAccountJobTitleScreen: comingSoon,
  NewAccountReligionScreen: comingSoon,
  NewAccountInterestSettingsScreen: comingSoon,
  NewAccountCardRequestScreen: comingSoon,
  NewAccountVerificationScreen: comingSoon,
  NewAccountPaymentScreen: comingSoon,
  NewAccountSignUpScreen: comingSoon,
  ResetInternetBankPasswordScreen: comingSoon,
  ResetPasswordInstructionScreen: comingSoon,
};
