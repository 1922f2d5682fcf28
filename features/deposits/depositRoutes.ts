import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Opening a further deposit, and bank services, in the banking stack. */
export type DepositRoutes = {
  BranchSelectScreen: { selectedCurrency: object; selectedDepositToOpen: object };
  WithdrawDepositScreen: DepositRoutes['BranchSelectScreen'] & { selectedBranch: object };
  SignatureDepositScreen: DepositRoutes['WithdrawDepositScreen'] & { openingAmount: number; depositToPayFrom: object };
  InterestDepositScreen: DepositRoutes['SignatureDepositScreen'] & { signatureDeposit: object };
  InterestSettingsScreen: DepositRoutes['InterestDepositScreen'] & { depositToTransferInterestTo: object };
  VerificationScreen: DepositRoutes['InterestSettingsScreen'] & { interestDay: number };
  DepositCongratulationScreen: { depositNumber: string };
  ReferralCampaginScreen: undefined;
  EnableSmsReceiveScreen: undefined;
};

export const depositScreens: Screens<DepositRoutes> = {
  BranchSelectScreen: comingSoon,
  WithdrawDepositScreen: comingSoon,
  SignatureDepositScreen: comingSoon,
  InterestDepositScreen: comingSoon,
  InterestSettingsScreen: comingSoon,
  VerificationScreen: comingSoon,
  DepositCongratulationScreen: comingSoon,
  ReferralCampaginScreen: comingSoon,
  EnableSmsReceiveScreen: comingSoon,
};
