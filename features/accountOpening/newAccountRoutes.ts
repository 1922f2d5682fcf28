import type { BankCity, BankIssueLocation, BankReligion, CardToRegister } from '@/api/accountOpening';
import type { BankBranch } from '@/api/bankServices';
import type { IdentityUser } from '@/core/platform/identityModule';
import type { DepositToOpen, selectedCurrency } from '@/features/banking/shared/deposits/depositToOpen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import type { JobTitle } from './jobTitles';

interface BirthPlace {
  birthLocationCode: BankCity['code'];
  birthLocationName: string;
}

interface IssuePlace {
  issueLocationCode: BankIssueLocation['issueLocationCode'];
  issueLocationName: string;
}

interface Religion {
  religionCode: BankReligion['religionId'];
  religionName: string;
}

/** What a new customer says of themselves. Each step adds its own part. */
export type NewAccountCustomerInfo = BirthPlace & IssuePlace & JobTitle & Religion;

/** Where the card goes. The street, the city and the province are typed apart. */
export type NewAccountCardInfo = Required<CardToRegister>;

/** What the bank's steps after the proof of identity are given. */
interface SignedParams {
  /** What the identity module has signed: the national code follows its first ":". */
  signatureInfo: string;
}

/**
 * Opening an account at the bank, in the stack of account opening. What is chosen on the way exists only in these
 * parameters: each step hands on what it was given, and its own choice.
 */
export type NewAccountRoutes = {
  OpeningNewAccountSteps: undefined;
  OpeningNewAccountStepsIos: undefined;
  NewAccountBranchSelectScreen: {
    selectedCurrency: typeof selectedCurrency;
    selectedDepositToOpen: DepositToOpen;
    userInfo: IdentityUser;
  };
  NewAccountBirthPlaceScreen: NewAccountRoutes['NewAccountBranchSelectScreen'] & { selectedBranch: BankBranch };
  NewAccountBirthIssueScreen: NewAccountRoutes['NewAccountBirthPlaceScreen'] & { customerInfo: BirthPlace };
  NewAccountJobTitleScreen: NewAccountRoutes['NewAccountBirthIssueScreen'] & { customerInfo: IssuePlace };
  NewAccountReligionScreen: NewAccountRoutes['NewAccountJobTitleScreen'] & { customerInfo: JobTitle };
  NewAccountInterestSettingsScreen: NewAccountRoutes['NewAccountReligionScreen'] & {
    customerInfo: NewAccountCustomerInfo;
  };
  /** `interestDay` is a day of the month, 1 to 30. */
  NewAccountCardRequestScreen: NewAccountRoutes['NewAccountInterestSettingsScreen'] & { interestDay: number };
  NewAccountVerificationScreen: NewAccountRoutes['NewAccountCardRequestScreen'] & {
    registerCardInfo: NewAccountCardInfo;
  };
  NewAccountPaymentScreen: NewAccountRoutes['NewAccountVerificationScreen'];
  NewAccountSignUpScreen: SignedParams;
  /** The bank may have told no user name: it is empty then. */
  ResetInternetBankPasswordScreen: SignedParams & { username: string };
  ResetPasswordInstructionScreen: undefined;
};

const step = (load: Parameters<typeof lazyScreen>[0]) => lazyScreen(load, 'CREATE_NEW_BANK_ACCOUNT');

export const newAccountScreens: Screens<NewAccountRoutes> = {
  OpeningNewAccountSteps: step(() => import('./entry/OpeningNewAccountSteps')),
  OpeningNewAccountStepsIos: step(() => import('./entry/OpeningNewAccountStepsIos')),
  NewAccountBranchSelectScreen: step(() => import('./steps/NewAccountBranchSelectScreen')),
  NewAccountBirthPlaceScreen: step(() => import('./steps/NewAccountBirthPlaceScreen')),
  NewAccountBirthIssueScreen: step(() => import('./steps/NewAccountBirthIssueScreen')),
  NewAccountJobTitleScreen: step(() => import('./steps/NewAccountJobTitleScreen')),
  NewAccountReligionScreen: step(() => import('./steps/NewAccountReligionScreen')),
  NewAccountInterestSettingsScreen: step(() => import('./steps/NewAccountInterestSettingsScreen')),
  NewAccountCardRequestScreen: step(() => import('./steps/NewAccountCardRequestScreen')),
  NewAccountVerificationScreen: step(() => import('./definition/NewAccountVerificationScreen')),
  NewAccountPaymentScreen: step(() => import('./definition/NewAccountPaymentScreen')),
  NewAccountSignUpScreen: lazyScreen(
    () => import('./bankUser/NewAccountSignUpScreen'),
    'CREATE_INTERNET_BANK_USERNAME_N_PASSWORD',
  ),
  ResetInternetBankPasswordScreen: lazyScreen(
    () => import('./bankUser/ResetInternetBankPasswordScreen'),
    'RESET_INTERNET_BANK_PASSWORD',
  ),
  ResetPasswordInstructionScreen: lazyScreen(
    () => import('./bankUser/ResetPasswordInstructionScreen'),
    'RESET_INTERNET_BANK_PASSWORD',
  ),
};
