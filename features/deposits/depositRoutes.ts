import type { DepositBean } from '@/api/bankDeposits';
import type { BankBranch } from '@/api/bankServices';
import type { DepositToOpen, selectedCurrency } from '@/features/banking/shared/deposits/depositToOpen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/**
 * Opening a further deposit, and bank services, in the banking stack. What is chosen on the way exists only in these
 * parameters: each step hands on what it was given, and its own choice. The congratulation takes the place of all steps
 * (`openReceipt`).
 */
export type DepositRoutes = {
  BranchSelectScreen: { selectedCurrency: typeof selectedCurrency; selectedDepositToOpen: DepositToOpen };
  WithdrawDepositScreen: DepositRoutes['BranchSelectScreen'] & { selectedBranch: BankBranch };
  SignatureDepositScreen: DepositRoutes['WithdrawDepositScreen'] & {
    /** Rials, as they were typed. */
    openingAmount: string;
    depositToPayFrom: DepositBean;
  };
  InterestDepositScreen: DepositRoutes['SignatureDepositScreen'] & { signatureDeposit: DepositBean };
  InterestSettingsScreen: DepositRoutes['InterestDepositScreen'] & { depositToTransferInterestTo: DepositBean };
  /** `interestDay` is a day of the month, 1 to 30. */
  VerificationScreen: DepositRoutes['InterestSettingsScreen'] & { interestDay: number };
  /** The bank may have told no number. */
  DepositCongratulationScreen: { depositNumber?: string };
  ReferralCampaginScreen: undefined;
  EnableSmsReceiveScreen: undefined;
};

export const depositScreens: Screens<DepositRoutes> = {
  BranchSelectScreen: lazyScreen(() => import('./opening/BranchSelectScreen'), 'CREATE_PELORA_DEPOSIT'),
  WithdrawDepositScreen: lazyScreen(() => import('./opening/WithdrawDepositScreen'), 'CREATE_PELORA_DEPOSIT'),
  SignatureDepositScreen: lazyScreen(() => import('./opening/SignatureDepositScreen'), 'CREATE_PELORA_DEPOSIT'),
  InterestDepositScreen: lazyScreen(() => import('./opening/InterestDepositScreen'), 'CREATE_PELORA_DEPOSIT'),
  InterestSettingsScreen: lazyScreen(() => import('./opening/InterestSettingsScreen'), 'CREATE_PELORA_DEPOSIT'),
  VerificationScreen: lazyScreen(() => import('./opening/VerificationScreen'), 'CREATE_PELORA_DEPOSIT'),
  DepositCongratulationScreen: lazyScreen(() => import('./opening/DepositCongratulationScreen')),
  ReferralCampaginScreen: lazyScreen(() => import('./campaign/ReferralCampaginScreen'), 'BANK_CAMPAIGN'),
  EnableSmsReceiveScreen: lazyScreen(() => import('./notices/EnableSmsReceiveScreen'), 'ENABLE_SMS'),
};
